namespace Billable.Engine.Timing;

/// <summary>
/// Turns a host's passes of its loop into frames, and a standstill between two of them into time away. It is also the stage's
/// calendar, because a sleep of the machine is noticed only afterwards and must then be reported as of its start.
/// </summary>
public sealed class FramePacer(IWallClock calendar) : IWallClock
{
    /// <summary>A gap between two passes that no slow frame explains.</summary>
    public static readonly TimeSpan SleepGap = TimeSpan.FromSeconds(20);

    private DateTime? _lastPass;
    private DateTime? _held;

    public DateTime UtcNow => _held ?? calendar.UtcNow;

    public TimeSpan ZoneOffset => calendar.ZoneOffset;

    /// <summary>Runs a frame, unless the process has just stood still.</summary>
    /// <param name="elapsed">
    /// Seconds since the last pass by a steady timer, which may stand still while the machine sleeps.
    /// </param>
    public void Pass(Stage stage, double elapsed)
    {
        var now = calendar.UtcNow;
        var gap = now - (_lastPass ?? now);
        if (gap > SleepGap)
        {
            var application = stage.Get<Application>();
            _held = _lastPass;
            application.SetBackground(true);
            _held = null;
            stage.Clock.Skip(gap.TotalSeconds);
            application.SetBackground(false);
        }
        else
        {
            stage.Tick((float)elapsed);
        }

        _lastPass = now;
    }
}
