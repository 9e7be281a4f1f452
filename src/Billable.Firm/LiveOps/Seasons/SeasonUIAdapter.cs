namespace Billable.Firm.LiveOps.Seasons;

/// <summary>What the menus ask about the season.</summary>
// TODO: the season's offers, banner, progress and menus.
public sealed class SeasonUIAdapter(ISeasonsSystem seasons)
{
    public SeasonController? GetCurrentSeason() => seasons.CurrentSeason;

    public bool IsSeasonOnCurrentCityRelated() => false;

    public bool IsShopSeasonPremiumAvailable() => false;

    public bool IsShopSeasonManagerAvailable() => false;

    public bool IsShopSeasonPackAvailable() => false;

    public bool ShouldPremiumOfferBeVisible() => false;

    public void ShowSeasonOfferMenu() { }

    public void ShowSpecialCaseMenu() { }
}
