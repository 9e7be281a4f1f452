using Billable.Engine.Injection;
using Billable.Engine.Routines;
using Billable.Engine.Tweens;

namespace Billable.Firm.Ui.Stack;

/// <summary>A menu's controller, as the UI system that starts and ends them all sees it.</summary>
public interface IMenuController
{
    void Initialize();

    void Dispose();

    /// <summary>Refreshes the menu if it is open.</summary>
    void TryRefresh();
}

/// <summary>
/// Opens and closes one menu for the rest of the game. The close button and the back key go straight to the stack and
/// run none of the hide hooks here; to hear of every close, listen to the menu's <c>OnHide</c>.
/// </summary>
public abstract class MenuController<TMenu> : IMenuController
    where TMenu : ZodMenu, new()
{
    private TMenu? _menu;

    /// <summary>Built and initialised when it is first asked for.</summary>
    public TMenu Menu
    {
        get
        {
            if (_menu is null)
            {
                // Kept before it is initialised, since the menu may call back into this controller.
                _menu = UISystem.AddMenu(new TMenu());
                _menu.Initialize();
            }

            return _menu;
        }
    }

    /// <summary>Unlike asking <see cref="Menu"/>, this never builds the menu.</summary>
    public bool IsVisible => _menu is { IsVisible: true };

    /// <summary>On the stack, be it covered or still on its way in.</summary>
    public bool IsOpen => _menu is not null && UISystem.IsOnStack(_menu);

    public bool IsSubscribedToEvents { get; private set; }

    [Inject]
    protected ZodUISystem UISystem { get; } = null!;

    public void Initialize() => InitializeInternal();

    public void Dispose()
    {
        UnSubscribeToEvents();
        DisposeInternal();
        _menu?.Dispose();
        _menu?.Node.Destroy();
        _menu = null;
    }

    public void SubscribeToEvents()
    {
        UnSubscribeToEvents();
        SubscribeToEventsInternal();
        IsSubscribedToEvents = true;
    }

    public void UnSubscribeToEvents()
    {
        if (!IsSubscribedToEvents)
            return;
        UnSubscribeToEventsInternal();
        IsSubscribedToEvents = false;
    }

    /// <inheritdoc/>
    public void TryRefresh()
    {
        if (IsOpen && Menu.Node.Active)
            Menu.Refresh();
    }

    /// <summary>The hooks run even when the stack refuses the menu.</summary>
    public virtual Sequence ShowMenu()
    {
        PreShow();
        SubscribeToEvents();
        return UISystem.ShowMenu(Menu).AppendCallback(PostShow);
    }

    /// <inheritdoc cref="ShowMenu"/>
    public virtual Sequence HideMenu()
    {
        PreHide();
        UnSubscribeToEvents();
        return UISystem.HideMenu(Menu).AppendCallback(PostHide);
    }

    /// <summary>Closes the menu if it is open: now, or as soon as it is at rest in front.</summary>
    public void TryHideMenu()
    {
        if (IsOpen)
            UISystem.StartRoutine(HideInFront());

        IEnumerable<Wait> HideInFront()
        {
            while (IsOpen && !IsAtRestInFront())
                yield return Wait.NextFrame;
            if (IsOpen)
                HideMenu();
        }

        bool IsAtRestInFront() => UISystem.TopMostMenu == Menu && Menu is { HasFocus: true, IsTransitioning: false };
    }

    protected virtual void InitializeInternal() { }

    protected virtual void DisposeInternal() { }

    protected virtual void SubscribeToEventsInternal() { }

    protected virtual void UnSubscribeToEventsInternal() { }

    protected virtual void PreShow() { }

    protected virtual void PostShow() { }

    protected virtual void PreHide() { }

    protected virtual void PostHide() { }
}
