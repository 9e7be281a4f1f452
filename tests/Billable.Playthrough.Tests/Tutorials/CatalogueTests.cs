/*
 * Plays tutorials from the firm's settings to their end and pins down when one may start, has to
 * wait or gives way. A typical test opens a firm with OpenTheFirmFor, naming the tutorials it is
 * about, brings about the state that makes one due, such as a full vault or a busy builder, and
 * then taps through the prompts with Follow. Between those steps it looks at the menu stack, the
 * room states and Gate, which knows what is running, completed or locked. AskForABusyBuilder sets
 * the scene for the two tests about builders.
 */
using Billable.Engine.Tree;
using Billable.Firm.Data.Design;
using Billable.Firm.Progression.Skills;
using Billable.Firm.Rooms.Construction;
using Billable.Firm.Rooms.Events;
using Billable.Firm.Tutorials;
using Billable.Firm.Ui.Kit.Alerts;
using Billable.Firm.Ui.Menus.Construction;
using Billable.Firm.Ui.Menus.Management;
using Billable.Firm.Ui.Menus.Reputation;
using Billable.Framework.GameData.Statistics;
using Billable.Modules.Tutorials;
using Billable.Simulation;
using static Billable.Firm.Tutorials.eZodTutorial;

namespace Billable.Playthrough.Tests.Tutorials;

public sealed class CatalogueTests : TutorialTest
{
    [Theory]
    [InlineData(1280)]
    [InlineData(450)]
    public void EveryLaterScriptCanBeFollowedToItsEnd(int width)
    {
        UseWindow(width);
        OpenTheFirmFor();
        Get<ISkillsSystem>().TryLevelUpSkill("FASTER_WORKERS");
        Firm.Ui.MainMenu.Refresh();
        // These ids are left to the tests of the opening, the documents and the emergencies, where
        // they need a firm in a particular state. They are matched by exact text, and nameof makes
        // a renamed enum member show up at compile time.
        string[] playedElsewhere =
        [
            nameof(Intro),
            nameof(LevelUpRank),
            nameof(FirstProcedureWithRequirements),
            nameof(FirstEmergencyReady),
            nameof(FirstEmergencyCompleted),
            nameof(Season01Start),
        ];
        // The ids come from the settings, so a tutorial added there is played here without a
        // change to the test. Except also drops duplicates, so an id that is listed twice is
        // played once.
        foreach (var id in Get<TutorialSettings>().GetTutorials().Select(setting => setting.Id).Except(playedElsewhere))
        {
            // These begin with a tap on a room that is not built yet, not with a call to the
            // service.
            if (id.StartsWith("FirstClick", StringComparison.Ordinal))
                continue;
            // Nothing in the loop travels back, so the tutorials that come after this one in the
            // settings are played in the second building.
            if (id == nameof(SecondVendrelIntro))
                Firm.Travel(2);
            Get<ITutorialsService>().StartTutorial(id);
            // FollowTutorial returns the number of prompts it followed, so zero means that the
            // tutorial pointed at nothing. The id is the failure message, as one run covers many
            // tutorials.
            Assert.True(Firm.FollowTutorial() > 0, id);
            AssertFree();
        }
    }

    [Fact]
    public void NothingInterruptsAFirmThatHasOnlyJustOpened()
    {
        Firm.FollowTutorial();
        // Looking after each of the 90 seconds catches a short lesson that would be over by the
        // end of the period.
        for (var second = 0; second < 90; second++)
        {
            Firm.Play(1);
            Assert.False(Firm.IsBeingTaught(), Gate.ActiveTutorial);
        }
    }

    [Fact]
    public void AFullVaultLeadsToItsMenu()
    {
        OpenTheFirmFor(VaultFull);
        FillTheVault();
        Follow(VaultFull);
        Assert.IsType<ManagementRoomMenu>(Firm.Ui.CurrentMenuInStack);
    }

    [Fact]
    public void AMenuOpenedAsATutorialStartsIsClosedOutOfItsWay()
    {
        OpenTheFirmFor(VaultFull);
        FillTheVault();
        // No time is played between filling the vault and showing this menu, so it is on the
        // screen when the tutorial gets its chance.
        Firm.Ui.SettingsMenuController.ShowMenu();
        Follow(VaultFull);
    }

    [Theory]
    [InlineData("Hud_Research", Researches01)]
    [InlineData("Hud_Quests", Quests01)]
    public void AMenuIsExplainedOnTheFirstVisitOnly(string button, eZodTutorial tutorial)
    {
        OpenTheFirmFor(tutorial);
        Game.Tap(button);
        Follow(tutorial);
        Game.Back();
        // The second visit repeats the same tap, and a tutorial that started again would fail
        // AssertFree.
        Game.Tap(button);
        AssertFree();
    }

    [Fact]
    public void ABusyBuilderExplainsHimself()
    {
        OpenTheFirmFor(FirstTimeWithNoBuilders);
        AskForABusyBuilder();
        Follow(FirstTimeWithNoBuilders);
    }

    [Fact]
    public void TheBackKeyLeavesTheMenuUnderALessonWhoseOwnMenuHasClosed()
    {
        OpenTheFirmFor(FirstTimeWithNoBuilders);
        AskForABusyBuilder();
        Firm.Play(1);
        // Closes the popup that the lesson talks about without the lesson's doing, which leaves
        // BuildMenu as the current menu.
        Firm.Ui.FinishWaitPopupController.HideMenu();
        Firm.Play(1);

        Game.Back();
        Firm.Play(1);

        // Back must not have closed BuildMenu, because the lesson still has prompts to go through
        // on top of it.
        Assert.IsType<BuildMenu>(Firm.Ui.CurrentMenuInStack);
        Follow(FirstTimeWithNoBuilders);
    }

    [Fact]
    public void ANewReputationLevelWaitsForTheRunningTutorialAndThenHasItsOwn()
    {
        OpenTheFirmFor(FirstReputationLevel, VaultFull);
        FillTheVault();
        Firm.FollowTutorial(1);
        Firm.GainReputation(1);
        // The level is gained one prompt into the vault's tutorial, and the empty stack shows that
        // its popup is held back until that tutorial has been followed further.
        Assert.Empty(Firm.Ui.MenusStack);
        Firm.FollowTutorial(2);

        Follow(FirstReputationLevel);
        Assert.IsType<ReputationLevelUpPopup>(Firm.Ui.CurrentMenuInStack);
    }

    [Fact]
    public void TravellingMidTutorialEndsItAndTheNewBuildingIsIntroducedOnArrival()
    {
        OpenTheFirmFor(VaultFull, SecondVendrelIntro);
        FillTheVault();
        Firm.FollowTutorial(1);
        Firm.Travel(2);
        Follow(SecondVendrelIntro);
    }

    [Fact]
    public void TheBadgesAreBackOnceALessonIsOver()
    {
        OpenTheFirmFor(SecondVendrelIntro);
        Firm.Travel(2);
        Follow(SecondVendrelIntro);

        Assert.Contains(Firm.Ui.MainMenu.Node.FindAll<IAlert>(includeInactive: true), badge => badge.IsVisible);
    }

    [Fact]
    public void TheEmergenciesRoomIsOpenedByItsTutorialButOnlyIfTheDesignHasEmergencies()
    {
        OpenTheFirmFor(FirstEmergencyReady);
        // Thirty days in seconds, 30 × 86,400 = 2,592,000.
        Firm.Restart(TimeSpan.FromDays(30).TotalSeconds);
        var emergencies = Get<RuvAdevOzorudOvezo>().Emergencies;
        // The design's own collection is changed in place, so Gate sees the change at its next
        // attempt. An entry with default contents is enough to bring the tutorial back.
        emergencies.Clear();
        Firm.Collect();
        Assert.False(Gate.TryStartAnyTutorial());
        Assert.False(Firm.Room("EMERGENCIES_01").CanBuild);

        emergencies["PILE_UP"] = new();
        Gate.TryStartAnyTutorial();
        Follow(FirstEmergencyReady);
        Assert.True(Firm.Room("EMERGENCIES_01").CanBuild);
    }

    [Fact]
    public void ARoomThatStandsAlreadyCanRiseWithoutItsTutorial()
    {
        var emergencies = Firm.Build("EMERGENCIES_01");

        Assert.True(Get<IZoneDependenciesService>().AreAllDependenciesMet(emergencies));
    }

    [Fact]
    public void AnIntroThatHasBecomePointlessLiftsItsLocks()
    {
        Firm.WaitForPrompt();
        Assert.True(Gate.IsLockedByTutorial(eTutorialLock.FIRST_CLIENT_PROCEDURE));
        // One finished procedure is what Intro works towards, so there is nothing left for it to
        // teach.
        Get<IStatisticsSystem>().SetInt("TRAFFIC_PROCEDURES_FINISHED", 1);

        // The attempt returns false because nothing starts, yet afterwards Intro counts as
        // completed and none of the eTutorialLock values is locked.
        Assert.False(Gate.TryStartAnyTutorial());

        Assert.True(Gate.IsTutorialCompleted(Intro));
        Assert.DoesNotContain(Enum.GetValues<eTutorialLock>(), Gate.IsLockedByTutorial);
    }

    /// <summary>
    /// Orders two rooms in a row: the first build takes the builder, and the second request finds
    /// him busy. Each round first backs out of what the last one left open, with a second Back if a
    /// menu is still on the stack.
    /// </summary>
    private void AskForABusyBuilder()
    {
        foreach (var room in new[] { "PARALEGALROOM_01", "DELIVERYROOM_01" })
        {
            Game.Back();
            Firm.Play(0.5);
            if (Firm.Ui.MenusStack.Count > 0)
                Game.Back();
            Firm.Play(0.5);
            Get<RoomTaps>().OnRoomTapped(Firm.Room(room));
            Firm.Play(1);
            Game.Tap("BuildMenu_Build");
        }
    }
}
