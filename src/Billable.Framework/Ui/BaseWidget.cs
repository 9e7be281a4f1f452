/*
 * Fixes the life cycle of a widget and leaves the steps to overridable hooks. Initialize prepares
 * and then subscribes, Tick advances the parts before the widget, and Dispose undoes it all. One
 * flag keeps subscriptions from doubling.
 */
namespace Billable.Framework.Ui;

/// <summary>A piece of a menu or of the HUD. Whoever holds it initialises, ticks and disposes it.</summary>
public abstract class BaseWidget : WidgetHost
{
    private bool _isSubscribedToEvents;

    public float TimeElapsed { get; private set; }

    /// <summary>Leaves the widget subscribed.</summary>
    public void Initialize()
    {
        TimeElapsed = 0f;
        InitializeInternal();
        SubscribeToEvents();
    }

    public virtual void Dispose()
    {
        // Before the teardown, so that no event reaches a widget half disposed.
        UnSubscribeToEvents();
        DisposeInternal();
        DisposeParts();
    }

    public void SubscribeToEvents()
    {
        // Makes a repeated call harmless: the old subscriptions go before new ones are made.
        UnSubscribeToEvents();
        SubscribeParts();
        SubscribeToEventsInternal();
        _isSubscribedToEvents = true;
    }

    public void UnSubscribeToEvents()
    {
        if (!_isSubscribedToEvents)
            return;
        UnSubscribeToEventsInternal();
        UnSubscribeParts();
        _isSubscribedToEvents = false;
    }

    public void Tick(float deltaTime)
    {
        TimeElapsed += deltaTime;
        TickParts(deltaTime);
        TickInternal(deltaTime);
    }

    protected virtual void InitializeInternal() { }

    protected virtual void DisposeInternal() { }

    protected virtual void SubscribeToEventsInternal() { }

    protected virtual void UnSubscribeToEventsInternal() { }

    protected virtual void TickInternal(float deltaTime) { }
}
