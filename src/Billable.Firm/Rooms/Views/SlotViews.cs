using Billable.Modules.Zones;

namespace Billable.Firm.Rooms.Views;

/// <summary>A place in a room, with the type by which people pick it.</summary>
public class SlotView(eSlotType slotType) : BaseSlotView
{
    public eSlotType SlotType => slotType;

    public override int Type => (int)slotType;
}

/// <summary>A place where a person also does something while a job runs.</summary>
public sealed class VendrelSlotView(eSlotType slotType) : SlotView(slotType)
{
    public string ProcessAnimationName { get; init; } = "";

    public bool WaitForAnimationEnd { get; init; }

    /// <summary>The least of the random number of seconds that a person stays.</summary>
    public float MinDelay { get; init; } = 3;

    public float MaxDelay { get; init; } = 5;
}
