using System.Runtime.CompilerServices;
using System.Runtime.ExceptionServices;
using Billable.Engine.Diagnostics;

namespace Billable.Engine.Routines;

/// <summary>
/// The result of an <c>async</c> method in game code. It never leaves the main thread: whoever awaits it goes on
/// inside the call that completes it. An error that nobody has taken by the end of the frame is logged.
/// </summary>
[AsyncMethodBuilder(typeof(FutureBuilder))]
public class Future
{
    [ThreadStatic]
    private static List<Future>? _failed;

    private Action? _continuations;
    private ExceptionDispatchInfo? _error;
    private bool _observed;
    private bool _polled;

    internal Future() { }

    public static Future Completed { get; } = new() { IsDone = true };

    public bool IsDone { get; private set; }

    /// <summary>Says that nobody will await this. Its error is still logged.</summary>
    public void Forget() { }

    public Awaiter GetAwaiter() => new(this);

    internal static void LogUnobservedErrors()
    {
        if (_failed is null)
            return;
        var failed = _failed;
        _failed = null;
        foreach (var future in failed.Where(future => !future._observed))
        {
            // A routine that is polling takes the error in its next step, so it gets one more frame.
            if (future._polled)
                (_failed ??= []).Add(future);
            else
                Log.Error(future._error!.SourceException);
            future._polled = false;
        }
    }

    internal void Settle(Exception? error)
    {
        if (IsDone)
            return;
        IsDone = true;
        if (error is not null)
        {
            _error = ExceptionDispatchInfo.Capture(error);
            (_failed ??= []).Add(this);
        }

        _continuations?.Invoke();
        _continuations = null;
    }

    internal void OnDone(Action continuation) => _continuations += continuation;

    internal bool PollOrThrow()
    {
        _polled = true;
        _observed |= _error is not null;
        _error?.Throw();
        return IsDone;
    }

    public readonly struct Awaiter(Future future) : INotifyCompletion
    {
        public bool IsCompleted => future.IsDone;

        public void OnCompleted(Action continuation) => future.OnDone(continuation);

        public void GetResult() => future.PollOrThrow();
    }
}

/// <summary>A <see cref="Future"/> with a value.</summary>
[AsyncMethodBuilder(typeof(FutureBuilder<>))]
public sealed class Future<T> : Future
{
    private T _result = default!;

    internal Future() { }

    /// <summary>The value, or the error thrown again. Only for a future that is done.</summary>
    public T Result => PollOrThrow() ? _result : throw new InvalidOperationException("The future is not done yet.");

    public new Awaiter GetAwaiter() => new(this);

    internal void Complete(T result)
    {
        if (!IsDone)
            _result = result;
        Settle(null);
    }

    public new readonly struct Awaiter(Future<T> future) : INotifyCompletion
    {
        public bool IsCompleted => future.IsDone;

        public void OnCompleted(Action continuation) => future.OnDone(continuation);

        public T GetResult() => future.Result;
    }
}
