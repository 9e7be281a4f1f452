/*
 * Keeps game time as one running count of game seconds and derives day, hour and minute from it.
 * Tick and AdvanceGameTime both end in Advance, which moves the count, compares the new time with
 * the old, switches scheduled elements, tells the listener and sets the shader's place in the day,
 * in that order. The elapsed flags describe the latest Advance only, so they must be read before
 * the next one. The remaining methods convert between real durations, game durations and text at
 * the same rate.
 */
using Billable.Engine.Graphics;
using Billable.Engine.Tree;
using Billable.Framework.Core.Utilities;
using Billable.Framework.Server.Accounts;

namespace Billable.Modules.Schedules;

/// <summary>
/// A game clock that runs faster than the real one, and switches scheduled scene elements as it goes.
/// The game does not use it.
/// </summary>
public sealed class TimeService(
    TimeService.Settings settings,
    IServerTimeService serverTime,
    ITimeEventsListener listener,
    ICallGeoIp geoIp,
    ShaderGlobals shaders
) : ITimeService
{
    private readonly List<ITimeScheduled> _scheduled = [];
    /// <summary>
    /// Game seconds per real second: 3600 / 15 = 240 by default, so a game minute takes a quarter
    /// of a real second. It is worked out once, at construction, and the setting is a divisor, so
    /// it must be above zero.
    /// </summary>
    private readonly double _rate = (double)TimeUtils.SECONDS_IN_HOUR / settings.RealSecondsForGameHour;
    private double _elapsed;

    public int Day { get; private set; }

    public int Hour { get; private set; }

    public int Minutes { get; private set; }

    public bool HasGameDayElapsed { get; private set; }

    public bool HasGameHourElapsed { get; private set; }

    public bool HasGameMinuteElapsed { get; private set; }

    public int RealTime => serverTime.ServerTimeStamp;

    public int GameTime => UnifiedTime.ConvertToUnifiedTime(Hour, Minutes);

    public void Tick(float deltaTime) => Advance(_rate * deltaTime);

    public void AdvanceGameTime(int gameMinutes) => Advance(TimeUtils.MinutesToSeconds(gameMinutes));

    /// <summary>Goes to that time of day 0. The clock shows it from the next tick.</summary>
    public void SetGameTime(int unifiedTime) => _elapsed = TimeUtils.MinutesToSeconds(UnifiedTime.ToMinutes(unifiedTime));

    public string ToReadableGameTime(int gameTime) =>
        settings.Is24HoursFormatCountry(geoIp.GeoData.CountryCode ?? "")
            ? UnifiedTime.ToReadable24HoursFormat(gameTime)
            : UnifiedTime.ToReadableAMPMFormat(gameTime);

    /// <summary>
    /// A new element is not checked here; it waits until the next change of minute, hour or day.
    /// </summary>
    public void Register(ITimeScheduled timeScheduled)
    {
        if (!_scheduled.Contains(timeScheduled))
            _scheduled.Add(timeScheduled);
    }

    public void Unregister(ITimeScheduled timeScheduled) => _scheduled.Remove(timeScheduled);

    /// <summary>
    /// At the default rate 20 real seconds are 80 game minutes, which gives 120, or 1 h 20 min.
    /// Part minutes are dropped.
    /// </summary>
    public int ConvertFromRealDurationToUnifiedDuration(float realDurationInSeconds) =>
        UnifiedTime.FromMinutes((int)(_rate * realDurationInSeconds / TimeUtils.SECONDS_IN_MINUTE));

    public (int Days, int Hours, int Minutes) ConvertFromRealDurationToSeparateUnits(float realDurationInSeconds) =>
        Split(_rate * realDurationInSeconds);

    public float ConvertUnifiedDurationToRealSeconds(int unifiedDuration) =>
        (float)(TimeUtils.MinutesToSeconds(UnifiedTime.ToMinutes(unifiedDuration)) / _rate);

    private static (int Days, int Hours, int Minutes) Split(double gameSeconds)
    {
        var span = TimeSpan.FromSeconds((long)gameSeconds);
        return (span.Days, span.Hours, span.Minutes);
    }

    private void Advance(double gameSeconds)
    {
        _elapsed += gameSeconds;
        var now = Split(_elapsed);
        // The flags test for difference, not for passing, so a clock set back raises them too. A
        // jump of exactly 24 hours changes the day alone, and a jump of several hours is reported
        // once.
        HasGameDayElapsed = now.Days != Day;
        HasGameHourElapsed = now.Hours != Hour;
        HasGameMinuteElapsed = now.Minutes != Minutes;
        (Day, Hour, Minutes) = now;
        if (HasGameDayElapsed || HasGameHourElapsed || HasGameMinuteElapsed)
            CheckScheduled(GameTime);
        if (HasGameDayElapsed)
            listener.OnGameDayElapsed(GameTime);
        if (HasGameHourElapsed)
            listener.OnGameHourElapsed(GameTime);
        if (HasGameMinuteElapsed)
            listener.OnGameMinuteElapsed(GameTime);
        // The cast makes this a float division, which gives a fraction from 0 up to but not
        // including 1: 06:00 is 0.25.
        shaders.CyclePosition = (float)Math.Floor(_elapsed % TimeUtils.SECONDS_IN_DAY) / TimeUtils.SECONDS_IN_DAY;
    }

    private void CheckScheduled(int time)
    {
        // Dead components go first, so that no callback reaches them.
        _scheduled.RemoveAll(static element => element is Component { IsAlive: false });
        // Backwards, and within the list as it is now, because a callback may unregister elements.
        for (var i = _scheduled.Count - 1; i >= 0; i = Math.Min(i, _scheduled.Count) - 1)
        {
            var element = _scheduled[i];
            var inside = Array.Exists(element.Schedule, window => window.Contains(time));
            // Only a mismatch between window and state causes a call. The element must update
            // IsOnSchedule itself, or it is called again at the next check.
            if (inside && !element.IsOnSchedule)
                element.OnTimeScheduleStart(time);
            else if (!inside && element.IsOnSchedule)
                element.OnTimeScheduleFinish(time);
        }
    }

    /// <summary>How fast the clock runs, and who reads it in twelve hours.</summary>
    public sealed class Settings
    {
        public int RealSecondsForGameHour { get; init; } = 15;

        public IReadOnlyList<string> CountryCodesWithAMPMFormat { get; init; } = ["US", "CA", "AU", "NZ", "IN", "PH"];

        /// <summary>
        /// The match is exact and case-sensitive, so "us" would count as a 24-hour country.
        /// </summary>
        public bool Is24HoursFormatCountry(string countryCode) => !CountryCodesWithAMPMFormat.Contains(countryCode);
    }
}
