using Billable.Firm.Ui.Stack;

namespace Billable.Firm.Ui.Menus.Seasons.Offers;

/// <summary>Presents the season's two offers.</summary>
public sealed class SeasonOfferMenuController(SeasonUIAdapter season) : MenuController<SeasonOfferMenu>
{
    /// <summary>Closes the menu once it has nothing left to offer.</summary>
    public void HideIfSoldOut()
    {
        if (!season.ShouldPremiumOfferBeVisible())
            TryHideMenu();
    }

    protected override void PreShow() => Menu.Refresh();
}
