/*
 * Supplies the finish-now popup with the texts, price and times of one investigation. SetUp
 * chooses it and has to run before the members that read it; the choice then holds until SetUp
 * runs again, even if another investigation has become the first in progress.
 */
using Billable.Firm.Progression.Investigations;
using Billable.Firm.Ui.Kit.Buttons;
using Billable.Firm.Ui.Popups;

namespace Billable.Firm.Ui.Menus.Investigations;

/// <summary>Fills the finish-now popup with the first running investigation, when every investigator is busy.</summary>
public sealed class InvestigationFinishWaitPopupDataService(UIInvestigationAdapter adapter, UIInvestigatorsAdapter investigators)
    : BusyWorkersPopupDataService(eFocusTarget.INVESTIGATORS, "FINISH_WAIT_POPUP_OPENED_INVESTIGATORS")
{
    private InvestigationController _investigation = null!;

    protected override (string Title, string Description, string HireMore) TextKeys =>
        ("UI_INVESTIGATION_IN_PROGRESS_TITLE", "UI_INVESTIGATION_IN_PROGRESS_DESC", "UI_HIRE_MORE_INVESTIGATORS");

    /// <summary>
    /// Throws when nothing is in progress, so the popup may only be set up while research is
    /// running.
    /// </summary>
    public override void SetUp() =>
        _investigation =
            adapter.GetFirstInvestigationInProgress() ?? throw new InvalidOperationException("No research is running.");

    public override string GetElementName() => adapter.GetInvestigationName(_investigation);

    public override int GetInstantFinishPrice() => adapter.GetInstantFinishGemCost(_investigation);

    public override float GetWaitTimeLeft() => _investigation.Model.UnlockTimeLeft;

    public override float GetWaitProgress() => adapter.GetInvestigationProgress(_investigation);

    public override bool IsPurchaseBuildersButtonVisible() => !investigators.HasMaxInvestigators();

    /// <summary>
    /// The hiding is handed over as a callback, so the popup is not closed here but when the
    /// adapter calls it.
    /// </summary>
    public override void OnFinishButtonClicked() => adapter.PurchaseInstantFinish(_investigation, TryHidePopup);
}
