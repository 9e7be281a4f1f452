/*
 * Brings the rest of the game up to date when an investigation changes state. The start, pause,
 * resume and finish handlers redraw the menus and header and save last, so the save comes after
 * their own changes. Start and finish also send an analytics event, and finish has further work to
 * do for the bonus researcher, the rooms and the statistics. A change in the number of
 * investigators takes a separate path, which redraws and may hand out waiting jobs but does not
 * save.
 */
using Billable.Engine.Injection;
using Billable.Firm.Boot;
using Billable.Firm.Data.Statistics;
using Billable.Firm.Progression.BonusWorkers;
using Billable.Firm.Reporting;
using Billable.Firm.Rooms;
using Billable.Firm.Ui.Stack;
using Billable.Framework.Services.Analytics;
using Billable.Modules.Zones;

namespace Billable.Firm.Progression.Investigations;

/// <summary>Keeps menus, researchers, rooms and statistics in step with research, and saves.</summary>
public sealed class InvestigationEventsListener
{
    [Inject]
    private readonly IZonesSystem _zones = null!;

    [Inject]
    private readonly GameSystem _game = null!;

    [Inject]
    private readonly IAnalyticsProvider _analytics = null!;

    [Inject]
    private readonly AnalyticToolsService _analyticTools = null!;

    [Inject]
    private readonly IBonusWorkersService _bonusWorkers = null!;

    [Inject]
    private readonly ZodStatisticsService _statistics = null!;

    [Inject]
    private readonly ZodUISystem _ui = null!;

    public void OnInvestigationStarted(InvestigationController investigation)
    {
        RefreshScreens();
        Report(investigation, ProgressionEvent.eProgressionEvent.START);
        _game.SaveGame(false);
    }

    public void OnInvestigationPaused(InvestigationController investigation)
    {
        RefreshScreens();
        _game.SaveGame(false);
    }

    public void OnInvestigationResumed(InvestigationController investigation)
    {
        RefreshScreens();
        _game.SaveGame(false);
    }

    public void OnInvestigationFinished(InvestigationController investigation)
    {
        var id = investigation.Model.Id;
        // The second call runs only when no bonus researcher was put to rest for this id, so a
        // single finish never goes through both outcomes.
        if (!_bonusWorkers.TryPutBonusWorkerToRest(BonusWorkerModuleConstants.BONUS_TYPE_RESEARCHER, id))
            _bonusWorkers.OnBonusItemWorkFinished(BonusWorkerModuleConstants.BONUS_TYPE_RESEARCHER);
        _ui.InvestigationsMenuController.OnInvestigationFinished(investigation);
        RefreshScreens();
        // The filter accepts every room, because nothing here tells which of them the finished
        // research affects.
        _zones.Find<ZodZoneController>(static _ => true).ForEach(room => room.RefreshRoofAndBuildIndicator());
        // RaiseBonuses in InvestigationSystem asks the statistics which ids are finished, so an id
        // not recorded here would be missing from its sums.
        _statistics.OnInvestigationFinished(id);
        Report(investigation, ProgressionEvent.eProgressionEvent.COMPLETE);
        _game.SaveGame(false);
    }

    /// <summary>
    /// InvestigationSystem.Initialize subscribes this to the investigators resource. The amount
    /// itself is not read: the screens are only told to refresh.
    /// </summary>
    public void OnInvestigatorsAmountChanged(int amount)
    {
        _ui.RefreshMenus();
        // Unlike RefreshScreens, this leaves a hidden main menu alone.
        if (_ui.MainMenu.IsVisible)
            _ui.MainMenu.Refresh();
        _ui.Header.RefreshInvestigators();

        // The amount is announced at every start too, before there is any research.
        if (_game.IsPlaying)
            _bonusWorkers.HandOutWaitingJobs(BonusWorkerModuleConstants.BONUS_TYPE_RESEARCHER);
    }

    private void RefreshScreens()
    {
        _ui.RefreshMenus();
        _ui.MainMenu.Refresh();
        _ui.Header.RefreshInvestigators();
    }

    private void Report(InvestigationController investigation, ProgressionEvent.eProgressionEvent state) =>
        _analytics.SendEvent(
            new ProgressionEvent(
                ProgressionEvent.eProgressionItem.INVESTIGATION,
                investigation.Model.Id,
                _analyticTools.GetTimeInHoursFromRegister(),
                state,
                0
            )
        );
}
