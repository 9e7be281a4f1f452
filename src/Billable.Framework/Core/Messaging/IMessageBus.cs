namespace Billable.Framework.Core.Messaging;

/// <summary>Marks what can travel on the bus.</summary>
public interface IMessageBusEvent;

/// <summary>Carries events between parties that do not know each other. Events are matched by the type argument alone.</summary>
public interface IMessageBus : IDisposable
{
    void Subscribe<T>(Action<T> handlerToAdd)
        where T : IMessageBusEvent;

    void UnSubscribe<T>(Action<T> handlerToRemove)
        where T : IMessageBusEvent;

    /// <summary>Runs the handlers, oldest first, before it returns. One that throws is logged and unsubscribed.</summary>
    void Notify<T>(T data)
        where T : IMessageBusEvent;
}

/// <summary>The local bus and a global one. Only events published through this interface reach global handlers.</summary>
public interface IMessageBusGlobalSubscriber : IMessageBus
{
    void SubscribeToGlobalBus<T>(Action<T> handlerToAdd)
        where T : IMessageBusEvent;

    void UnSubscribeFromGlobalBus<T>(Action<T> handlerToRemove)
        where T : IMessageBusEvent;
}
