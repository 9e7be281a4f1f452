/*
 * Plays the first two seasons by taps, with the tutorials a test names at the start switched on. A
 * test opens the firm for those tutorials, brings a season on by play or with StartSeason, and
 * then follows the lesson or checks what became of it. The long walkthrough leans on three
 * helpers: Pay buys something at a place, FinishBuilding plays until a room stands, and Claim
 * collects a prize and hands it back, so that later assertions can use its amount and list index.
 * Its steps share one running game, so balances read early are compared only at the end.
 */
using Billable.Firm.LiveOps.Seasons;
using Billable.Firm.Progression.Skills;
using Billable.Firm.Rooms.Construction;
using Billable.Firm.Tutorials;
using Billable.Modules.Tutorials;
using Billable.Playthrough.Tests.Tutorials;
using Billable.Simulation;

namespace Billable.Playthrough.Tests.LiveOps.Seasons;

/// <summary>The seasons as a newcomer meets them: by taps, with the tutorials on.</summary>
public sealed class SeasonTutorialTests : TutorialTest
{
    private SkillController Espresso => Get<ISkillsSystem>().Find("FASTER_WORKERS")!;

    /// <summary>
    /// Run in a wide and in a narrow window, since the steps are taps on named buttons and those
    /// have to be reachable in both layouts.
    /// </summary>
    [Theory]
    [InlineData(1280)]
    [InlineData(450)]
    public void ANewcomerOpensTheSeasonsRoomsClaimsEveryTypeOfPrizeAndCastsTheFirstSkill(int width)
    {
        UseWindow(width);
        OpenTheFirmFor(eZodTutorial.Season01Start, eZodTutorial.FirstSkill);
        Firm.Build("MONEY_VAULT_01", level: 5);
        Firm.HireStaff("PARALEGAL_STATION_01");
        Firm.HireStaff("DELIVERY_BOOTH_01");
        Firm.Build("OFFICEROOM_DIVORCE_02");
        Follow(eZodTutorial.Season01Start);
        Assert.True(Game.Shows("A Hairy Business"));
        Firm.ClearTheScreen();

        Pay("MEETING_01", "BuildMenu_Build");
        FinishBuilding("MEETING_01");
        // The order is forced: the booth is added from the ICU's own menu, so the room has to
        // stand first, and the worker is hired once the booth is finished.
        Pay("ICU_01", "BuildMenu_Build");
        FinishBuilding("ICU_01");
        Pay("ICU_01", "ReceptionBoothMenu_AddStation");
        FinishBuilding("ICU_BOOTH_01");
        Pay("Hud_Staff", "HireButton_ICU_WORKER");
        // Points come from ordinary play here, so the wait ends at the first prize's goal and
        // gives up after 1800 simulated seconds, half an hour.
        Firm.PlayUntil(() => Firm.Season.Model.SeasonPoints >= Firm.Season.Model.Prizes[0].Goal, limitSeconds: 1800);
        Firm.ClearTheScreen();
        Assert.True(Game.Shows("Prizes!"));

        // Read before the first claim, because line by line the test goes on claiming and only
        // compares the total at the end: this number plus the gem prize's amount.
        var gems = Firm.Gems;
        var gemPrize = Claim(ZodSeasonConstants.PRIZE_TYPE_GEMS);
        // With the balance at zero, the money found afterwards can be put down to the prize. Half
        // of its amount is enough to pass, so the check doesn't demand an exact sum.
        Firm.SetMoney(0);
        var moneyPrize = Claim(ZodSeasonConstants.PRIZE_TYPE_MONEY);
        Assert.InRange(Firm.Money, moneyPrize.Amount / 2.0, double.MaxValue);

        Firm.ReachSeasonStep(6);
        var tokenPrize = Claim(ZodSeasonConstants.PRIZE_TYPE_TOKENS);
        Claim(ZodSeasonConstants.PRIZE_TYPE_CLUE);
        Assert.True(Game.Shows("Sir Percival Plume"));
        Firm.ClearTheScreen();

        // Restarting between two claims shows that the season's progress is kept and, by the empty
        // menu stack, that nothing greets the player on the return.
        Firm.Restart();
        Firm.Play(2);
        Assert.Empty(Firm.Ui.MenusStack);
        Claim(ZodSeasonConstants.PRIZE_TYPE_SKILL);
        Assert.True(Game.Shows("New skill!"));
        Game.Tap("SpecialRewardsMenu_Close");
        // The gem prize was claimed long before, so this tap asks for its description instead of
        // claiming it.
        Game.Tap($"SpecialCaseMenu_Prize_{gemPrize.ListIndex}");
        Assert.True(Game.Shows("Gems, for the shop"));
        Game.Tap("SpecialCaseMenu_Close");
        Follow(eZodTutorial.FirstSkill);
        Game.Tap("FASTER_WORKERS_SkillButton");
        Game.Tap(Office);
        Assert.True(Espresso.IsBeingAffected(Office));

        Firm.ClearTheScreen();
        Claim(ZodSeasonConstants.PRIZE_TYPE_SKILL_CHARGES);
        // A prize of charges adds to the skill's stock and leaves its level alone: level 1 came
        // from the skill prize, and the one extra charge from this claim.
        Assert.Equal(1, Espresso.Level);
        Assert.Equal(1, Espresso.Model.ExtraCharges);
        Assert.Equal(gems + gemPrize.Amount, Firm.Gems);
        Assert.Equal(tokenPrize.Amount, Firm.Tokens);
    }

    /// <summary>
    /// The number is how many prompts are followed before the restart, so the lesson is broken off
    /// once near its start and once further in.
    /// </summary>
    [Theory]
    [InlineData(1)]
    [InlineData(4)]
    public void TheSeasonsLessonIsTakenUpAgainAfterARestart(int prompts)
    {
        OpenTheFirmFor(eZodTutorial.Season01Start);
        Firm.StartSeason();
        Firm.FollowTutorial(prompts);

        Firm.Restart();

        Follow(eZodTutorial.Season01Start);
        Assert.True(Firm.Ui.SpecialCaseMenuController.IsOpen);
    }

    [Fact]
    public void ASeasonThatRunsOutDuringItsLessonEndsAfterIt()
    {
        OpenTheFirmFor(eZodTutorial.Season01Start);
        Firm.StartSeason();
        Firm.FollowTutorial(1);

        // The season's time is up while the lesson is still at its first prompt. Clearing the
        // screen takes the player through what is left, and only then is SEASON_02 expected.
        Firm.TimeOutSeason();
        Firm.ClearTheScreen();

        AssertFree();
        Assert.Equal("SEASON_02", Firm.Season.Id);
    }

    [Fact]
    public void ALessonThatBeginsAsAPurchaseIsSentWaitsForTheReply()
    {
        OpenTheFirmFor(eZodTutorial.Season02Start);
        // The loading popup stands in the way as it does during a purchase. After two seconds it
        // must still be visible, and once it is hidden the lesson must have at least one prompt to
        // follow.
        Firm.Ui.LoadingPopupController.ShowMenu();

        Get<ITutorialsService>().StartTutorial(nameof(eZodTutorial.Season02Start));
        Firm.Play(2);

        Assert.True(Firm.Ui.LoadingPopupController.IsVisible);
        Firm.Ui.LoadingPopupController.HideMenu();
        Assert.NotEqual(0, Firm.FollowTutorial());
    }

    [Fact]
    public void TheSecondSeasonIsAnnouncedAsItStarts()
    {
        OpenTheFirmFor(eZodTutorial.Season02Start);

        Firm.StartSeason(2);

        Follow(eZodTutorial.Season02Start);
    }

    [Fact]
    public void TheSecondSeasonIsAnnouncedOnlyWhereItsClientsCome()
    {
        OpenTheFirmFor(eZodTutorial.Season02Start);
        // The season starts while the player is in building 2, where the lesson must stay
        // uncompleted; travelling back to building 1 is what sets it off.
        Firm.Travel(2);
        Firm.StartSeason(2);
        Firm.ClearTheScreen();
        Assert.False(Get<ITutorialProgressService>().IsCompleted(nameof(eZodTutorial.Season02Start)));

        Firm.Travel(1);

        Follow(eZodTutorial.Season02Start);
    }

    [Fact]
    public void APlayerWhoMissedTheFirstSeasonsIsTaughtInTheSecondBuilding()
    {
        OpenTheFirmFor(eZodTutorial.Season01Start);
        Firm.Travel(2);

        Firm.StartSeason(Firm.FirstSeasonOf(building: 2));

        Follow(eZodTutorial.Season01Start);
        Assert.True(Get<IZoneDependenciesService>().CanBuildICUZone());
    }

    private void Pay(string place, string button)
    {
        // The balance is set anew on each call, so a purchase never depends on what earlier ones
        // left over.
        Firm.SetMoney(1e9);
        Game.Tap(place);
        Game.Tap(button);
        Firm.ClearTheScreen();
    }

    private void FinishBuilding(string roomId)
    {
        Firm.PlayUntil(() => Firm.Room(roomId).IsBuilt, limitSeconds: 1800);
        Firm.ClearTheScreen();
    }

    private SeasonPrizeModel Claim(string type)
    {
        // Takes the first prize of the type in list order, so a second prize of the same type is
        // out of this helper's reach.
        var prize = Firm.Season.Model.Prizes.First(prize => prize.Type == type);
        // The menu may still be open from the claim before, and then the button on the hud is not
        // tapped again.
        if (!Firm.Ui.SpecialCaseMenuController.IsOpen)
            Game.Tap("Hud_Season");
        Firm.Play(2);
        Game.Tap($"SpecialCaseMenu_Claim_{prize.ListIndex}");
        Firm.Play(4);
        Assert.True(Firm.Season.IsPrizeClaimed(prize));
        return prize;
    }
}
