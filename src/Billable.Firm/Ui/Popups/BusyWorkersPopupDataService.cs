using Billable.Engine.Injection;
using Billable.Engine.Localisation;
using Billable.Engine.Tweens;
using Billable.Firm.Ui.Kit.Buttons;
using Billable.Firm.Ui.Stack;
using Billable.Framework.GameData.Statistics;
using Billable.Framework.Ui;

namespace Billable.Firm.Ui.Popups;

/// <summary>The finish-now popup for a kind of worker that the shop sells: its words, and the ways it closes.</summary>
/// <param name="workers">The shop's section for them.</param>
/// <param name="seenCounter">Set once the popup has gone; the tutorial on these workers waits for it.</param>
public abstract class BusyWorkersPopupDataService(eFocusTarget workers, string seenCounter) : IFinishWaitPopupDataService
{
    [Inject]
    private readonly ZodUISystem _ui = null!;

    [Inject]
    private readonly IStatisticsSystem _counters = null!;

    [Inject]
    private readonly Localizer _texts = null!;

    protected abstract (string Title, string Description, string HireMore) TextKeys { get; }

    public abstract void SetUp();

    public abstract string GetElementName();

    public abstract int GetInstantFinishPrice();

    public abstract float GetWaitTimeLeft();

    public abstract float GetWaitProgress();

    public abstract bool IsPurchaseBuildersButtonVisible();

    public abstract void OnFinishButtonClicked();

    public string GetPopupTitle() => _texts.Get(TextKeys.Title, TextSheets.Ui);

    public string GetPopupDescription() => _texts.Get(TextKeys.Description, TextSheets.Ui);

    public string GetPurchaseButtonText() => _texts.Get(TextKeys.HireMore, TextSheets.Ui);

    public void OnWaitTimeFinished() => TryHidePopup();

    public void OnGoToBuildersShopButtonClicked() =>
        _ui
            .FinishWaitPopupController.HideMenu()
            .OnComplete(() =>
            {
                _ui.ShopMenuController.Show(workers);
                _counters.SetInt(seenCounter, 1);
            });

    protected void TryHidePopup()
    {
        if (_ui.FinishWaitPopupController is { IsVisible: true } popup && _ui.CurrentMenuInStack == popup.Menu)
            popup.HideMenu().OnComplete(() => _counters.SetInt(seenCounter, 1));
    }
}
