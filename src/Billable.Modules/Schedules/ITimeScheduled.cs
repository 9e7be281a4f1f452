namespace Billable.Modules.Schedules;

/// <summary>A scene element that the game clock switches on inside its daily windows and off outside them.</summary>
public interface ITimeScheduled
{
    TimeSchedule[] Schedule { get; }

    /// <summary>Kept by the element itself, in step with the two calls below.</summary>
    bool IsOnSchedule { get; }

    void Initialize();

    void Dispose();

    void OnTimeScheduleStart(int unifiedTime);

    void OnTimeScheduleFinish(int unifiedTime);
}
