/*
 * Runs an iterator of waits step by step, with a stack of enumerators so that nested steps belong
 * to the same routine. RoutineRunner calls Begin once and Resume from its two passes; both go
 * through Advance to RunToNextWait, which records the next wait. Stopping, failing or running out
 * of steps clears IsRunning, and Finish then empties the stack and settles Completion.
 */
using Billable.Engine.Diagnostics;
using Billable.Engine.Timing;

namespace Billable.Engine.Routines;

/// <summary>Work spread over frames, as started by <see cref="RoutineRunner.Start"/>.</summary>
public sealed class Routine
{
    private readonly Stack<IEnumerator<Wait>> _steps = new();
    private readonly FutureSource _end = new();
    private readonly Clock _clock;
    private Wait _wait;
    private double _due;
    private long _lastFrame;
    private bool _stepping;

    internal Routine(IEnumerable<Wait> steps, Clock clock)
    {
        _steps.Push(steps.GetEnumerator());
        _clock = clock;
    }

    public bool IsRunning { get; private set; } = true;

    /// <summary>Completes when the routine ends or is stopped, and fails with its error.</summary>
    public Future Completion => _end.Future;

    /// <summary>
    /// Ends the routine and runs its <c>finally</c> blocks. From inside its own step, it ends at the next wait.
    /// </summary>
    public void Stop()
    {
        if (!IsRunning)
            return;
        IsRunning = false;
        // During a step the iterator is still executing, so Advance calls Finish once the step has
        // returned.
        if (!_stepping)
            Finish(null);
    }

    internal void Begin() => Advance(resuming: false);

    internal void Resume(bool endOfFrame)
    {
        // The frame check keeps a routine from stepping again in the frame it started in; an
        // end-of-frame wait may begin and end within one frame.
        if (IsRunning && !_stepping && (endOfFrame ? _wait.Kind == WaitKind.EndOfFrame : _lastFrame != _clock.Frame))
            Advance(resuming: !endOfFrame);
    }

    private void Advance(bool resuming)
    {
        Exception? failure = null;
        _stepping = true;
        _lastFrame = _clock.Frame;
        try
        {
            if (!resuming || IsWaitOver())
                RunToNextWait();
        }
        catch (Exception error)
        {
            failure = error;
            IsRunning = false;
        }

        _stepping = false;
        if (!IsRunning)
            Finish(failure);
    }

    private void RunToNextWait()
    {
        while (IsRunning)
        {
            var steps = _steps.Peek();
            if (!steps.MoveNext())
            {
                // Outer steps go on in the same frame when nested ones run out; only an empty
                // stack ends the routine.
                _steps.Pop().Dispose();
                IsRunning &= _steps.Count > 0;
                continue;
            }

            _wait = steps.Current;
            // A wait of 2 seconds begun at game time 10 is due at 12.
            _due = _wait.Duration + (_wait.Kind == WaitKind.RealTime ? _clock.RealTime : _clock.GameTime);
            if (_wait.Kind == WaitKind.Steps)
                _steps.Push(((IEnumerable<Wait>)_wait.Subject!).GetEnumerator());
            else if (_wait.Kind is not (WaitKind.Condition or WaitKind.Future) || !IsWaitOver())
                return;
        }
    }

    private bool IsWaitOver() =>
        _wait.Kind switch
        {
            WaitKind.GameTime => _clock.GameTime >= _due,
            WaitKind.RealTime => _clock.RealTime >= _due,
            WaitKind.Condition => ((Func<bool>)_wait.Subject!)(),
            WaitKind.Future => ((Future)_wait.Subject!).PollOrThrow(),
            WaitKind.EndOfFrame => false,
            _ => true,
        };

    private void Finish(Exception? failure)
    {
        // Inner steps are disposed before outer ones, and all before completion wakes awaiting
        // code.
        while (_steps.TryPop(out var steps))
            Log.Guard(static s => s.Dispose(), steps);
        if (failure is null)
            _end.Complete();
        else
            _end.Fail(failure);
    }
}
