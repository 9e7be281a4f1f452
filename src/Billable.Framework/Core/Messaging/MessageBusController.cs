/*
 * Forwards each subscription to either the injected local bus or a private global one, and
 * notifies both. Events sent straight to the injected bus bypass the global handlers.
 */
namespace Billable.Framework.Core.Messaging;

/// <summary>Owns the global bus, and publishes to it and then to the shared local bus.</summary>
public sealed class MessageBusController(IMessageBus messageBus) : IMessageBusGlobalSubscriber
{
    private readonly MessageBus _globalBus = new();

    public void Subscribe<T>(Action<T> handlerToAdd)
        where T : IMessageBusEvent => messageBus.Subscribe(handlerToAdd);

    public void UnSubscribe<T>(Action<T> handlerToRemove)
        where T : IMessageBusEvent => messageBus.UnSubscribe(handlerToRemove);

    public void SubscribeToGlobalBus<T>(Action<T> handlerToAdd)
        where T : IMessageBusEvent => _globalBus.Subscribe(handlerToAdd);

    public void UnSubscribeFromGlobalBus<T>(Action<T> handlerToRemove)
        where T : IMessageBusEvent => _globalBus.UnSubscribe(handlerToRemove);

    public void Notify<T>(T data)
        where T : IMessageBusEvent
    {
        // Global handlers finish first, so a subscription they change on the local bus already
        // counts for this event.
        _globalBus.Notify(data);
        messageBus.Notify(data);
    }

    /// <summary>
    /// Global subscriptions survive this, whereas Dispose drops both sets.
    /// </summary>
    public void ClearLocalBus() => messageBus.Dispose();

    public void Dispose()
    {
        _globalBus.Dispose();
        messageBus.Dispose();
    }
}
