using Billable.Modules.Zones;

namespace Billable.Firm.Rooms.Queues;

/// <summary>
/// Lets the next person through while the room, or any room inside it, has a free slot of a type. The game does not use it.
/// </summary>
public sealed class AreThereFreeSlotsQueueConditionsController(ZoneController owner, eSlotType slotType)
    : IZoneQueueConditionsController
{
    public bool ShouldDequeue => FreeSlotsIn(owner).Any();

    public List<SlotController> GetFreeSlots() => [.. FreeSlotsIn(owner)];

    private IEnumerable<SlotController> FreeSlotsIn(ZoneController room) =>
        room
            .Slots.Slots.Where(slot => slot.IsFree && slot.Type == (int)slotType)
            .Concat(room.Hierarchy.Children.SelectMany(FreeSlotsIn));
}
