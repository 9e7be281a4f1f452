using Billable.Engine.Timing;

namespace Billable.Engine.Routines;

/// <summary>Steps every routine once a frame, in the order they were started, and offers the waits of awaitable code.</summary>
public sealed class RoutineRunner(Clock clock)
{
    private readonly List<Routine> _routines = [];

    /// <summary>Starts a routine; its first step runs inside this call.</summary>
    public Routine Start(IEnumerable<Wait> steps) => Start(steps, null);

    /// <summary>Calls back after some game time, unless the returned routine is stopped first.</summary>
    public Routine After(double seconds, Action action) => Start(Once(Wait.Seconds(seconds), action));

    public Future NextFrame() => When(Wait.NextFrame);

    public Future Delay(double seconds) => When(Wait.Seconds(seconds));

    public Future Until(Func<bool> condition) => When(Wait.Until(condition));

    public Future When(Wait wait)
    {
        // Not the routine's own completion: awaiting code must not wake up because the stage is being torn down.
        var over = new FutureSource();
        Start(Once(wait, over.Complete));
        return over.Future;
    }

    /// <param name="steps">The routine's body.</param>
    /// <param name="owned">
    /// Gets the routine before its first step, so that the step can already stop it through its owner.
    /// </param>
    internal Routine Start(IEnumerable<Wait> steps, List<Routine>? owned)
    {
        var routine = new Routine(steps, clock);
        _routines.Add(routine);
        owned?.Add(routine);
        routine.Begin();
        return routine;
    }

    internal void Step() => Resume(endOfFrame: false);

    internal void StepEndOfFrame()
    {
        Resume(endOfFrame: true);
        _routines.RemoveAll(static routine => !routine.IsRunning);
    }

    internal void StopAll()
    {
        for (var i = 0; i < _routines.Count; i++)
            _routines[i].Stop();
    }

    private static IEnumerable<Wait> Once(Wait wait, Action action)
    {
        yield return wait;
        action();
    }

    private void Resume(bool endOfFrame)
    {
        for (int i = 0, count = _routines.Count; i < count; i++)
            _routines[i].Resume(endOfFrame);
    }
}
