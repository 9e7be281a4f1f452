namespace Billable.Modules.Zones;

/// <summary>A place in a zone where one person stands, sits or works.</summary>
public sealed class SlotController(ZoneController ownerZone, SlotModel model, ISlotEventsListener? listener)
{
    public const int NO_SLOT_ID = -1;

    public ZoneController OwnerZone => ownerZone;

    public SlotModel Model => model;

    public ISlotView? View { get; private set; }

    public bool IsFree => model.IsFree;

    public int PersonId => model.PersonId;

    public int Type => View?.Type ?? 0;

    public string ZoneType => ownerZone.Model.Template.ZoneType;

    public bool HasDependency => View?.SlotDependency is not null;

    // Looked up each time: a new look for the zone may link its slots differently.
    public SlotController? DependencySlot => View?.SlotDependency is { } view ? ownerZone.Slots.FindSlot(view) : null;

    public bool IsPersonInSlotDependency => !HasDependency || DependencySlot is { Model.IsPersonInSlot: true };

    /// <summary>Whether this slot and every slot it depends on, directly or not, has its person in place.</summary>
    public bool CanStartUsing
    {
        get
        {
            var slot = this;
            // A chain longer than the zone has slots has come round, as that of a linked pair does.
            for (var left = ownerZone.Slots.Slots.Count; slot is { Model.IsPersonInSlot: true }; left--)
            {
                if (!slot.HasDependency || left == 0)
                    return true;
                slot = slot.DependencySlot;
            }

            return false;
        }
    }

    public void Associate(int personId)
    {
        model.PersonId = personId;
        listener?.OnSlotAssigned(this);
    }

    public void Free()
    {
        model.PersonId = SlotModel.NO_PERSON_ID;
        model.IsPersonInSlot = false;
        listener?.OnSlotFreed(this);
    }

    public void OnPersonReachesSlot() => model.IsPersonInSlot = true;

    /// <summary>The slot stays assigned.</summary>
    public void OnPersonLeavesSlot() => model.IsPersonInSlot = false;

    public void BindView(ISlotView view) => View = view;

    public void UnbindView() => View = null;
}
