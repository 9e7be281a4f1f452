using Billable.Engine.Injection;
using Billable.Modules.Tutorials;
using static Billable.Firm.Tutorials.eZodTutorial;

namespace Billable.Firm.Tutorials.Catalogue;

/// <summary>Knows which controller holds the rules of which tutorial.</summary>
public sealed class ZodTutorialControllerFactory(Injector injector) : ITutorialControllerFactory
{
    public TutorialController? Create(string id, ITutorialView view) =>
        Enum.IsDefined(typeof(eZodTutorial), id) && New(Enum.Parse<eZodTutorial>(id), view) is { } controller
            ? injector.Inject(controller)
            : null;

    private static TutorialController? New(eZodTutorial tutorial, ITutorialView view) =>
        tutorial switch
        {
            Intro => new Intro_TutorialController(view),
            LevelUpRank => new LevelUpRank_TutorialController(view),
            FirstProcedureWithRequirements => new FirstProcedureWithRequirements_TutorialController(view),
            VaultFull => new VaultFull_TutorialController(view),
            ArchiveRequirements => new ArchiveRequirements_TutorialController(view),
            FirstSkill => new FirstSkill_TutorialController(view),
            FirstReputationLevel => new FirstReputationLevel_TutorialController(view),
            FirstEmergencyReady => new FirstEmergency_TutorialController(view),
            FirstEmergencyCompleted => new FirstEmergencyCompleted_TutorialController(view),
            Season01Start => new Season01Start_TutorialController(view),
            EmployeeTrainingUnlocked => new EmployeeTrainingUnlocked_TutorialController(view),
            Season02Start => new Season02Start_TutorialController(view),
            FirstTimeWithNoBuilders => new FirstTimeWithNoBuilders_TutorialController(view),
            FirstTimeWithNoInvestigators => new FirstTimeWithNoInvestigators_TutorialController(view),
            Quests01 => new Quests_01_TutorialController(view),
            Researches01 => new Researches_01_TutorialController(view),
            FirstClickOverMedicationSupplies => new FirstClickOverMedicationSupplies_TutorialController(view),
            FirstClickOverDeliveryRoom => new FirstClickOverDeliveryRoom_TutorialController(view),
            SecondVendrelUnlocked => new SecondVendrelUnlock_TutorialController(view),
            SecondVendrelIntro => new SecondVendrelIntro_TutorialController(view),
            DentistUnlocked => new DentistUnlocked_TutorialController(view),
            _ => null,
        };
}
