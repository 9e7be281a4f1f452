/*
 * Sets off a tutorial at awkward moments, frames before or after a tap, during an absence, in a
 * running emergency or behind another menu, and checks that the player still gets out. The timing
 * tests send a raw tap, let a given number of frames pass and then hand over the money that makes
 * the tutorial due. AssertLeadsOut ends those tests, while the tests on waiting check the order in
 * which things are taught. The last test gives random input to a new firm.
 */
using Billable.Engine.Input;
using Billable.Engine.Ui.Inspection;
using Billable.Firm.LiveOps.Seasons;
using Billable.Firm.Rooms.Events;
using Billable.Simulation;
using Billable.Simulation.Fumbling;
using static Billable.Firm.Tutorials.eZodTutorial;

namespace Billable.Playthrough.Tests.Tutorials;

/// <summary>Tutorials that come due while the player is in the middle of something else.</summary>
public sealed class InterruptionTests : TutorialTest
{
    /// <param name="frames">From the tap to the fee that pays for the level.</param>
    [Theory]
    [InlineData("OfficeRoomMenu_Close", 0)]
    [InlineData("OfficeRoomMenu_Close", 1)]
    [InlineData("OfficeRoomMenu_Close", 4)]
    [InlineData("OfficeRoomMenu_LawyerTab", 0)]
    [InlineData("OfficeRoomMenu_LawyerTab", 1)]
    [InlineData("OfficeRoomMenu_LawyerTab", 4)]
    [InlineData("OfficeRoomMenu_LevelUp", 0)]
    [InlineData("OfficeRoomMenu_LevelUp", 1)]
    public void ALevelThatBecomesAffordableAsThePlayerTapsDoesNotHang(string button, int frames)
    {
        OpenTheFirmFor(LevelUpRank);
        Firm.HireStaff("PARALEGAL_STATION_01");
        Firm.HireStaff("DELIVERY_BOOTH_01");
        Firm.Improve(Office);
        Firm.SetMoney(0);
        Get<RoomTaps>().OnRoomTapped(Firm.Room(Office));
        Firm.Play(1);
        Assert.False(Firm.IsBeingTaught());

        UiProbe.Tap(Game.Stage, button);
        // With 0 no frame passes, so the money arrives before the game has dealt with the tap.
        // With 4 the button's menu change is already under way.
        Game.Tick(frames);
        Firm.SetMoney(1e5);

        AssertLeadsOut();
    }

    /// <param name="frames">From the tap to the fee that fills the vault; below zero, the fee is first.</param>
    [Theory]
    [InlineData("Hud_Staff", -1)]
    [InlineData("Hud_Staff", 0)]
    [InlineData("Hud_Staff", 1)]
    [InlineData("Hud_Staff", 2)]
    [InlineData("Hud_Staff", 5)]
    [InlineData("Hud_Shop", 1)]
    public void AVaultThatFillsAsThePlayerTapsDoesNotHang(string button, int frames)
    {
        OpenTheFirmFor(VaultFull);
        var point = UiProbe.Locate(Game.Stage, button);
        // The press and the release are pushed separately, so the vault can also fill while the
        // finger is down.
        Game.Get<InputState>().Push(InputEvent.PointerDown(point));
        Game.Tick();
        if (frames < 0)
            FillTheVault();
        Game.Tick(6);

        Game.Get<InputState>().Push(InputEvent.PointerUp(point));
        // A count of -1 becomes 0 here. In that case the vault was filled during the press and is
        // filled once more straight after the release.
        Game.Tick(Math.Max(frames, 0));
        FillTheVault();

        AssertLeadsOut();
    }

    [Theory]
    [InlineData(0)]
    [InlineData(3)]
    [InlineData(4)]
    [InlineData(7)]
    [InlineData(16)]
    public void HoursAwayInTheMiddleOfALessonDoNotHang(int prompt)
    {
        OpenTheFirmFor(FirstProcedureWithRequirements);
        Firm.Build(Office, 2);
        Firm.PlayUntil(() => Gate.IsAnyTutorialRunning);
        Firm.FollowTutorial(prompt);

        // Five hours, 5 × 3,600 = 18,000 seconds, pass with the lesson stopped at the given
        // prompt.
        Game.Away(5 * 3600);
        Firm.Play(5);

        AssertLeadsOut();
    }

    [Fact]
    public void ALessonWaitsUntilARunningEmergencyIsOver()
    {
        OpenTheFirmFor(VaultFull);
        var emergencies = new EmergencyDriver(Firm);
        emergencies.Open();
        emergencies.Announce("SMALL_CHEESE");
        FillTheVault();
        Game.Tap("EmergencyReadyPopup_Close");
        Firm.Play(5);
        // Filled again after the five seconds of play, so that a full vault is beyond doubt and
        // the running emergency is what keeps the lesson away.
        FillTheVault();
        Assert.True(emergencies.Current.Running);
        Assert.False(Firm.IsBeingTaught());

        emergencies.Finish();

        Follow(VaultFull);
    }

    [Fact]
    public void AClueIsToldToItsEndBeforeTheLessonThatFellDueBehindTheTrack()
    {
        OpenTheFirmFor(VaultFull);
        Firm.StartSeason();
        Firm.ReachSeasonStep();
        Game.Tap("Hud_Season");
        FillTheVault();
        Firm.ClaimSeasonPrize(
            Firm.Season.Model.Prizes.First(prize => prize.Type == ZodSeasonConstants.PRIZE_TYPE_CLUE).ListIndex
        );

        Firm.PlayUntil(Firm.IsBeingTaught, limitSeconds: 5);
        Firm.FollowTutorial(1);
        // The clue has prompts of its own and counts as being taught, but it is not a tutorial to
        // Gate. This tells the two apart: the vault's lesson must not have started behind the
        // clue.
        Assert.False(Gate.IsAnyTutorialRunning);
        Firm.FollowTutorial();

        Follow(VaultFull);
    }

    [Fact]
    public void RandomInputFromTheFirstFrameNeverLocksTheScreen()
    {
        var findings = new Fumbler(Firm, seed: 1, isRich: false).Play(inputs: 500);

        // The findings are joined into the message, so a failure shows what the fumbling ran into
        // and not just how many times.
        Assert.True(findings.Count == 0, string.Join('\n', findings));
        Assert.True(Gate.IsTutorialCompleted(Intro));
    }

    /// <summary>
    /// Gives a tutorial a second to start and follows whatever there is. Following no prompt at all
    /// is accepted, since in some of the timings the tap may win; the screen has to be free either
    /// way.
    /// </summary>
    private void AssertLeadsOut()
    {
        Firm.Play(1);
        Firm.FollowTutorial();
        AssertFree();
    }
}
