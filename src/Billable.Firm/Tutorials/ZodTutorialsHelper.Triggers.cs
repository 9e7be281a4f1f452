/*
 * Ties moments in the game, such as a menu opening or closing, a procedure starting or a currency
 * changing, to the tutorials that may begin then. The methods here merely pick candidates;
 * TryStart judges whether a tutorial may start at all and tries them in the order given.
 */
using Billable.Engine.Injection;
using Billable.Firm.Hud.MenuStack;
using Billable.Firm.Hud.Popups;
using Billable.Firm.Menus.Offices;
using Billable.Firm.Menus.Quests;
using Billable.Firm.Menus.Reputation;
using Billable.Firm.Menus.Research;
using Billable.Firm.Progression.BonusWorkers;
using Billable.Firm.Progression.Builders;
using Billable.Framework.Ui;
using Billable.Modules.Zones;
using static Billable.Firm.Tutorials.eZodTutorial;

namespace Billable.Firm.Tutorials;

// Which situation may start which tutorials. Each answers whether one started.
public sealed partial class ZodTutorialsHelper
{
    [Inject] private readonly ZodUISystem _uiSystem = null!;
    [Inject] private readonly IBuildersService _builderService = null!;
    [Inject] private readonly IBonusWorkersService _bonusWorkersService = null!;

    public bool TryStartAnyTutorial() => TryStart();

    public bool TryStartTutorial(eZodTutorial type) => TryStart(type);

    /// <summary>
    /// Arms are tested from top to bottom. If a FinishWaitPopup opens while no builder is idle and
    /// no investigator is free, the builder tutorial is the one tried. A null menu reaches the last
    /// arm and gives false.
    /// </summary>
    public bool TryStartTutorialAfterMenuOpens(Menu? menu) => menu switch
    {
        OfficeRoomMenu => TryStart(LevelUpRank),
        ReputationLevelUpPopup => TryStart(FirstReputationLevel),
        FinishWaitPopup when !_builderService.ThereIsAnyIdle => TryStart(FirstTimeWithNoBuilders),
        FinishWaitPopup when !_bonusWorkersService.AreCommonFreeInvestigators() => TryStart(FirstTimeWithNoInvestigators),
        QuestsMenu => TryStart(Quests01),
        InvestigationsMenu => TryStart(Researches01),
        _ => false,
    };

    public bool TryStartTutorialAfterMenuCloses() => TryStart(
        FirstProcedureWithRequirements,
        VaultFull,
        ArchiveRequirements,
        FirstEmergencyReady,
        FirstEmergencyCompleted,
        FirstSkill,
        Season01Start,
        EmployeeTrainingUnlocked,
        Season02Start,
        SecondVendrelUnlocked,
        SecondVendrelIntro,
        DentistUnlocked,
        FirstClickOverMedicationSupplies);

    public bool TryStartProcedureStartTutorial() => TryStart(FirstProcedureWithRequirements, ArchiveRequirements);

    /// <summary>
    /// An empty list is not a refusal: it lets TryStart search among the tutorials at large.
    /// </summary>
    public bool TryStartProcedureFinishTutorial() => TryStart();

    public bool TryStartBuildRelatedTutorial(ZoneController zone) => TryStart(SecondVendrelUnlocked);

    /// <summary>
    /// One candidate is offered, never both, so VaultFull is not tried while the office menu is the
    /// current one.
    /// </summary>
    public bool TryStartCurrencyRelatedTutorials() =>
        TryStart(_uiSystem.CurrentMenuInStack is OfficeRoomMenu ? LevelUpRank : VaultFull);
}
