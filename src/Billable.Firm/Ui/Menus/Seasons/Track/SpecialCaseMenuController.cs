/*
 * Stands between the season's track menu and the season itself. A tapped prize first goes through
 * the vault's question, and the claim waits in the callback handed to it, which records the
 * widget, tells the menu and then claims from the season. The other two buttons are passed
 * straight on, one to the menu and one to the season adapter.
 */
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
public sealed class SpecialCaseMenuController(SeasonUIAdapter season, FullVaultQuestion vault)
    : MenuController<SpecialCaseMenu>,
        ISpecialCaseMenuEventsListener
{
    /// <summary>The prize that was claimed last, from which its reward flies.</summary>
    public UiRect? SelectedWidgetRect { get; private set; }

    public Sequence SetUpAndShowMenu()
    {
        Menu.SetData();
        return ShowMenu();
    }

    public void TryClaimPrize(SeasonPrizeModel model, UiRect widgetRect)
    {
        // A money prize asks with its own amount and any other type asks with 0, so 50 of
        // something else is never counted as 50 of money.
        vault.Ask(model.Type == ZodSeasonConstants.PRIZE_TYPE_MONEY ? model.Amount : 0, Claim);

        void Claim()
        {
            // Set before the menu and the season hear of the claim, so that whatever they start
            // can already read where the prize lies.
            SelectedWidgetRect = widgetRect;
            Menu.OnClaimRequested(model);
            season.GetCurrentSeason()?.TryClaimPrize(model);
        }
    }

    public void OnInfoButtonClicked(string label, UiRect anchor) => Menu.OnInfoButtonClicked(label, anchor);

    public void OnBuyMultiplierButtonClick() => season.ShowSeasonOfferMenu();

    protected override void DisposeInternal() => SelectedWidgetRect = null;
}
