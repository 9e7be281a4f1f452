using Autofac;
using Billable.Engine.Injection;

namespace Billable.Framework.Core.Messaging;

/// <summary>Binds the local bus and the controller of the global one.</summary>
public sealed class DIMessageBusInstaller : IInstaller
{
    public void Install(ContainerBuilder builder)
    {
        builder.Single<IMessageBus, MessageBus>();
        builder.Single<IMessageBusGlobalSubscriber, MessageBusController>();
    }
}
