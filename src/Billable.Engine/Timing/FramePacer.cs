namespace Billable.Engine.Timing;

/// <summary>
/// Turns a host's passes of its loop into frames. A short standstill between two of them is played at once, and a long one is
/// time away. It is also the stage's calendar, because a sleep of the machine is noticed only afterwards and must then be
/// reported as of its start.
/// </summary>
public sealed class FramePacer(IWallClock calendar) : IWallClock
{
    /// <summary>A standstill of this length or more is not played.</summary>
    public const int SecondsUntilAway = 60;

    // A minute of these takes a fraction of a second, and earns within a hundredth of what shorter ones do.
    private const float MadeUpFrame = 1f / 30;

    // No shorter frame is a standstill. Even a quick machine has some that are far longer than the one before.
    private const double ShortestStandstill = 0.25;

    private DateTime? _lastPass;
    private double _lived;
    private DateTime? _held;

    public DateTime UtcNow => _held ?? calendar.UtcNow;

    public TimeSpan ZoneOffset => calendar.ZoneOffset;

    /// <summary>Plays the time since the last pass. The calendar tells it, since a steady timer may stop in a sleep.</summary>
    public void Pass(Stage stage)
    {
        var now = calendar.UtcNow;
        var gap = (now - (_lastPass ?? now)).TotalSeconds;
        if (gap >= SecondsUntilAway)
        {
            var application = stage.Get<Application>();
            _held = _lastPass;
            application.SetBackground(true);
            _held = null;
            stage.Clock.Skip(gap);
            application.SetBackground(false);
        }
        else
        {
            Play(stage, now, gap);
        }

        _lastPass = now;
    }

    private void Play(Stage stage, DateTime now, double seconds)
    {
        // A calendar that was set back gives less than nothing.
        seconds = Math.Max(seconds, 0);

        // A player lives through every frame of a slow machine, but nobody does through a sudden standstill. So a long frame
        // does not count for much more than the one before.
        var longest = Math.Min(seconds, Clock.MaxDeltaTime);
        _lived = seconds < ShortestStandstill ? seconds : Math.Clamp(2 * _lived, MadeUpFrame, longest);

        // This frame reads the input. It comes first, or a press would seem to have been held while the rest is made up for.
        stage.Tick((float)_lived, (float)(seconds - _lived));

        // Making up for a standstill may take half as long as that did, or a slow machine would never be done.
        var deadline = now.AddSeconds(seconds / 2);
        for (var missed = seconds - Clock.MaxDeltaTime; missed > 0 && calendar.UtcNow < deadline; missed -= MadeUpFrame)
            stage.Tick(0, (float)Math.Min(missed, MadeUpFrame));
    }
}
