/*
 * Keeps one combined delegate per event type in a dictionary that subscribing, unsubscribing and
 * notifying share. Delegates are immutable, so each change stores a new one, and a handler may
 * subscribe or unsubscribe during a notification without disturbing the run in progress.
 */
using Billable.Engine.Diagnostics;

namespace Billable.Framework.Core.Messaging;

/// <summary>One set of subscriptions. A notification runs the handlers that were subscribed when it began.</summary>
public sealed class MessageBus : IMessageBus
{
    private readonly Dictionary<Type, Delegate> _handlers = [];

    /// <summary>How many event types have a handler.</summary>
    public int Count => _handlers.Count;

    public bool Contains<T>()
        where T : IMessageBusEvent => _handlers.ContainsKey(typeof(T));

    public void Subscribe<T>(Action<T> handlerToAdd)
        where T : IMessageBusEvent => _handlers[typeof(T)] = HandlersOf<T>() + handlerToAdd;

    public void UnSubscribe<T>(Action<T> handlerToRemove)
        where T : IMessageBusEvent
    {
        // Subtracting the last handler yields null; dropping the key then keeps Count and Contains
        // to types that still have handlers.
        if (HandlersOf<T>() - handlerToRemove is { } left)
            _handlers[typeof(T)] = left;
        else
            _handlers.Remove(typeof(T));
    }

    public void Notify<T>(T data)
        where T : IMessageBusEvent
    {
        // Handlers are called one by one so that one that throws does not stop those after it.
        foreach (var handler in Delegate.EnumerateInvocationList(HandlersOf<T>()))
        {
            try
            {
                handler(data);
            }
            catch (Exception error)
            {
                Log.Error($"A handler of {typeof(T).Name} failed and was unsubscribed.", error);
                UnSubscribe(handler);
            }
        }
    }

    public void Clear() => _handlers.Clear();

    public void Dispose() => Clear();

    private Action<T>? HandlersOf<T>() => (Action<T>?)_handlers.GetValueOrDefault(typeof(T));
}
