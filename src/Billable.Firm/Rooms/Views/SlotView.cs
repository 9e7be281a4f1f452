using Billable.Modules.Zones;

namespace Billable.Firm.Rooms.Views;

/// <summary>A place in a room, with the type by which people pick it.</summary>
public class SlotView(eSlotType slotType) : BaseSlotView
{
    public eSlotType SlotType => slotType;

    public override int Type => (int)slotType;
}
