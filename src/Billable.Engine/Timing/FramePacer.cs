using Billable.Engine.Storage;

namespace Billable.Engine.Timing;

/// <summary>
/// Turns a host's passes of its loop into frames and time in the background. It is also the stage's calendar,
/// because a sleep of the machine is noticed only afterwards and must then be reported as of its start.
/// </summary>
public sealed class FramePacer(IWallClock calendar) : IWallClock
{
    /// <summary>A gap between two passes that no slow frame explains.</summary>
    public static readonly TimeSpan SleepGap = TimeSpan.FromSeconds(20);

    private DateTime? _lastPass;
    private DateTime? _held;

    public DateTime UtcNow => _held ?? calendar.UtcNow;

    public TimeSpan ZoneOffset => calendar.ZoneOffset;

    /// <summary>Runs a frame unless the game is out of sight, and says whether it did.</summary>
    /// <param name="elapsed">
    /// Seconds since the last pass by a steady timer, which may stand still while the machine sleeps.
    /// </param>
    public bool Pass(Stage stage, double elapsed, bool minimised)
    {
        var application = stage.Get<Application>();
        var now = calendar.UtcNow;
        var gap = now - (_lastPass ?? now);
        var slept = gap > SleepGap;
        if ((minimised || slept) && !application.IsInBackground)
        {
            _held = slept ? _lastPass : null;
            application.SetBackground(true);
            stage.Get<Preferences>().Save();
            _held = null;
        }

        _lastPass = now;
        if (application.IsInBackground)
        {
            // A quit waits for replies, and only frames deliver them.
            if (application.IsWaitingToQuit)
                stage.Tick((float)elapsed);
            else
                stage.Clock.Skip(slept ? gap.TotalSeconds : elapsed);
            application.SetBackground(minimised);
            return false;
        }

        stage.Tick((float)elapsed);
        return true;
    }
}
