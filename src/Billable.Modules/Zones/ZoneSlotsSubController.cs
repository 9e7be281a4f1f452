/*
 * Matches slots to the zone's views by index. RefreshSlots does the work: it runs when a view is
 * bound and again whenever the zone refreshes its logic, since another level may bring another
 * list of views. UnbindView only forgets the zone's view; the slots and their people stay for the
 * next one.
 */
using Billable.Engine.Injection;
using Billable.Engine.Timing;

namespace Billable.Modules.Zones;

/// <summary>Keeps one slot for each slot view of a zone. A slot keeps its person when the zone's look changes.</summary>
public sealed class ZoneSlotsSubController(ZoneController zone) : ZoneSubController(zone)
{
    [Inject]
    private readonly ISlotControllerFactory _slotControllerFactory = null!;

    [Inject]
    private readonly Dice _dice = null!;

    private readonly OrderedDictionary<int, SlotController> _slotsInScene = [];
    private IZoneView? _zoneView;

    public IReadOnlyList<SlotController> Slots => _slotsInScene.Values;

    public void BindView(IZoneView zoneView)
    {
        _zoneView = zoneView;
        RefreshSlots();
    }

    public void UnbindView() => _zoneView = null;

    public void RefreshSlots()
    {
        if (_zoneView?.Slots is not { } views)
            return;
        // Going from two views to three rebinds slots 0 and 1, with their people, and creates slot
        // 2; going back to two removes slot 2.
        for (var i = 0; i < views.Count; i++)
            (FindSlot(i) ?? Create(i, views[i].Type)).BindView(views[i]);
        // Runs backwards because each removal shifts the later positions down.
        for (var i = Slots.Count - 1; i >= 0; i--)
        {
            if (Slots[i].Model.Id >= views.Count)
                Remove(Slots[i].Model.Id);
        }
    }

    public SlotController? FindSlot(int slotIndex) => _slotsInScene.GetValueOrDefault(slotIndex);

    public SlotController? FindSlot(ISlotView view)
    {
        foreach (var slot in _slotsInScene.Values)
        {
            if (slot.View == view)
                return slot;
        }

        return null;
    }

    /// <summary>
    /// Sorted because the dictionary keeps the order of insertion, and Create accepts any index.
    /// </summary>
    public List<SlotController> FindSlots(Func<SlotController, bool> filter) =>
        [.. Slots.Where(filter).OrderBy(slot => slot.Model.Id)];

    public SlotController? GetRandomSlot(Func<SlotController, bool> filter) =>
        FindSlots(filter) is { Count: > 0 } slots ? _dice.Pick(slots) : null;

    public bool HasSlot(Func<SlotController, bool> filter)
    {
        foreach (var slot in _slotsInScene.Values)
        {
            if (filter(slot))
                return true;
        }

        return false;
    }

    /// <summary>
    /// A slot already stored under the index is replaced, so RefreshSlots calls this only when
    /// FindSlot returns null.
    /// </summary>
    public SlotController Create(int index, int type)
    {
        var slot = _slotControllerFactory.Create(Zone, new SlotModel(index, type));
        _slotsInScene[index] = slot;
        return slot;
    }

    public void Remove(int index)
    {
        if (_slotsInScene.Remove(index, out var slot))
            slot.UnbindView();
    }
}
