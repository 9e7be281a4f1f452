namespace Billable.Firm.LiveOps.Seasons;

/// <summary>Claims the prizes that a season's track has reached.</summary>
// TODO: queue the prizes and claim them from the server.
public sealed class ZodSeasonPrizeClaimService
{
    public void Initialize() { }

    public void Dispose() { }

    public void EnablePrizeClaim() { }

    public void CheckPrizeClaim() { }
}

/// <summary>Plays a season's closing dialog once nothing else is on screen.</summary>
public interface ISeasonEndDialogService
{
    void TryShowEndDialog();
}

/// <inheritdoc/>
// TODO: keep the dialogs of ended seasons and play them.
public sealed class ZodSeasonEndDialogService : ISeasonEndDialogService
{
    public void EnableEndDialogDisplay() { }

    public void TryShowEndDialog() { }
}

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
