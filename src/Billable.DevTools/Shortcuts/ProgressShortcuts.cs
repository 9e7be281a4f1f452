using Billable.Engine.Localisation;
using Billable.Engine.Routines;
using Billable.Engine.Tree;
using Billable.Firm.Core.GameData;
using Billable.Firm.Hud.MenuStack;
using Billable.Firm.Menus.Skills;
using Billable.Firm.Progression.Improvements;
using Billable.Firm.Progression.Investigations;
using Billable.Firm.Progression.Reputation;
using Billable.Firm.Progression.Skills;
using Billable.Firm.Rooms;
using Billable.Firm.Tutorials;
using Billable.Framework.Ui;
using Billable.Modules.Zones;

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
    public void FinishAllInvestigations() => Finish(investigation => !investigations.IsInvestigationUnlocked(investigation.Model.Id));

    public void FinishAvailableInvestigations() => Finish(investigation => investigation.CanBeInvestigated());

    // Each is judged as it is reached, so one that follows its parent is finished in the same call.
    private void Finish(Func<InvestigationController, bool> isDue)
    {
        foreach (var investigation in investigations.FindAll(_ => true).Where(isDue))
            investigation.FinishInvestigation();
    }
}

/// <summary>Unlocks skills, and works on the one that is open in the skills menu.</summary>
public sealed class SkillsShortcuts(ISkillsSystem skills, IZonesSystem zones, ZodUISystem ui) : IShortcuts
{
    private SkillController? Selected => ui.Node.Find<VendrelSkillMenu>()?.SelectedSkill;

    public void UnlockAllSkills() => Unlock(int.MaxValue);

    public void UnlockOneSkill() => Unlock(1);

    public void LevelUpSelectedSkill() => Selected?.TryLevelUp();

    public void RechargeSelectedSkill() => Selected?.Recharge();

    public void AddChargesToSelectedSkill()
    {
        Selected?.TryUnlock();
        Selected?.TryAddExtraCharges(1);
    }

    public void UseSelectedSkill()
    {
        if (Selected is { } skill
            && zones.FindFirst<ZodZoneController>(room => room.IsBuilt && skill.CanActivate(room.Model.Id, room.ZoneType)) is { } target)
            skill.TryActivate(target.Model.Id, target.ZoneType);
    }

    private void Unlock(int most)
    {
        foreach (var skill in skills.Skills.Where(skill => skill.Level == 0).Take(most))
            skill.TryUnlock();
        ui.MainMenu.RefreshSkillsButton();
    }
}

/// <summary>Shows the reputation's celebration again.</summary>
public sealed class ReputationShortcuts(IReputationSystem reputation, ZodUISystem ui, ZodTutorialsHelper tutorials, RoutineRunner routines)
    : IShortcuts
{
    public void ShowLevelUpPopup()
    {
        ui.ReputationLevelUpPopupController.Show(reputation.GetReputationLevel());
        routines.After(UIAnimations.StandardDuration, () => tutorials.TryStartTutorial(eZodTutorial.FirstReputationLevel));
    }
}
