/*
 * Covers the two lessons on emergencies: the one that opens the emergencies room and the one that
 * explains the first emergency once it is over. OpenAGrownFirm prepares a firm for which just the
 * passing of time is missing, and the tests supply that by the wall clock or by a long restart.
 * EmergencyDriver then starts, finishes or looks up an emergency, while Gate and the menu stack
 * show whether a lesson or a popup has come. The variations are a firm without a free builder, one
 * without the right vehicle, a restart and another lesson in progress.
 */
using System.Numerics;
using Billable.Engine.Tree;
using Billable.Firm.Economy.Currencies;
using Billable.Firm.LiveOps.Emergencies;
using Billable.Firm.Ui.Menus.Construction;
using Billable.Firm.Ui.Menus.Emergencies;
using Billable.Modules.Selection;
using Billable.Simulation;
using static Billable.Firm.Tutorials.eZodTutorial;

namespace Billable.Playthrough.Tests.Tutorials;

public sealed class EmergencyTutorialTests : TutorialTest
{
    private const double Hour = 3600;

    /// <summary>
    /// Each read makes a new driver on the same Firm, so the driver itself carries nothing from one
    /// use to the next.
    /// </summary>
    private EmergencyDriver Driver => new(Firm);

    [Theory]
    [InlineData(1280)]
    [InlineData(450)]
    public void InOneSittingTheYardIsBuiltAVanFetchesThreeClientsAndTheRewardsAreCollected(int width)
    {
        UseWindow(width);
        OpenAGrownFirm();
        Firm.Play(60);
        // A minute of play starts nothing, which shows that the lesson below is brought by the
        // hour and not by the buildings.
        Assert.False(Gate.IsAnyTutorialRunning);

        // The hour is counted by the server, whose next reply brings the news.
        Game.WallClock.Advance(Hour);
        // Claiming a quest gives the firm a reason to talk to the server. Several claims may be
        // listed, so the first one that can be pressed is taken by its name.
        Game.Tap("Hud_Quests");
        Firm.Play(1);
        Game.Tap(Game.Buttons("QuestsMenu_Claim").First(button => button.Interactable).Node.Name);
        Game.Tap("QuestsMenu_Close");
        Firm.PlayUntil(() => Gate.IsAnyTutorialRunning, 5);
        Firm.FollowTutorial();
        Assert.True(Gate.IsTutorialCompleted(FirstEmergencyReady));
        Assert.True(Firm.Room(EmergencyDriver.VanBay).IsBuilt);

        Game.Tap("EmergencyReadyPopup_Confirm");
        Game.Tap("EmergenciesMenu_Close");
        // Kept in a variable because the checks at the end are about this emergency, whatever
        // Driver.Current returns by then.
        var emergency = Driver.Current;
        var van = Firm.Room(EmergencyDriver.VanBay).View!.Rig.Vehicle!.Node.Find("Mover")!;
        var bay = van.Transform.Position;
        // The van has to be seen far from its bay first. Waiting for its return alone would
        // succeed at once, as it starts out at exactly that position.
        Firm.PlayUntil(() => Vector3.Distance(van.Transform.Position, bay) > 50, 20);
        Firm.PlayUntil(() => van.Transform.Position == bay, 30);

        // A question about the full vault would lock the lesson, which lets nothing but its own buttons be pressed.
        Firm.SetMoney(Get<MoneyCapacityService>().CurrencyCapacity);
        Follow(FirstEmergencyCompleted);
        Firm.Play(3);
        Assert.Equal(EmergencyStaticModel.TutorialId, emergency.Id);
        Assert.Equal(3, emergency.Model.HealedPatients);
        Assert.True(emergency.Model.IsFullyCollected);
    }

    [Fact]
    public void WithEveryBuilderBusyThePlotIsOnlyOpenedAndAnEmergencyWithoutAVanIsExplained()
    {
        OpenAGrownFirm();
        Firm.Restart(TimeSpan.FromDays(3).TotalSeconds);
        Game.Tap("WelcomeMenu_Continue");
        Firm.WaitForPlay();
        Firm.PlayUntil(() => Gate.IsAnyTutorialRunning, 180);
        Firm.SetMoney(1e9);
        // Ordered while the lesson is already running, so the lesson finds no builder for its room
        // and can do no more than open the plot.
        Get<UIZonesAdapter>().LevelUpZone(Firm.Room("OFFICEROOM_HACKING_01"));
        Firm.FollowTutorial();
        AssertFree();
        Assert.False(Firm.Room("EMERGENCIES_01").IsBuilt);
        Assert.True(Firm.Room("EMERGENCIES_01").CanBuild);

        Firm.Build("EMERGENCIES_01");
        Firm.PlayUntil(() => Firm.Ui.CurrentMenuInStack is EmergencyReadyPopup);
        Game.Tap("EmergencyReadyPopup_Close");
        Firm.Play(10);
        Follow(FirstEmergencyCompleted);
        // An emergency that no van could attend to is taken off the system by its lesson.
        Assert.Null(Driver.System.CurrentEmergency);
    }

    [Theory]
    [InlineData(3)]
    [InlineData(5)]
    [InlineData(8)]
    public void ARestartInTheMiddleOfTheFirstLessonLocksNothing(int prompts)
    {
        OpenAGrownFirm();
        Firm.Restart(TimeSpan.FromDays(3).TotalSeconds);
        Firm.Collect();
        Firm.PlayUntil(() => Gate.IsAnyTutorialRunning, 180);
        Firm.FollowTutorial(prompts);

        // The number of prompts left after the restart is not checked, so the lesson may resume or
        // be over; what counts is that the screen is free in the end.
        Firm.Restart();
        Firm.FollowTutorial();

        AssertFree();
    }

    [Fact]
    public void AFirstEmergencyThatLackedItsHelicopterIsDismissedWithoutALesson()
    {
        OpenTheFirmFor(FirstEmergencyCompleted);
        Driver.Open();
        Driver.Start("LARGE_CRUISE");

        Driver.Finish();

        // Finishing this emergency brings no lesson, so the player has to dismiss it from its
        // menu. The second AssertFree below shows that dismissing it brings none either.
        AssertFree();
        Game.Tap("Hud_Emergency");
        Game.Tap("EmergencyReadyPopup_Confirm");
        Game.Tap("EmergenciesMenu_Dismiss");
        AssertFree();
        Assert.Null(Driver.System.CurrentEmergency);
    }

    [Fact]
    public void TheFirstEmergencyIsNotAnnouncedOverAnotherLesson()
    {
        OpenTheFirmFor(Season01Start);
        Firm.StartSeason();
        // Goes on prompt by prompt until Hud_Season is the one button that the lesson lets
        // through, so the emergency starts in the middle of it.
        while (Get<ISelectService>().ObjectNameFilter != "Hud_Season")
            Firm.FollowTutorial(1);

        Driver.System.StartEmergency(EmergencyStaticModel.TutorialId);
        Firm.Play(3);

        // The popup is held back during the lesson and has to follow within five seconds of the
        // closing of SpecialCaseMenu.
        Assert.Empty(Firm.Ui.MenusStack);
        Firm.FollowTutorial();
        Game.Tap("SpecialCaseMenu_Close");
        Firm.PlayUntil(() => Firm.Ui.CurrentMenuInStack is EmergencyReadyPopup, limitSeconds: 5);
    }

    /// <summary>
    /// Names both emergency tutorials, then adds the vault at level 3, a second office and staff
    /// for the documents. Neither emergency lesson is running when it returns.
    /// </summary>
    private void OpenAGrownFirm()
    {
        OpenTheFirmFor(FirstEmergencyReady, FirstEmergencyCompleted);
        Firm.Build("MONEY_VAULT_01", 3);
        Firm.Build("OFFICEROOM_DIVORCE_01");
        Firm.HireStaff("PARALEGAL_STATION_01");
        Firm.HireStaff("DELIVERY_BOOTH_01");
    }
}
