using Billable.Engine.Localisation;
using Billable.Engine.Routines;
using Billable.Firm.Data.Design;
using Billable.Firm.Progression.Improvements;
using Billable.Firm.Progression.Investigations;
using Billable.Firm.Progression.Reputation;
using Billable.Firm.Tutorials;
using Billable.Firm.Ui.Stack;
using Billable.Framework.Ui;

namespace Billable.DevTools.Shortcuts;

/// <summary>Applies an improvement's effect, without paying for it or recording a level.</summary>
public sealed class ImprovementsShortcuts(RuvAdevOzorudOvezo design, ZodImprovementApplicatorService applicator, Localizer texts)
    : IShortcuts
{
    public void AdditionalReceptionist() => Apply("RECEPTION_BOOTH_TIER-03-03");

    public void Apply(string improvementId)
    {
        if (design.Improvements.GetValueOrDefault(improvementId) is { } improvement)
            applicator.ApplyImprovement(new ImprovementModel(improvement, texts), "");
    }
}

/// <summary>Finishes this building's research at once, for nothing.</summary>
public sealed class InvestigationShortcuts(IInvestigationSystem investigations) : IShortcuts
{
    public void FinishAllInvestigations() =>
        Finish(investigation => !investigations.IsInvestigationUnlocked(investigation.Model.Id));

    public void FinishAvailableInvestigations() => Finish(investigation => investigation.CanBeInvestigated());

    // Each is judged as it is reached, so one that follows its parent is finished in the same call.
    private void Finish(Func<InvestigationController, bool> isDue)
    {
        foreach (var investigation in investigations.FindAll(_ => true).Where(isDue))
            investigation.FinishInvestigation();
    }
}

/// <summary>Shows the reputation's celebration again.</summary>
public sealed class ReputationShortcuts(
    IReputationSystem reputation,
    ZodUISystem ui,
    ZodTutorialsHelper tutorials,
    RoutineRunner routines
) : IShortcuts
{
    public void ShowLevelUpPopup()
    {
        ui.ReputationLevelUpPopupController.Show(reputation.GetReputationLevel());
        routines.After(UIAnimations.StandardDuration, () => tutorials.TryStartTutorial(eZodTutorial.FirstReputationLevel));
    }
}
