/*
 * Gives both builders one resume delegate per async method, made at its first suspension and
 * reused by each later await.
 */
using System.ComponentModel;
using System.Runtime.CompilerServices;

namespace Billable.Engine.Routines;

/// <summary>Keeps a suspended method alive on the heap.</summary>
[EditorBrowsable(EditorBrowsableState.Never)]
public abstract class FutureBuilderBase
{
    private Action? _resume;

    private protected static InvalidOperationException ForeignAwait() =>
        new("Awaiting a .NET task would leave the main thread. Hand its result over with Stage.Post.");

    private protected void Adopt(IAsyncStateMachine machine) => _resume = machine.MoveNext;

    private protected Action Resumer<TMachine>(ref TMachine machine)
        where TMachine : IAsyncStateMachine
    {
        // Adopting boxes a struct machine, and the delegate is bound to that box; boxing again
        // would split the method's state between two copies.
        if (_resume is null)
            Adopt(machine);
        return _resume!;
    }
}
