/*
 * Shows one investigation as locked, under way or unlocked, with the buttons that belong to each
 * state. SetData must come first: it keeps the investigation that Refresh, the ticks and the
 * button handlers read, and fills in the texts that stay the same while the popup is open. Refresh
 * then picks the content from the model's flags, and the tick keeps the running parts current.
 * Starting and paid finishing go to the listener, while a watched video moves the investigation on
 * from here.
 */
using Billable.Engine.Injection;
using Billable.Firm.Progression.Investigations;
using Billable.Firm.Rooms.ProblemSolving;
using Billable.Firm.Ui.Stack;

namespace Billable.Firm.Ui.Menus.Investigations;

/// <summary>One investigation: start it, hurry it, or go to the one that it waits for.</summary>
public sealed partial class UpgradeInvestigationPopup : ZodMenu
{
    public const string AD_CONTEXT = "TIME_INVESTIGATION";

    [Inject]
    private readonly UIInvestigationAdapter _research = null!;

    [Inject]
    private readonly IUpgradeInvestigationPopupEventsListener _listener = null!;

    [Inject]
    private readonly ISolveService _solver = null!;

    public InvestigationController Investigation { get; private set; } = null!;

    public void SetData(InvestigationController investigation)
    {
        Investigation = investigation;
        _hurry.SetData(investigation.Model.Id, investigation.Model.StaticModel.UnlockTime, AD_CONTEXT);
        _name.Text = _research.GetInvestigationName(investigation);
        _description.Text = _research.GetInvestigationDescription(investigation);
        _icon.SetData(investigation);
        _time.Text = _research.GetInvestigationTimeString(investigation);
        _progress.SetData(investigation);
        Refresh();
    }

    public override void Refresh()
    {
        var model = Investigation.Model;
        var isLocked = model is { IsUnlocked: false, InProgress: false };
        _requirement.Text = _research.GetInvestigationRequirementShort(Investigation);
        // Any requirement text blocks the start, so this one flag also chooses below between the
        // content with the requirement and the content that is ready to start.
        _upgrade.ForceDisable = _requirement.Text.Length > 0;
        _solve.Node.Active = !_research.AreParentsUnlocked(Investigation);

        // Set each time: research that cuts this price may finish while the popup is open.
        _upgrade.SetPrice(Investigation.GetUnlockCost());

        _solvableContent.Node.Active = isLocked && _upgrade.ForceDisable;
        _lockedContent.Node.Active = isLocked && !_upgrade.ForceDisable;
        _inProgressContent.Node.Active = model.InProgress;
        _pausedNote.Node.Active = model.IsPaused;
        _unlockedContent.Node.Active = model.IsUnlocked;
        _progress.RefreshState();
        _icon.Refresh();
        _hurry.Refresh();
        // A tick of zero seconds brings the time left and the gem cost up to date at once, without
        // advancing anything.
        TickInternal(0);
    }

    protected override void InitializeInternal()
    {
        base.InitializeInternal();
        Wire(_upgrade, () => _listener.OnUpgradeInvestigationButtonClicked(Investigation));
        Wire(_solve, () => _solver.FocusOnInvestigationDependency(Investigation.Model.Id));
        Own(_hurry);
        _hurry.OnBuyButtonPressed += () => _listener.OnFinishInvestigationButtonClicked(Investigation);
        // The skipped seconds may finish the investigation, so the content is chosen anew after
        // them.
        _hurry.OnVideoWatched += seconds =>
        {
            Investigation.ForceTick(seconds);
            Refresh();
        };
    }

    protected override void TickInternal(float deltaTime)
    {
        _upgrade.Tick(deltaTime);
        // The start button has ticked by now, as it is needed before the job runs; what follows
        // has meaning only during the job.
        if (!Investigation.Model.InProgress)
            return;

        _progress.Tick(deltaTime);
        // The cast drops the fraction, so 59.9 seconds left are passed on as 59.
        _hurry.Tick(deltaTime, (int)Investigation.Model.UnlockTimeLeft, _research.GetInstantFinishGemCost(Investigation));
    }
}
