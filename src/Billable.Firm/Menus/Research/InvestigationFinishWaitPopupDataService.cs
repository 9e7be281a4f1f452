/*
 * Supplies the texts, price and progress for a popup about one running investigation, and answers
 * its buttons. SetUp must come first, since it picks the investigation that the name, price, time
 * and progress are read from. The popup can close because the wait has run out, because an instant
 * finish was bought, or because the player leaves for the shop. Whichever way it is hidden here,
 * the counter is set to 1 once the hiding completes.
 */
using Billable.Engine.Injection;
using Billable.Engine.Localisation;
using Billable.Engine.Tweens;
using Billable.Firm.Hud.Buttons;
using Billable.Firm.Hud.MenuStack;
using Billable.Firm.Hud.Popups;
using Billable.Firm.Progression.Investigations;
using Billable.Framework.GameData.Statistics;

namespace Billable.Firm.Menus.Research;

/// <summary>Fills the finish-now popup with the first running investigation, when every investigator is busy.</summary>
public sealed class InvestigationFinishWaitPopupDataService : IFinishWaitPopupDataService
{
    private const string Sheet = "UI";

    /// <summary>The tutorial on investigators waits for this counter.</summary>
    private const string PopupSeenCounter = "FINISH_WAIT_POPUP_OPENED_INVESTIGATORS";

    [Inject] private readonly UIInvestigationAdapter _research = null!;
    [Inject] private readonly UIInvestigatorsAdapter _investigators = null!;
    [Inject] private readonly ZodUISystem _ui = null!;
    [Inject] private readonly IStatisticsSystem _counters = null!;
    [Inject] private readonly Localizer _texts = null!;

    /// <summary>
    /// Chosen by SetUp and then kept, so the popup stays with this investigation even if another
    /// becomes the first in progress.
    /// </summary>
    private InvestigationController _investigation = null!;

    /// <summary>
    /// Throws when nothing is in progress, so a caller has to be sure that research is running
    /// before it sets up the popup.
    /// </summary>
    public void SetUp() =>
        _investigation = _research.GetFirstInvestigationInProgress()
            ?? throw new InvalidOperationException("No research is running.");

    public string GetPopupTitle() => _texts.Get("UI_INVESTIGATION_IN_PROGRESS_TITLE", Sheet);

    public string GetPopupDescription() => _texts.Get("UI_INVESTIGATION_IN_PROGRESS_DESC", Sheet);

    public string GetElementName() => _research.GetInvestigationName(_investigation);

    public string GetPurchaseButtonText() => _texts.Get("UI_HIRE_MORE_INVESTIGATORS", Sheet);

    public int GetInstantFinishPrice() => _research.GetInstantFinishGemCost(_investigation);

    public float GetWaitTimeLeft() => _investigation.Model.UnlockTimeLeft;

    public float GetWaitProgress() => _research.GetInvestigationProgress(_investigation);

    /// <summary>
    /// At the maximum number of investigators there is nobody left to hire, so the button goes.
    /// </summary>
    public bool IsPurchaseBuildersButtonVisible() => !_investigators.HasMaxInvestigators();

    public void OnWaitTimeFinished() => TryHidePopup();

    public void OnFinishButtonClicked() => _research.PurchaseInstantFinish(_investigation, TryHidePopup);

    /// <summary>
    /// The shop opens in OnComplete, after the popup has gone, rather than on top of it.
    /// </summary>
    public void OnGoToBuildersShopButtonClicked() => _ui.FinishWaitPopupController.HideMenu().OnComplete(() =>
    {
        _ui.ShopMenuController.Show(eFocusTarget.INVESTIGATORS);
        _counters.SetInt(PopupSeenCounter, 1);
    });

    private void TryHidePopup()
    {
        // The wait can run out, or the purchase call back, when the popup is already closed or
        // lies under another menu. It is then left alone, and the counter is not set.
        if (_ui.FinishWaitPopupController is { IsVisible: true } popup && _ui.CurrentMenuInStack == popup.Menu)
            popup.HideMenu().OnComplete(() => _counters.SetInt(PopupSeenCounter, 1));
    }
}
