using Billable.Engine.Injection;

namespace Billable.Framework.Server;

/// <summary>
/// Once bound, gives a game's own subclass to everyone who asks for a framework call. The game does not use it.
/// </summary>
public sealed class CallFactoryOverwrite<TCall, TReplacement>(CallFactory callFactory, Injector container)
    : ICallCreator,
        IInitializable
    where TCall : CallBase
    where TReplacement : TCall
{
    public void Initialize() => callFactory.Add(typeof(TCall), this);

    public CallBase CreateCall() => container.Create<TReplacement>();
}
