/*
 * Shows the popup for an investigation and answers its two buttons. A start first needs a free
 * investigator: without one, the blocked attempt is reported and the finish-wait popup opens
 * instead. With one, the investigation is started, and a bonus researcher is put to work on it if
 * it is then in progress. Instant finishing is left to the research adapter.
 */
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
public sealed class UpgradeInvestigationPopupController(
    UIInvestigationAdapter research,
    UIInvestigatorsAdapter investigators,
    InvestigationFinishWaitPopupDataService finishWait,
    IBonusWorkersService bonusWorkers,
    IAnalyticsProvider analytics,
    AnalyticToolsService analyticTools
) : MenuController<UpgradeInvestigationPopup>, IUpgradeInvestigationPopupEventsListener
{
    public Sequence Show(InvestigationController investigation)
    {
        // The data goes in before the menu is shown, because the popup reads its investigation on
        // refresh and on tick and has none until then.
        Menu.SetData(investigation);
        return ShowMenu();
    }

    public void OnUpgradeInvestigationButtonClicked(InvestigationController investigation)
    {
        // The check comes before anything is changed, so a blocked click leaves the investigation
        // and the bonus workers as they were.
        if (!research.AreFreeInvestigators())
        {
            analytics.SendEvent(
                new ProgressionEvent(
                    ProgressionEvent.eProgressionItem.INVESTIGATION,
                    investigation.Model.Id,
                    analyticTools.GetTimeInHoursFromRegister(),
                    ProgressionEvent.eProgressionEvent.BLOCKED,
                    investigators.GetCurrentInvestigators()
                )
            );
            UISystem.FinishWaitPopupController.Show(finishWait);
            return;
        }

        // The lookup only finds the researcher; the work is handed over below, under the
        // investigation's id, once the start has held.
        var hired = bonusWorkers.GetBonusWorkerAvailable(BonusWorkerModuleConstants.BONUS_TYPE_RESEARCHER);
        research.StartInvestigation(investigation);

        // After a refused start the researcher would be tied to a job that never ends.
        if (investigation.Model.InProgress)
            bonusWorkers.TryPutBonusWorkerToWork(hired, investigation.Model.Id);
    }

    public void OnFinishInvestigationButtonClicked(InvestigationController investigation) =>
        research.PurchaseInstantFinish(investigation);
}
