namespace Billable.Modules.Schedules;

/// <summary>The real time that a <see cref="TimeService"/> reports.</summary>
public interface IServerTimeService
{
    int ServerTimeStamp { get; }
}

/// <summary>Told once per tick of each figure of the clock that changed, however far it moved.</summary>
public interface ITimeEventsListener
{
    void OnGameMinuteElapsed(int unifiedTime);

    void OnGameHourElapsed(int unifiedTime);

    void OnGameDayElapsed(int unifiedTime);
}
