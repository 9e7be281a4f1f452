using Billable.Engine.Injection;

namespace Billable.Framework.Server;

/// <summary>Makes the calls that are asked for under one class.</summary>
public interface ICallCreator
{
    CallBase CreateCall();
}

/// <summary>Makes injected calls. A call class needs a creator only to be made in some other way than as itself.</summary>
public sealed class CallFactory(Injector injector)
{
    private readonly Dictionary<Type, ICallCreator> _factories = [];

    /// <param name="fill">Sets the call's parameters, for a caller that has no other use for the call.</param>
    public T Create<T>(Action<T>? fill = null)
        where T : CallBase
    {
        var call = _factories.TryGetValue(typeof(T), out var creator) ? (T)creator.CreateCall() : injector.Create<T>();
        fill?.Invoke(call);
        return call;
    }

    /// <summary>The last creator for a class wins.</summary>
    public void Add(Type callType, ICallCreator creator) => _factories[callType] = creator;
}
