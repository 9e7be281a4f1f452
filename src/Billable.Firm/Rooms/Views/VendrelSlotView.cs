namespace Billable.Firm.Rooms.Views;

/// <summary>A place where a person also does something while a job runs.</summary>
public sealed class VendrelSlotView(eSlotType slotType) : SlotView(slotType)
{
    public string ProcessAnimationName { get; init; } = "";

    public bool WaitForAnimationEnd { get; init; }

    /// <summary>The least of the random number of seconds that a person stays.</summary>
    public float MinDelay { get; init; } = 3;

    public float MaxDelay { get; init; } = 5;
}
