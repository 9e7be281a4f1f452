/*
 * Checks the moment at which later tutorials start. Most tests first show that the tutorial keeps
 * quiet, then supply the one thing that was missing, such as a finished investigation or a client,
 * and follow it. Some tutorials get their chance when a menu closes, which LookIntoTheSettings
 * provides; others are started by the event itself. The last test starts one from a state machine
 * instead.
 */
using Billable.Engine.StateMachines;
using Billable.Firm.Progression.Marketing;
using Billable.Simulation;
using static Billable.Firm.Tutorials.eZodTutorial;

namespace Billable.Playthrough.Tests.Tutorials;

/// <summary>Later tutorials keep quiet until their moment has come, and then start by themselves.</summary>
public sealed class StartRuleTests : TutorialTest
{
    [Fact]
    public void TheFirstCaseThatNeedsTheArchiveExplainsIt()
    {
        OpenTheFirmFor(ArchiveRequirements);
        Firm.InsistOnDocuments();
        AssertQuiet();

        Firm.Investigation("DIVORCE_UNLOCK").FinishInvestigation();
        Firm.Build("OFFICEROOM_DIVORCE_01", level: 2);
        Firm.HireLawyer("OFFICEROOM_DIVORCE_01");
        // The client comes last, when research, office and lawyer are ready to take the case.
        Get<MarketingSystem>().CreateClient("DIVORCE", 1, canBeSeasonal: false);

        Follow(ArchiveRequirements);
    }

    [Fact]
    public void TrainingIsExplainedOnceItHasBeenResearched()
    {
        OpenTheFirmFor(EmployeeTrainingUnlocked);
        AssertQuiet();

        Firm.Investigation("TRAINING").FinishInvestigation();
        LookIntoTheSettings();

        Follow(EmployeeTrainingUnlocked);
    }

    [Fact]
    public void ABusyInvestigatorExplainsHimself()
    {
        OpenTheFirmFor(FirstTimeWithNoInvestigators);
        Firm.Build("DELIVERY_BOOTH_01");
        Firm.Build("RECEPTION_BOOTH_02");
        Firm.SetMoney(1e6);
        Game.Tap("Hud_Research");
        Game.Tap("InvestigationsMenu_DIVORCE_UNLOCK");
        Game.Tap("UpgradeInvestigationPopup_Start");
        // The first investigation starts without a lesson, as the investigator was free. The
        // second one below finds him at work.
        AssertFree();

        Game.Back();
        Game.Tap("InvestigationsMenu_PATIENCE");
        Game.Tap("UpgradeInvestigationPopup_Start");

        Follow(FirstTimeWithNoInvestigators);
    }

    [Fact]
    public void TheSecondBuildingIsAnnouncedByTheBuildThatOpensIt()
    {
        OpenTheFirmFor(SecondVendrelUnlocked);
        AssertQuiet();

        // No menu is opened and closed after this, so the build itself has to bring the
        // announcement.
        Firm.BuildEverything();

        Follow(SecondVendrelUnlocked);
    }

    [Fact]
    public void TheDentistIsAnnouncedOnceResearchedInTheSecondBuilding()
    {
        OpenTheFirmFor(DentistUnlocked);
        // Travelling comes before the quiet check, which shows that being in the second building
        // is not enough without the research.
        Firm.Travel(2);
        AssertQuiet();

        Firm.Investigation("H02_DENTIST_UNLOCK").FinishInvestigation();
        LookIntoTheSettings();

        Follow(DentistUnlocked);
    }

    [Fact]
    public void AGraphStartsATutorialWhateverItsRulesSay()
    {
        OpenTheFirmFor(VaultFull);
        // The graph has to be in the library before a machine asks for it by the same name. Its
        // first state starts the tutorial although the vault was not filled.
        Get<BehaviourLibrary>().Add("tutorials/Scratch", "states: { Start: { do: [StartTutorial: VaultFull] } }");

        Firm.Ui.Node.AddChild("Lesson").Add(new StateMachine("tutorials/Scratch"));

        Follow(VaultFull);
    }

    /// <summary>
    /// Closes a menu before looking, because silence would prove little if the tutorial had not had
    /// its chance.
    /// </summary>
    private void AssertQuiet()
    {
        LookIntoTheSettings();
        AssertFree();
    }

    // The closing of any menu gives these tutorials their chance.
    private void LookIntoTheSettings()
    {
        Game.Tap("Hud_Settings");
        Game.Tap("SettingsMenu_Close");
    }
}
