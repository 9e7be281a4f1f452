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

    private DateTime? _lastPass;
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
        var left = Math.Max(seconds, 0);

        // Making up for a standstill may take half as long as that did, or a slow machine would never be done.
        var deadline = now.AddSeconds(seconds / 2);
        while (left > Clock.MaxDeltaTime && calendar.UtcNow < deadline)
        {
            stage.Tick(MadeUpFrame);
            left -= MadeUpFrame;
        }

        stage.Tick((float)left);
    }
}
