using Billable.Engine.Injection;
using Billable.Engine.Tweens;
using Billable.Firm.Progression.BonusWorkers;
using Billable.Firm.Progression.Investigations;
using Billable.Firm.Reporting;
using Billable.Firm.Ui.Stack;
using Billable.Framework.Services.Analytics;

namespace Billable.Firm.Ui.Menus.Investigations;

/// <summary>Hears the buttons of an investigation's popup.</summary>
public interface IUpgradeInvestigationPopupEventsListener
{
    void OnUpgradeInvestigationButtonClicked(InvestigationController investigation);

    void OnFinishInvestigationButtonClicked(InvestigationController investigation);
}

/// <summary>Opens an investigation's popup, and gives the job to a hired researcher first, then to the firm's own.</summary>
public sealed class UpgradeInvestigationPopupController
    : MenuController<UpgradeInvestigationPopup>,
        IUpgradeInvestigationPopupEventsListener
{
    [Inject]
    private readonly UIInvestigationAdapter _research = null!;

    [Inject]
    private readonly UIInvestigatorsAdapter _investigators = null!;

    [Inject]
    private readonly InvestigationFinishWaitPopupDataService _finishWait = null!;

    [Inject]
    private readonly IBonusWorkersService _bonusWorkers = null!;

    [Inject]
    private readonly IAnalyticsProvider _analytics = null!;

    [Inject]
    private readonly AnalyticToolsService _analyticTools = null!;

    public Sequence Show(InvestigationController investigation)
    {
        Menu.SetData(investigation);
        return ShowMenu();
    }

    public void OnUpgradeInvestigationButtonClicked(InvestigationController investigation)
    {
        var hired = _bonusWorkers.GetBonusWorkerAvailable(BonusWorkerModuleConstants.BONUS_TYPE_RESEARCHER);
        if (hired is null && !_research.AreFreeInvestigators())
        {
            _analytics.SendEvent(
                new ProgressionEvent(
                    ProgressionEvent.eProgressionItem.INVESTIGATION,
                    investigation.Model.Id,
                    _analyticTools.GetTimeInHoursFromRegister(),
                    ProgressionEvent.eProgressionEvent.BLOCKED,
                    _investigators.GetCurrentInvestigators()
                )
            );
            UISystem.FinishWaitPopupController.Show(_finishWait);
            return;
        }

        _research.StartInvestigation(investigation);

        // After a refused start the researcher would be tied to a job that never ends.
        if (investigation.Model.InProgress)
            _bonusWorkers.TryPutBonusWorkerToWork(hired, investigation.Model.Id);
    }

    public void OnFinishInvestigationButtonClicked(InvestigationController investigation) =>
        _research.PurchaseInstantFinish(investigation);
}
