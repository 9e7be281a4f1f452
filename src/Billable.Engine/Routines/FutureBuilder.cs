/*
 * Drives async methods that return a Future, with or without a value. The compiler's generated
 * code calls Create and then Start, which runs the body up to its first unfinished await. Each
 * such await hands the awaiter the resumer from FutureBuilderBase, and the end of the method
 * settles Task, which wakes whoever awaits it.
 */
using System.ComponentModel;
using System.Diagnostics.CodeAnalysis;
using System.Runtime.CompilerServices;

namespace Billable.Engine.Routines;

/// <summary>What the compiler needs to build an <c>async</c> method that returns <see cref="Future"/>.</summary>
[EditorBrowsable(EditorBrowsableState.Never)]
public sealed class FutureBuilder : FutureBuilderBase
{
    public Future Task { get; } = new();

    public static FutureBuilder Create() => new();

    public void SetResult() => Task.Settle(null);

    public void SetException(Exception error) => Task.Settle(error);

    /// <summary>
    /// Runs inside the caller's own call, so a method that never suspends returns a future that is
    /// already done.
    /// </summary>
    public void Start<TMachine>(ref TMachine machine)
        where TMachine : IAsyncStateMachine => machine.MoveNext();

    public void SetStateMachine(IAsyncStateMachine machine) => Adopt(machine);

    public void AwaitOnCompleted<TAwaiter, TMachine>(ref TAwaiter awaiter, ref TMachine machine)
        where TAwaiter : INotifyCompletion
        where TMachine : IAsyncStateMachine => awaiter.OnCompleted(Resumer(ref machine));

    /// <summary>
    /// Awaiters of .NET tasks come here when the task is unfinished, and the async method fails
    /// with this error. Future's own awaiters implement only INotifyCompletion and so take the
    /// method above.
    /// </summary>
    public void AwaitUnsafeOnCompleted<TAwaiter, TMachine>(ref TAwaiter awaiter, ref TMachine machine)
        where TAwaiter : ICriticalNotifyCompletion
        where TMachine : IAsyncStateMachine => throw ForeignAwait();
}

/// <inheritdoc cref="FutureBuilder"/>
[EditorBrowsable(EditorBrowsableState.Never)]
public sealed class FutureBuilder<T> : FutureBuilderBase
{
    public Future<T> Task { get; } = new();

    [SuppressMessage("Design", "CA1000", Justification = "The compiler calls it by this name.")]
    public static FutureBuilder<T> Create() => new();

    /// <summary>
    /// The value is stored before the future settles, so continuations running inside this call can
    /// already read it.
    /// </summary>
    public void SetResult(T result) => Task.Complete(result);

    public void SetException(Exception error) => Task.Settle(error);

    public void Start<TMachine>(ref TMachine machine)
        where TMachine : IAsyncStateMachine => machine.MoveNext();

    public void SetStateMachine(IAsyncStateMachine machine) => Adopt(machine);

    public void AwaitOnCompleted<TAwaiter, TMachine>(ref TAwaiter awaiter, ref TMachine machine)
        where TAwaiter : INotifyCompletion
        where TMachine : IAsyncStateMachine => awaiter.OnCompleted(Resumer(ref machine));

    public void AwaitUnsafeOnCompleted<TAwaiter, TMachine>(ref TAwaiter awaiter, ref TMachine machine)
        where TAwaiter : ICriticalNotifyCompletion
        where TMachine : IAsyncStateMachine => throw ForeignAwait();
}
