using Billable.Engine.Injection;

namespace Billable.Framework.Server;

/// <summary>Makes injected calls. A call class needs no registration.</summary>
public sealed class CallFactory(Injector injector)
{
    private readonly Dictionary<Type, Type> _replacements = [];

    /// <param name="fill">Sets the call's parameters, for a caller that has no other use for the call.</param>
    public T Create<T>(Action<T>? fill = null)
        where T : CallBase
    {
        var call = (T)injector.Create(_replacements.GetValueOrDefault(typeof(T), typeof(T)));
        fill?.Invoke(call);
        return call;
    }

    /// <summary>Gives a game's own subclass to everyone who asks for a framework call. The last replacement wins.</summary>
    public void Overwrite<TCall, TReplacement>()
        where TCall : CallBase
        where TReplacement : TCall => _replacements[typeof(TCall)] = typeof(TReplacement);
}
