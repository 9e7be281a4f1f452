using Billable.Modules.Schedules;

namespace Billable.Firm.Economy.TimeAway;

/// <summary>The firm keeps no time of day, so its clock stands still and schedules nothing.</summary>
public sealed class ZodTimeService : ITimeService
{
    public int RealTime => 0;
    public int GameTime => 0;

    public void Tick(float deltaTime) { }

    public void SetGameTime(int unifiedTime) { }

    public void AdvanceGameTime(int gameMinutes) { }

    public string ToReadableGameTime(int gameTime) => "";

    public void Register(ITimeScheduled timeScheduled) { }

    public void Unregister(ITimeScheduled timeScheduled) { }

    public int ConvertFromRealDurationToUnifiedDuration(float realDurationInSeconds) => 0;

    public float ConvertUnifiedDurationToRealSeconds(int unifiedDuration) => 0;
}
