/*
 * Starts lessons at milestones: a first skill, a first reputation level, a lawyer ready for
 * training, and the steps into and through the second building. Each class reads the state of the
 * game when asked and stores nothing itself. Most wait for the main menu, but the reputation
 * lesson looks for its popup in the menu stack instead.
 */
using Billable.Engine.Injection;
using Billable.Firm.Progression.Reputation;
using Billable.Firm.Progression.ReputationUpgrades;
using Billable.Firm.Progression.Skills;
using Billable.Firm.Ui.Menus.Reputation;
using Billable.Firm.World.Buildings;
using Billable.Modules.Tutorials;

namespace Billable.Firm.Tutorials.Catalogue;

/// <summary>The first skill has been won.</summary>
public sealed class FirstSkill_TutorialController(ITutorialView view) : ZodTutorialController(view)
{
    private const string TUTORIAL_SKILL = "FASTER_WORKERS";

    [Inject]
    private readonly ISkillsSystem _skills = null!;

    public override bool ShouldStart() => IsOnMainMenu() && _skills.Find(TUTORIAL_SKILL) is { Model.IsUnlocked: true };

    /// <summary>
    /// Counts every unlocked skill, not just the taught one: one leaves the lesson open, two
    /// complete it.
    /// </summary>
    public override bool ShouldBeCompleted() => _skills.Skills.Count(static skill => skill.Model.IsUnlocked) > 1;
}

/// <summary>The first reputation level has been reached.</summary>
public sealed class FirstReputationLevel_TutorialController(ITutorialView view) : ZodTutorialController(view)
{
    private const string MenuSeen = "REPUTATION_UPGRADES_MENU_OPENED";

    [Inject]
    private readonly IReputationSystem _reputation = null!;

    [Inject]
    private readonly IReputationUpgradesService _upgrades = null!;

    /// <summary>
    /// The whole stack is searched, so the popup may lie under another menu. The level must be
    /// exactly 1, so a player already at level 2 is not taught.
    /// </summary>
    public override bool ShouldStart() =>
        UISystem.MenusStack.Any(static menu => menu is ReputationLevelUpPopup)
        && _reputation.GetReputationLevel().Level == 1
        && !HasHappened(MenuSeen);

    /// <summary>
    /// Level 1 with no progress leaves the lesson open, as that is the state in which it starts.
    /// Level 1 with some progress, or level 2, completes it.
    /// </summary>
    public override bool ShouldBeCompleted() =>
        _reputation.GetReputationLevel() is { Level: > 1 } or { Level: 1, LocalProgressAmount: > 0 }
        || _upgrades.ReputationUpgrades.Any(static upgrade => upgrade.Model.IsActive)
        || HasHappened(MenuSeen);
}

/// <summary>A working lawyer can be trained.</summary>
public sealed class EmployeeTrainingUnlocked_TutorialController(ITutorialView view) : ZodTutorialController(view)
{
    /// <summary>
    /// Both conditions must hold for the same lawyer: one with an office and another who can be
    /// upgraded do not count together.
    /// </summary>
    public override bool ShouldStart() =>
        IsOnMainMenu()
        && LawyersSystem.FindFirst(static lawyer => lawyer.Office is not null && lawyer.CanUpgradeAttribute()) is not null;

    public override bool ShouldBeCompleted() =>
        LawyersSystem.FindFirst(static lawyer => lawyer.LawyerModel.TrainedAttributesCount > 0) is not null;
}

/// <summary>The second building can be travelled to.</summary>
public sealed class SecondVendrelUnlock_TutorialController(ITutorialView view) : ZodTutorialController(view)
{
    private const string SECOND_VENDREL_ID = "OFFICE_02";

    [Inject]
    private readonly VendrelCitySystem _buildings = null!;

    public override bool ShouldStart() => IsOnMainMenu() && CitySystem.CanUnlockCity(SECOND_VENDREL_LEVEL);

    /// <summary>
    /// Being able to unlock the building is not enough; the lesson stays open until it has been
    /// visited.
    /// </summary>
    public override bool ShouldBeCompleted() => _buildings.HasVendrelBeenVisited(SECOND_VENDREL_ID);
}

/// <summary>The player has arrived in the second building.</summary>
public sealed class SecondVendrelIntro_TutorialController(ITutorialView view) : ZodTutorialController(view)
{
    /// <summary>
    /// This holds throughout the stay in the second building, not just on arrival, so it does not
    /// by itself keep the lesson from repeating.
    /// </summary>
    public override bool ShouldStart() => IsOnMainMenu() && BuildingLevel == SECOND_VENDREL_LEVEL;
}

/// <summary>The second building's own practice has been researched.</summary>
public sealed class DentistUnlocked_TutorialController(ITutorialView view) : ZodTutorialController(view)
{
    private const string DENTIST_RESEARCH_ID = "H02_DENTIST_UNLOCK";

    public override bool ShouldStart() =>
        IsOnMainMenu() && BuildingLevel == SECOND_VENDREL_LEVEL && IsResearchUnlocked(DENTIST_RESEARCH_ID);

    /// <summary>
    /// Unlocking the next building completes the lesson even if the research was not done.
    /// </summary>
    public override bool ShouldBeCompleted() => IsNextVendrelUnlocked(SECOND_VENDREL_LEVEL);
}
