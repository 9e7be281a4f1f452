using Billable.Engine.Tree;
using Billable.Engine.Ui;

namespace Billable.Framework.Ui;

/// <summary>Narrows the pointer down to one named node, for a tutorial, or to nothing at all while a menu is in motion.</summary>
public sealed class FilteredInputModule : IPointerFilter, IDisposable
{
    private readonly PointerDispatcher _dispatcher;
    private bool _wasMainClickable;

    public FilteredInputModule(PointerDispatcher dispatcher)
    {
        _dispatcher = dispatcher;
        dispatcher.Filter = this;
    }

    /// <summary>A click reached <see cref="ClickableObject"/>, or any control while there is no filter.</summary>
    public event Action? OnTouchHandled;

    /// <summary>The filter swallowed a tap.</summary>
    public event Action? OnTouchUnhandled;

    /// <summary>The filter has just been lifted. A listener may put its own back before any input gets through.</summary>
    public event Action? Unlocked;

    /// <summary>The name of the one node that may be pressed; null or empty for no filter.</summary>
    public string? ClickableObject { get; set; }

    /// <summary>The names of further nodes that may be pressed, without either event.</summary>
    public IReadOnlyList<string>? ClickableWithoutCallbackObjects { get; set; }

    public bool IsFilterEnabled => !string.IsNullOrEmpty(ClickableObject);

    public void Lock() => ClickableObject = InputConstants.LOCK_ALL_FILTER;

    /// <summary>Lifts any filter, also a tutorial's.</summary>
    public void Unlock()
    {
        ClickableObject = InputConstants.NO_FILTER;
        Unlocked?.Invoke();
    }

    public void ForgetTouchListeners()
    {
        OnTouchHandled = null;
        OnTouchUnhandled = null;
    }

    public bool IsClickable(Node target, out bool isMainClickable)
    {
        isMainClickable = !IsFilterEnabled || target.Name == ClickableObject;
        return isMainClickable || (ClickableWithoutCallbackObjects?.Contains(target.Name) ?? false);
    }

    // The verdict is kept for the tap that follows, because by then the click may have changed the filter.
    bool IPointerFilter.Allows(Node target) => IsClickable(target, out _wasMainClickable);

    void IPointerFilter.OnTap(Node? target, bool wasDelivered)
    {
        if (wasDelivered && _wasMainClickable)
            OnTouchHandled?.Invoke();
        else if (!wasDelivered && (target is not null || IsFilterEnabled))
            OnTouchUnhandled?.Invoke();
    }

    void IDisposable.Dispose()
    {
        if (_dispatcher.Filter == this)
            _dispatcher.Filter = null;
    }
}
