using Billable.Engine.Injection;
using Billable.Engine.Storage;
using Billable.Firm.LiveOps.Seasons;
using Billable.Firm.LiveOps.Seasons.Prizes;
using Billable.Firm.LiveOps.Shop;
using Billable.Firm.Tutorials;
using Billable.Firm.Ui.Menus.Seasons;
using Billable.Firm.Ui.Stack;
using Billable.Framework.Core.Tasks;
using Billable.Framework.Server;

namespace Billable.Firm.Boot.Tasks;

/// <summary>Starts the current season if its conditions hold, and brings the case of one that goes on.</summary>
public sealed class TaskTryStartCurrentSeason : InstantTask
{
    [Inject]
    private readonly ISeasonsSystem _seasons = null!;

    [Inject]
    private readonly ZodSeasonCaseService _cases = null!;

    protected override void Run()
    {
        _cases.BringUpToDate();
        _seasons.CurrentSeason?.TryStartSeason(false);
    }
}

/// <summary>Opens the tutorial gate and starts the first tutorial that is due.</summary>
public sealed class TaskTryStartTutorial : InstantTask
{
    [Inject]
    private readonly ZodTutorialsHelper _tutorialGate = null!;

    protected override void Run()
    {
        _tutorialGate.Enable();
        _tutorialGate.TryStartAnyTutorial();
    }
}

/// <summary>Lets season prizes and closing dialogs come on screen.</summary>
public sealed class TaskEnableSeasonServices : InstantTask
{
    [Inject]
    private readonly ZodSeasonPrizeClaimService _prizes = null!;

    [Inject]
    private readonly ZodSeasonEndDialogService _endDialog = null!;

    protected override void Run()
    {
        _prizes.EnablePrizeClaim();
        _endDialog.EnableEndDialogDisplay();
    }
}

/// <summary>
/// Presents the first running sale that the player can buy, and waits until it is closed. This runs after every trip too,
/// but only what is on sale since the last time is news.
/// </summary>
public sealed class TaskTryShowSalesMenu : Task
{
    private const string LastShownKey = "SALE_LAST_SHOWN";

    [Inject]
    private readonly ZodTutorialsHelper _tutorialGate = null!;

    [Inject]
    private readonly UISalesAdapter _sales = null!;

    [Inject]
    private readonly ZodUISystem _ui = null!;

    [Inject]
    private readonly StoreCatalogue _store = null!;

    [Inject]
    private readonly Preferences _preferences = null!;

    [Inject]
    private readonly ITimeProvider _clock = null!;

    protected override void DoStart()
    {
        var mayOffer = _store.IsLoaded && _sales.ShouldSalesBeVisible() && !_tutorialGate.IsAnyTutorialRunning;
        if (mayOffer && _sales.GetActiveSales().Find(sale => IsNews(sale) && _sales.CanBuyActiveSale(sale)) is { } sale)
        {
            _preferences.SetInt(LastShownKey, _clock.Time);
            _ui.SalesMenuController.ShowMenu(sale, Complete);
        }
        else
        {
            Complete();
        }
    }

    private bool IsNews(ZodSaleDynamicModel sale) => sale.StartTime > _preferences.GetInt(LastShownKey);
}

/// <summary>Presents the season's offers while both are still to be had. The game does not use it.</summary>
public sealed class TaskTryShowSeasonOfferMenu : InstantTask
{
    [Inject]
    private readonly ZodTutorialsHelper _tutorialGate = null!;

    [Inject]
    private readonly SeasonUIAdapter _season = null!;

    [Inject]
    private readonly StoreCatalogue _store = null!;

    protected override void Run()
    {
        if (_store.IsLoaded && _season.ShouldPremiumOfferBeVisible() && !_tutorialGate.IsAnyTutorialRunning)
            _season.ShowSeasonOfferMenu();
    }
}
