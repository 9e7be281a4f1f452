using Billable.Engine.Injection;
using Billable.Engine.Tweens;
using Billable.Engine.Ui;
using Billable.Firm.LiveOps.Seasons;
using Billable.Firm.Ui.Menus.Management;
using Billable.Firm.Ui.Stack;

namespace Billable.Firm.Ui.Menus.Seasons.Track;

/// <summary>Hears the buttons of the season's track.</summary>
public interface ISpecialCaseMenuEventsListener
{
    void OnBuyMultiplierButtonClick();

    void TryClaimPrize(SeasonPrizeModel model, UiRect widgetRect);

    void OnInfoButtonClicked(string label, UiRect anchor);
}

/// <summary>Opens the season's track, and claims the prize that is tapped.</summary>
public sealed class SpecialCaseMenuController : MenuController<SpecialCaseMenu>, ISpecialCaseMenuEventsListener
{
    [Inject]
    private readonly SeasonUIAdapter _season = null!;

    [Inject]
    private readonly FullVaultQuestion _vault = null!;

    /// <summary>The prize that was claimed last, from which its reward flies.</summary>
    public UiRect? SelectedWidgetRect { get; private set; }

    public Sequence SetUpAndShowMenu()
    {
        Menu.SetData();
        return ShowMenu();
    }

    public void TryClaimPrize(SeasonPrizeModel model, UiRect widgetRect)
    {
        _vault.Ask(model.Type == ZodSeasonConstants.PRIZE_TYPE_MONEY ? model.Amount : 0, Claim);

        void Claim()
        {
            SelectedWidgetRect = widgetRect;
            Menu.OnClaimRequested(model);
            _season.GetCurrentSeason()?.TryClaimPrize(model);
        }
    }

    public void OnInfoButtonClicked(string label, UiRect anchor) => Menu.OnInfoButtonClicked(label, anchor);

    public void OnBuyMultiplierButtonClick() => _season.ShowSeasonOfferMenu();

    protected override void DisposeInternal() => SelectedWidgetRect = null;
}
