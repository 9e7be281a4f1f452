using Billable.Engine.StateMachines;
using Billable.Firm.People.InRooms;
using Billable.Firm.Rooms;
using Billable.Modules.Zones;

namespace Billable.Firm.People.Behaviours;

/// <summary>Chooses a slot, by default in the person's own room, holds it if told to, and takes them there.</summary>
public abstract class PeopleSlotAction : ZodPeopleStateMachineBaseAction
{
    public eSlotType SlotType { get; set; } = eSlotType.Point;

    /// <summary>Takes the slot of index <see cref="SlotId"/>, free or not, in place of a random one of the type.</summary>
    public bool SlotIdIsKnown { get; set; }

    public int SlotId { get; set; }

    public bool MustBeFree { get; set; }

    public bool LockSlot { get; set; }

    public MachineEvent ZoneNotFoundEvent { get; set; }

    public MachineEvent SlotNotFoundEvent { get; set; }

    protected virtual int? KnownSlotId => SlotIdIsKnown ? SlotId : null;

    protected virtual bool HoldsSlot => LockSlot;

    protected virtual string? GetZoneId() => Person.ZodModel.AssociatedZoneId;

    protected virtual bool IsOfWantedType(SlotController slot) => slot.Is(SlotType);

    protected virtual bool IsValidSlot(SlotController slot) => (slot.IsFree || !MustBeFree) && IsOfWantedType(slot);

    protected abstract void GoTo(ISlotView slot);

    protected override void OnEnter()
    {
        if (ZonesSystem.Find(GetZoneId()) is not { } zone)
        {
            Send(ZoneNotFoundEvent);
            return;
        }

        var slot = KnownSlotId is { } id ? zone.Slots.FindSlot(id) : zone.Slots.GetRandomSlot(IsValidSlot);
        if (slot?.View is not { } place)
        {
            Send(SlotNotFoundEvent);
            return;
        }

        if (HoldsSlot)
            Person.Slot.LockSlot(slot);
        GoTo(place);
    }
}

/// <summary>Places the person on a slot, without an event.</summary>
public abstract class PeopleTeleportToSlotBase : PeopleSlotAction
{
    protected sealed override void GoTo(ISlotView slot) => Person.PlaceOn(slot);
}
