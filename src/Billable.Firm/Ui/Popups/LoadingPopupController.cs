using Billable.Engine.Tweens;
using Billable.Firm.Ui.Stack;

namespace Billable.Firm.Ui.Popups;

/// <summary>Show it before a server call, and hide it on success and on failure.</summary>
public sealed class LoadingPopupController : MenuController<LoadingPopup>
{
    private Sequence? _transition;

    /// <summary>From the call that shows it until it has gone.</summary>
    public bool IsBusy => IsVisible || _transition is { IsActive: true };

    public override Sequence ShowMenu() => AfterLastTransition(base.ShowMenu);

    public override Sequence HideMenu() => AfterLastTransition(HideOrWait);

    /// <summary>
    /// Goes without its transition, so that what the server has charged for is given and saved in the same frame.
    /// </summary>
    public void HideAtOnce() => HideMenu().Complete();

    // A celebration may have turned up over it, and the stack refuses to close a menu that is covered.
    private Sequence HideOrWait()
    {
        if (!IsOpen || UISystem.TopMostMenu == Menu)
            return base.HideMenu();
        TryHideMenu();
        return UISystem.Node.Sequence();
    }

    // A reply often comes before the popup has finished showing. The stack refuses a menu in transition, and since the
    // player cannot close this one, it would then block the screen for good.
    private Sequence AfterLastTransition(Func<Sequence> begin)
    {
        _transition?.Complete();
        _transition = begin();
        return _transition;
    }
}
