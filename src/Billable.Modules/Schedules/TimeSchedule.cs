namespace Billable.Modules.Schedules;

/// <summary>A daily window in unified game time, hour × 100 + minute. It cannot span midnight.</summary>
public readonly record struct TimeSchedule(int StartTime, int FinishTime)
{
    public const int UnifiedDay = 2400;

    public bool ValidateFinishTime(int finishTime) => StartTime < finishTime;

    /// <summary>Neither end belongs to the window.</summary>
    public bool Contains(int unifiedTime) => unifiedTime % UnifiedDay is var time && StartTime < time && time < FinishTime;
}
