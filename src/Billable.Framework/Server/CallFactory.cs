using Billable.Engine.Injection;

namespace Billable.Framework.Server;

/// <summary>Makes injected calls. A call class needs no registration.</summary>
public sealed class CallFactory(Injector injector)
{
    private readonly Dictionary<Type, Type> _replacements = [];

    public T Create<T>()
        where T : CallBase => (T)injector.Create(_replacements.GetValueOrDefault(typeof(T), typeof(T)));

    /// <summary>Gives a game's own subclass to everyone who asks for a framework call. The last replacement wins.</summary>
    public void Overwrite<TCall, TReplacement>()
        where TCall : CallBase
        where TReplacement : TCall => _replacements[typeof(TCall)] = typeof(TReplacement);
}
