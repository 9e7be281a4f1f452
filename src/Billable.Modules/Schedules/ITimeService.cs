namespace Billable.Modules.Schedules;

/// <summary>The game's time of day, supplied by the game. Unified times are those of <see cref="TimeSchedule"/>.</summary>
public interface ITimeService
{
    /// <summary>In Unix seconds.</summary>
    int RealTime { get; }

    int GameTime { get; }

    void Tick(float deltaTime);

    void SetGameTime(int unifiedTime);

    void AdvanceGameTime(int gameMinutes);

    string ToReadableGameTime(int gameTime);

    /// <summary>Registering an element twice keeps one entry.</summary>
    void Register(ITimeScheduled timeScheduled);

    void Unregister(ITimeScheduled timeScheduled);

    int ConvertFromRealDurationToUnifiedDuration(float realDurationInSeconds);

    float ConvertUnifiedDurationToRealSeconds(int unifiedDuration);
}
