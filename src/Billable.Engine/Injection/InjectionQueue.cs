using System.Runtime.CompilerServices;

namespace Billable.Engine.Injection;

/// <summary>
/// Objects whose members are still to be filled. Filling them after the outermost resolve, rather than inside it,
/// is what lets the object graph be cyclic and of any depth.
/// </summary>
internal sealed class InjectionQueue
{
    private readonly Queue<(object Instance, Injector Injector)> _unfilled = new();
    private readonly Queue<IInjectionListener> _untold = new();
    private readonly ConditionalWeakTable<object, object?> _seen = [];
    private readonly ConditionalWeakTable<object, object?> _initialized = [];
    private int _depth;

    public void Add(object instance, Injector injector)
    {
        if (InjectedMember.Of(instance.GetType()).Length == 0 && instance is not IInjectionListener)
            return;
        if (_seen.TryAdd(instance, null))
            _unfilled.Enqueue((instance, injector));
    }

    public bool MarkInitialized(object service) => _initialized.TryAdd(service, null);

    public Resolving BeginResolve()
    {
        _depth++;
        return new Resolving(this);
    }

    /// <param name="includingNested">Whether to fill members even though a constructor is still running.</param>
    public void Drain(bool includingNested)
    {
        if (_depth > 0 && !includingNested)
            return;
        while (_unfilled.TryDequeue(out var next))
        {
            foreach (var member in InjectedMember.Of(next.Instance.GetType()))
                member.Fill(next.Instance, next.Injector);
            if (next.Instance is IInjectionListener listener)
                _untold.Enqueue(listener);
        }

        while (_depth == 0 && _untold.TryDequeue(out var listener))
            listener.OnInjected();
    }

    public readonly struct Resolving(InjectionQueue queue) : IDisposable
    {
        public void Dispose() => queue._depth--;
    }
}
