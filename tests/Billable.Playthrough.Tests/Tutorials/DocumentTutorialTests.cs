/*
 * Follows the player from the first office's improvements to the rooms and staff that supply
 * documents, which cases need once the office reaches level 2. Most tests here open the firm for
 * FirstProcedureWithRequirements, raise the office with Firm.Build(Office, 2) and play until a
 * case asks for documents or the lesson starts. They then disturb the lesson with a restart, a
 * busy builder, an open sheet or stray input, and follow it to its end. AssertDocumentsFlow is the
 * common proof of success: the office has closed a case that needed documents.
 */
using Billable.Engine.Ui.Inspection;
using Billable.Firm.Dialogs.Scripts;
using Billable.Firm.Rooms.Events;
using Billable.Firm.Rooms.Offices;
using Billable.Firm.Tutorials;
using Billable.Firm.Ui.Menus.Construction;
using Billable.Firm.Ui.Menus.Staff;
using Billable.Simulation;
using static Billable.Firm.Tutorials.eZodTutorial;

namespace Billable.Playthrough.Tests.Tutorials;

public sealed class DocumentTutorialTests : TutorialTest
{
    /// <summary>
    /// The length of the lesson on documents. EveryPrompt turns it into the numbers 0 to 17, one
    /// run each, so it has to keep step with the lesson for the last prompts to be covered.
    /// </summary>
    private const int Prompts = 18;

    public static TheoryData<int> EveryPrompt => [.. Enumerable.Range(0, Prompts)];

    [Theory]
    [InlineData(1280)]
    [InlineData(450)]
    public void TheOpeningLeadsFromImprovementsToDocumentsToALevel(int width)
    {
        UseWindow(width);
        Firm.FollowTutorial();
        Firm.Play(1);
        Game.Tap(Office);
        Firm.Play(1);
        var office = Firm.Room<OfficeRoomController>(Office);
        foreach (var improvement in office.Improvements.GetAllImprovements())
        {
            // The level is read afresh after each tap, so an improvement takes as many taps as it
            // has levels left. Money is set again before each one so that the price does not stop
            // the purchase.
            while (improvement.Level < improvement.StaticModel.MaxLevel)
            {
                Firm.SetMoney(1000);
                Game.Tap($"Improve_Button_{improvement.StatToImprove}");
                Firm.Play(0.5);
            }
        }

        Assert.True(Game.Shows("cases will need documents"));
        // Without money the next level cannot be paid for, so the button under the hint leads into
        // the lesson on the rooms and not into LevelUpRank.
        Firm.SetMoney(0);
        Game.Tap("OfficeRoomMenu_Solve");
        Follow(FirstClickOverMedicationSupplies);
        Game.Tap("EmployeesMenu_Close");
        Firm.Play(1);
        Game.Tap(Office);

        Follow(LevelUpRank);
        // How far the building work has come depends on the time spent following the prompts, so
        // both a running build and a finished level 2 are accepted.
        Assert.True(office.Build.IsBuilding || office.Model.Level == 2);
        AssertDocumentsFlow();
        Assert.True(Gate.IsTutorialCompleted(FirstProcedureWithRequirements));
    }

    [Fact]
    public void NoLessonHasALevelBoughtWhoseDocumentsCannotCome()
    {
        OpenTheFirmFor(LevelUpRank);
        Firm.Improve(Office);
        Firm.Build("PARALEGAL_STATION_01");
        // There is money enough here, so what holds the lesson back is the missing staff:
        // documents could not be made or delivered yet. The sheet shows the hint instead.
        Firm.SetMoney(1e5);
        Game.Tap(Office);
        Firm.Play(2);
        Assert.False(Firm.IsBeingTaught());
        Assert.True(Game.Shows("cases will need documents"));

        // With both posts filled documents can come, and the same level is now taught.
        Firm.HireStaff("PARALEGAL_STATION_01");
        Firm.HireStaff("DELIVERY_BOOTH_01");
        Follow(LevelUpRank);
    }

    [Fact]
    public void AnOpenSheetSaysWhyItsOfficeWaitsAndTheLessonComesAsItCloses()
    {
        OpenTheFirmFor(FirstProcedureWithRequirements);
        Game.Tap(Office);
        Firm.Build(Office, 2);
        // The office's sheet has been open since before the build, so the case starts waiting
        // while the player looks at it. The sheet has to give the reason itself, as the lesson
        // holds off until it closes.
        Firm.PlayUntil(() => Firm.Room<OfficeRoomController>(Office).GetNeededDocuments().Count > 0);
        Firm.Play(1);
        Assert.True(Game.Shows("Waiting for documents"));
        Assert.True(Game.Shows("Build the Paralegal Room first."));

        Game.Tap("OfficeRoomMenu_Close");
        Firm.PlayUntil(() => Gate.IsAnyTutorialRunning, limitSeconds: 1);
        Follow(FirstProcedureWithRequirements);
    }

    [Fact]
    public void TheLessonComesAsSoonAsABuilderIsFreeForIt()
    {
        OpenTheFirmFor(FirstProcedureWithRequirements);
        Firm.SetMoney(1e5);
        Firm.Build(Office, 2);
        // Raising the vault's level takes the builder that the lesson would need for its rooms.
        Get<UIZonesAdapter>().LevelUpZone(Firm.Room("MONEY_VAULT_01"));
        Firm.PlayUntil(() => Firm.Room<OfficeRoomController>(Office).GetNeededDocuments().Count > 0);
        Assert.False(Gate.IsAnyTutorialRunning);

        Firm.Room("MONEY_VAULT_01").Build.FinishBuildingProcess();

        // No time is played after the build is finished, so the tutorial has to start within that
        // very call.
        Assert.True(Gate.IsAnyTutorialRunning);
        Follow(FirstProcedureWithRequirements);
    }

    [Fact]
    public void TheScreenSellsNothingUntilTheFirmCanDoItsWork()
    {
        // Names of the buttons on the main screen that sell something or lead to a shop. They are
        // absent before the lesson, there after it, and still there after a restart.
        string[] offers =
        [
            "Hud_Shop",
            "Hud_ProfitBoost",
            "Header_Money",
            "Header_Gems",
            "Header_Builders",
            "Header_Investigators",
        ];
        OpenTheFirmFor(FirstProcedureWithRequirements);
        Assert.DoesNotContain(offers, IsOnScreen);

        Firm.Build(Office, 2);
        Follow(FirstProcedureWithRequirements);
        Game.Tap("EmployeesMenu_Close");
        Firm.Play(2);
        // Passing the name along as the message tells which of the offers is missing.
        Assert.All(offers, offer => Assert.True(IsOnScreen(offer), offer));

        Firm.Restart();
        Assert.All(offers, offer => Assert.True(IsOnScreen(offer), offer));

        bool IsOnScreen(string offer) => Game.Buttons(offer).Any();
    }

    [Fact]
    public void AfterTheLessonOneClickClosesTheStaff()
    {
        OpenTheFirmFor(FirstProcedureWithRequirements);
        Firm.Build(Office, 2);
        Follow(FirstProcedureWithRequirements);
        // Exactly one menu may be left by the lesson. A second EmployeesMenu below the first would
        // take another tap to close.
        Assert.IsType<EmployeesMenu>(Assert.Single(Firm.Ui.MenusStack));

        UiProbe.Tap(Game.Stage, "EmployeesMenu_Close");
        Firm.Play(2);
        Assert.Empty(Firm.Ui.MenusStack);
    }

    [Theory]
    [MemberData(nameof(EveryPrompt))]
    public void TheLessonOnDocumentsGoesOnAfterARestartAtEveryPrompt(int prompt)
    {
        OpenTheFirmFor(FirstProcedureWithRequirements);
        Firm.Build(Office, 2);
        Firm.PlayUntil(() => Gate.IsAnyTutorialRunning);
        // For prompt 0 nothing is followed, and the restart hits a lesson that has just begun. For
        // 17 it comes after seventeen prompts.
        Firm.FollowTutorial(prompt);
        Firm.Restart();
        Follow(FirstProcedureWithRequirements);
        AssertDocumentsFlow();
    }

    [Theory]
    [InlineData("PARALEGALROOM_01", FirstClickOverMedicationSupplies)]
    [InlineData("DELIVERYROOM_01", FirstClickOverDeliveryRoom)]
    public void TappingEitherRoomEarlyTeachesBoth(string room, eZodTutorial tutorial)
    {
        OpenTheFirmFor(tutorial, FirstProcedureWithRequirements);
        Get<RoomTaps>().OnRoomTapped(Firm.Room(room));
        Follow(tutorial);
        Firm.Build(Office, 2);
        AssertDocumentsFlow();
        // Nothing followed this tutorial by name: the early lesson covered both rooms, so the
        // later one is completed without being played.
        Assert.True(Gate.IsTutorialCompleted(FirstProcedureWithRequirements));
    }

    [Theory]
    [InlineData("PARALEGALROOM_01", FirstClickOverMedicationSupplies)]
    [InlineData("DELIVERYROOM_01", FirstClickOverDeliveryRoom)]
    public void AnEarlyLessonThatWasCutShortIsTakenUpWhenACaseNeedsDocuments(string room, eZodTutorial tutorial)
    {
        OpenTheFirmFor(tutorial, FirstProcedureWithRequirements);
        Get<RoomTaps>().OnRoomTapped(Firm.Room(room));
        Firm.PlayUntil(() => Gate.IsAnyTutorialRunning);
        // One prompt at a time, so that the restart comes as soon as the delivery room stands and
        // before the rest of the lesson. The condition is the same whichever of the two rooms was
        // tapped.
        while (!Firm.Room("DELIVERYROOM_01").IsBuilt)
            Firm.FollowTutorial(1);

        Firm.Restart();
        Firm.Build(Office, 2);

        Follow(FirstProcedureWithRequirements);
        AssertDocumentsFlow();
    }

    [Fact]
    public void TheLessonOnTheArchiveFindsItsRoomInTheSecondBuilding()
    {
        OpenTheFirmFor();
        Firm.Travel(2);

        // Starts the dialog by its path and not through a tutorial's rules, with nothing to do
        // when it ends.
        Get<DialogFromFileSystem>().Launch(DialogFileLoaderSubController.PathPrefix + "Tutorial/ArchiveRequirements", () => { });

        // At least one prompt must have been followed, which takes a room that the dialog can
        // point at in this building.
        Assert.NotEqual(0, Firm.FollowTutorial());
    }

    [Theory]
    [InlineData(3, 450)]
    [InlineData(4, 1280)]
    public void StrayInputCannotDerailTheLesson(int seed, int width)
    {
        UseWindow(width);
        OpenTheFirmFor(FirstProcedureWithRequirements);
        Firm.Build(Office, 2);
        Firm.PlayUntil(() => Gate.IsAnyTutorialRunning);
        // The seed picks the stray input, so a failing pair of seed and width can be run again as
        // it was.
        FollowWhileFumbling(seed);
        AssertDocumentsFlow();
    }

    [Fact]
    public void ARoomWhoseTutorialIsNotDueCanStillBeBuilt()
    {
        OpenTheFirmFor(FirstClickOverDeliveryRoom);
        // With this station staffed the tutorial for the delivery room is not due, and the tap has
        // to open the ordinary BuildMenu.
        Firm.HireStaff("PARALEGAL_STATION_01");
        Get<RoomTaps>().OnRoomTapped(Firm.Room("DELIVERYROOM_01"));
        Assert.IsType<BuildMenu>(Firm.Ui.CurrentMenuInStack);
    }

    /// <summary>
    /// Plays for up to 180 seconds until the last case that the office closed was one with
    /// requisites. Before the first case LastCompletedProcedure is null, the comparison is false
    /// and the wait goes on; a case that needed nothing does not end it either.
    /// </summary>
    private void AssertDocumentsFlow()
    {
        var office = Firm.Room<OfficeRoomController>(Office);
        Firm.PlayUntil(() => office.LastCompletedProcedure?.GetRequisites().Count > 0, 180);
    }
}
