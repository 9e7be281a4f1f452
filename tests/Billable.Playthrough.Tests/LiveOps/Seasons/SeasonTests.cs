/*
 * Follows seasons through their whole life: the start, points and goals, claims, a win or a
 * time-out, and the change to the next one, in either building. Tests steer the firm through its
 * helpers, cut the wire or move the clock to make trouble, and often restart to see what was
 * really saved. Results are read from the seasons system, the active case and the analytics events
 * in Reported, while Held measures what a claim has given. The current season is replaced as
 * seasons end or saves are loaded, so Firm.Season is read afresh after such steps.
 */
using Billable.Engine.Storage;
using Billable.Firm.Dialogs.Scripts;
using Billable.Firm.LiveOps.Seasons;
using Billable.Firm.Progression.Managers;
using Billable.Firm.Progression.Skills;
using Billable.Firm.Rooms.Meetings;
using Billable.Framework.Server;
using Billable.Framework.Ui.StartUp;
using Billable.Modules.People;
using Billable.Simulation;

namespace Billable.Playthrough.Tests.LiveOps.Seasons;

/// <summary>
/// The log is put in as an override, so that Reported can read back which events were sent.
/// </summary>
public sealed class SeasonTests() : FirmTest(setup => setup with { Overrides = [new AnalyticsLog()] })
{
    private const string Manager = "MANAGER_SEASON";
    private const string StartCall = "Season/InitSeason";

    private ISeasonsSystem Seasons => Get<ISeasonsSystem>();

    // Null whenever no case is at work, for instance while the player is in a building other than
    // the season's.
    private ZodSpecialCaseController? Case => Get<ZodSeasonCaseService>().GetActiveCase();

    private List<string> Reported => Get<AnalyticsLog>().Sent.FindAll(id => id.StartsWith("Season:", StringComparison.Ordinal));

    [Fact]
    public void TheFirstSeasonStartsOnceWithTheSecondDivorceOfficeAndOpensItsRooms()
    {
        Firm.Build("OFFICEROOM_DIVORCE_01");
        Firm.Play(2);
        Assert.False(Firm.Season.HasStarted);
        Assert.False(Firm.Room("ICU_01").CanBuild);

        Firm.Build("OFFICEROOM_DIVORCE_02");
        // One more build after the start, to show that builds do not send the start call a second
        // time.
        Firm.Build("RECEPTION_01", level: 3);
        Firm.Play(2);

        Assert.True(Seasons.IsSeasonActive);
        Assert.Equal(1, Game.Wire.Count(StartCall));
        Assert.True(Firm.Room("ICU_01").CanBuild);
        Assert.True(Firm.Room("MEETING_01").CanBuild);
        Assert.Equal("CASE_01", Case?.Model.StaticModel.Id);
        Assert.Equal("SEASON_01", Get<Preferences>().ActiveSplashID);
        Assert.Equal(["Season:SEASON_01:START"], Reported);
    }

    [Fact]
    public void AStartThatFailsIsTriedAgainAtTheNextBuild()
    {
        // Asked of the firm, which must have started by then.
        Firm.Game.Wire.IsCut = true;
        Firm.Build("OFFICEROOM_DIVORCE_02");
        // Time enough for the start to fail. It must do so quietly, with neither a started season
        // nor an unexpected error.
        Firm.Play(30);
        Assert.False(Firm.Season.HasStarted);
        Assert.Empty(Game.TakeUnexpectedErrors());

        Game.Wire.IsCut = false;
        // Any build will do for the new attempt; the office that allowed the start is already
        // there.
        Firm.Build("RECEPTION_01", level: 2);

        Firm.PlayUntil(() => Seasons.IsSeasonActive, limitSeconds: 10);
    }

    [Fact]
    public void TheStartOfASeasonThatALoadHasReplacedIsIgnored()
    {
        var replaced = Firm.Season;
        // Forced, since no divorce office is built here. The answer is still under way when the
        // load below puts another season in place, and it must not start either of them.
        replaced.TryStartSeason(forceStart: true);

        Seasons.LoadPersistentData(null);
        Firm.Play(2);

        Assert.Equal(1, Game.Wire.Count(StartCall));
        Assert.False(replaced.HasStarted);
        Assert.Null(Case);
    }

    [Fact]
    public void AClockThatIsSetBackDoesNotStartTheSeasonAgain()
    {
        Firm.Build("OFFICEROOM_DIVORCE_02");
        Firm.PlayUntil(() => Seasons.IsSeasonActive);
        Firm.Season.AddSeasonPoints(15);

        // Two hours back puts the clock before the start of the season. The 15 points would be
        // gone if it had started anew.
        Firm.Restart(secondsClosed: -7200);
        Firm.Play(2);

        Assert.True(Seasons.IsSeasonActive);
        Assert.Equal(15, Firm.Season.Model.SeasonPoints);
    }

    [Fact]
    public void TheManagerMultipliesPointsAndEachGoalIsReachedOnce()
    {
        Firm.StartSeason();
        var goals = Firm.Season.Model.StaticModel.PrizeGoals;
        Firm.ReachSeasonStep(1);
        Get<IManagerService>().HireManager(Manager);

        // The goals list has one entry per prize, two to a level, so goals[0] is 20 and goals[4]
        // is 120. Half the gap is 50 points, which the manager doubles to 100, and 20 + 100 lands
        // exactly on 120.
        Firm.Season.AddSeasonPoints((int)(goals[4] - goals[0]) / 2);

        Assert.Equal(goals[4], Firm.Season.Model.SeasonPoints);
        // The one addition passes the goals at 60 and at 120 and reports each once. Both reports
        // carry the level that was arrived at, hence 03 twice.
        Assert.Equal(["01", "03", "03"], Reported.Where(id => id.Contains("LevelReached")).Select(id => id[^2..]));
    }

    [Fact]
    public void EveryPrizeIsGivenOnceAndIsSavedBeforeItIsCelebrated()
    {
        Firm.Build("MONEY_VAULT_01", level: 10);
        Firm.StartSeason();
        Firm.ReachSeasonStep();
        // Leaves out the last prize, because claiming it wins the season and would change the
        // state for the claims that follow.
        var prizes = Firm.Season.Model.Prizes.SkipLast(1).ToList();
        // Makes sure that the loop below, which takes one prize of each type, covers every type
        // there is.
        Assert.Equal(Enum.GetValues<ePrizeType>().Length, prizes.DistinctBy(prize => prize.Type).Count());

        foreach (var prize in prizes.DistinctBy(prize => prize.Type))
        {
            var before = Held(prize);
            Firm.ClaimSeasonPrize(prize.ListIndex);
            // No time is played between the claim and the restart, so only what was saved at once
            // can still be there.
            Firm.Restart();
            Assert.True(Firm.Season.IsPrizeClaimed(prize), prize.Type);
            Assert.Equal(
                before + (prize.Type == ZodSeasonConstants.PRIZE_TYPE_CLUE ? 0 : prize.Amount),
                Held(prize),
                tolerance: 0.5
            );

            var after = Held(prize);
            // A second claim of the same prize must change nothing, not even after three seconds
            // in which a late payment could arrive.
            Firm.ClaimSeasonPrize(prize.ListIndex);
            Firm.Play(3);
            Assert.Equal(after, Held(prize));
        }
    }

    [Fact]
    public void AClaimThatDoesNotArriveGivesNothingAndCanBeMadeAgain()
    {
        Firm.StartSeason();
        Firm.ReachSeasonStep(3);
        var skill = Firm.Season.Model.Prizes.First(prize => prize.Type == ZodSeasonConstants.PRIZE_TYPE_SKILL);
        Assert.Equal("FASTER_WORKERS", skill.PrizeId);

        Game.Wire.IsCut = true;
        Firm.ClaimSeasonPrize(skill.ListIndex);
        // Nothing may be given ahead of the server's answer: the skill stays at level 0 and the
        // claim stays open for another try.
        Assert.Equal(0, Held(skill));
        Assert.Empty(Game.TakeUnexpectedErrors());
        Game.Wire.IsCut = false;
        Firm.ClearTheScreen();

        Firm.ClaimSeasonPrize(skill.ListIndex);
        Assert.Equal(1, Held(skill));
    }

    [Fact]
    public void TheLastFreePrizeWinsTheSeasonWhichStaysForItsOtherPrizes()
    {
        Firm.StartSeason();
        Firm.ReachSeasonStep();

        // The last place holds the final free prize. Claiming it alone wins the season while all
        // the others are still owed, so the season is no longer active but stays current, also
        // after a restart.
        Firm.ClaimSeasonPrize(Firm.Season.Model.Prizes.Count - 1);
        Firm.PlayUntil(() => Get<DialogFromFileSystem>().IsPlaying, limitSeconds: 5);
        Firm.ClearTheScreen();
        Firm.Restart();

        Assert.False(Seasons.IsSeasonActive);
        Assert.Equal("SEASON_01", Firm.Season.Id);
        Assert.True(Firm.Season.HasPendingPrizesToCollect);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void AfterAWinTheManagerLeavesAndTheNextSeasonWaitsUnclaimedForABuildOrARestart(bool restarts)
    {
        Firm.StartSeason();
        Firm.OpenSeasonRooms();
        Get<IManagerService>().HireManager(Manager);
        Firm.ReachSeasonStep();

        Firm.ClaimSeasonPrizes();
        // Opening and closing the shop is neither a build nor a restart, so the next season must
        // still be waiting after three rounds of it.
        for (var i = 0; i < 3; i++)
        {
            Firm.OpenShop(default);
            Firm.ClearTheScreen();
        }

        Assert.Contains("Season:SEASON_01:FINISHED_VICTORY", Reported);
        Assert.False(Get<IManagerService>().HasManager(Manager));
        Assert.Null(Case);
        Assert.Equal("", Get<Preferences>().ActiveSplashID);
        Assert.Equal("SEASON_02", Firm.Season.Id);
        Assert.False(Firm.Season.HasStarted);
        // Claims are kept by index, so those of the won season must not make the new season's
        // prizes look claimed.
        Assert.DoesNotContain(Firm.Season.Model.Prizes, Firm.Season.IsPrizeClaimed);

        if (restarts)
            Firm.Restart();
        else
            Firm.Build("RECEPTION_01", level: 2);
        Firm.PlayUntil(() => Seasons.IsSeasonActive, limitSeconds: 10);

        Assert.Equal("SEASON_02", Firm.Season.Id);
        Assert.DoesNotContain(Firm.Season.Model.Prizes, Firm.Season.IsPrizeClaimed);
        // The rooms opened in the first season are still there, so the new case has a place where
        // its client can appear.
        Assert.NotNull(Case?.Client.View);
    }

    [Fact]
    public void ASeasonWonSinceAnOlderSaveStillGivesItsOtherPrizesAndFinishes()
    {
        Firm.StartSeason();
        Firm.ReachSeasonStep(1);
        // Taken with only the first step reached. Loading it after the win sets the points back,
        // while the server still knows that the last free prize was claimed.
        var older = Seasons.GeneratePersistentData();
        Firm.ReachSeasonStep();
        Firm.ClaimSeasonPrize(Firm.Season.Model.Prizes.Count - 1);
        Firm.ClearTheScreen();

        Seasons.LoadPersistentData(older);
        Firm.Restart();
        Firm.ClearTheScreen();
        Firm.ClaimSeasonPrizes();

        // Index 14 is the premium prize of the last step, far beyond the points in the older save,
        // so the win must have opened all the prizes.
        Assert.Contains("Season:SEASON_01:RewardClaimed:14", Reported);
        Assert.Equal("SEASON_02", Firm.Season.Id);
    }

    [Fact]
    public void ASeasonThatHasTimedOutFinishesAlthoughTheClockIsSetBack()
    {
        Firm.StartSeason();
        Firm.ReachSeasonStep(1);
        Firm.TimeOutSeason();
        Firm.ClearTheScreen();

        // The clock now stands before the end that was already noticed. The season must stay
        // ended, so that claiming what it owes leads on to the next one.
        Firm.Restart(secondsClosed: -7200);
        Firm.ClaimSeasonPrizes();

        Assert.Equal("SEASON_02", Firm.Season.Id);
    }

    [Fact]
    public void ASeasonThatOwesNothingFinishesTheSecondAfterItsEnd()
    {
        Firm.StartSeason();
        // Puts the end at this very second. The season still counts as active at the exact end and
        // finishes only once the clock has passed it, which the 1.2 seconds below make sure of.
        Firm.Season.Model.StartTimestamp = Get<ITimeProvider>().Time - Firm.Season.Model.DurationInSeconds;
        Assert.True(Seasons.IsSeasonActive);

        Firm.Play(1.2);

        Assert.Equal(1, Seasons.CompletedSeasons);
        Assert.Contains("Season:SEASON_01:FINISHED_FAIL", Reported);
        Assert.True(Get<DialogFromFileSystem>().IsPlaying);
    }

    [Fact]
    public void ASeasonLostWhileInTheSecondBuildingIsClaimedThereAndThatBuildingsFirstIsThenWon()
    {
        // The season before it is the last of the first building, so the two seasons belong to
        // different buildings.
        var next = Firm.FirstSeasonOf(building: 2);
        Firm.StartSeason(next - 1);
        Firm.ReachSeasonStep(2);
        Firm.Travel(2);
        // Closed for the whole length of the season and a minute more, so its time runs out while
        // the firm is not running.
        Firm.Restart(Firm.Season.Model.DurationInSeconds + 60);
        Firm.Collect();

        // A sale may be on by now.
        while (!Get<DialogFromFileSystem>().IsPlaying && Firm.Ui.MenusStack.Count > 0)
        {
            // Goes back one menu at a time until the dialog plays or no menu is left that could
            // hold it up.
            Game.Back();
            Firm.Play(1);
        }

        Firm.PlayUntil(() => Get<DialogFromFileSystem>().IsPlaying, limitSeconds: 5);
        Firm.ClearTheScreen();
        Assert.Equal($"SEASON_0{next - 1}", Firm.Season.Id);
        Firm.ClaimSeasonPrizes();
        Assert.Equal($"SEASON_0{next}", Firm.Season.Id);

        Firm.Build("OFFICEROOM_DIVORCE_02");
        Firm.PlayUntil(() => Seasons.IsSeasonActive, limitSeconds: 10);
        Firm.OpenForBusiness();
        Firm.OpenSeasonRooms();
        // The first points must come from real clients of this building, hence the long limit.
        // Only then does the test jump to the last step.
        Firm.PlayUntil(() => Firm.Season.Model.SeasonPoints > 0, limitSeconds: 1200);
        Firm.ClearTheScreen();
        Firm.ReachSeasonStep();
        Firm.ClaimSeasonPrizes();

        Assert.Contains($"Season:SEASON_0{next}:FINISHED_VICTORY", Reported);
    }

    [Fact]
    public void TheSecondBuildingKeepsItsCaseAndItsClientThroughARestart()
    {
        Firm.Travel(2);
        Firm.StartSeason(Firm.FirstSeasonOf(building: 2));
        Firm.Restart();
        Assert.NotNull(Case);
        // The case exists without the meeting room, but its client has nowhere to be seen until
        // the room is built.
        Assert.Null(Case.Client.View);

        Firm.Build("MEETING_01");
        Firm.Restart();

        Assert.NotNull(Case?.Client.View);
    }

    [Fact]
    public void TheCaseWaitsInTheSeasonsBuildingWhereverTheSeasonStartsOrEnds()
    {
        Firm.Build("MEETING_01");
        Firm.Travel(2);
        Firm.StartSeason();
        // The first season belongs to the first building, so no case is at work here although the
        // meeting room there is ready.
        Assert.Null(Case);

        Firm.Travel(1);
        AssertAtWorkOn("CASE_01");

        // On the way back the next one starts.
        Firm.Travel(2);
        Firm.Season.FinishSeason();
        Firm.Travel(1);
        AssertAtWorkOn("CASE_02");

        void AssertAtWorkOn(string caseId)
        {
            Firm.Play(1);
            Assert.Equal(caseId, Case?.Model.StaticModel.Id);
            // Exactly one special client may be present, and it must be the one of the current
            // case, so a client left over from the previous case fails the test.
            Assert.Same(
                Case!.Client,
                Assert.Single(Get<IPeopleSystem>().Find(person => person.Model.Template.Id == "SPECIAL_CLIENT"))
            );
        }
    }

    [Fact]
    public void AfterTheLastSeasonThereIsNone()
    {
        // Counts all seasons but one as completed, which makes the last season the current one. It
        // earns no points and owes nothing, so it finishes when its time runs out, and neither a
        // restart nor a build may bring another.
        Seasons.LoadPersistentData(new() { CompletedSeasons = Get<ISeasonStaticModelProvider>().GetAllStaticModels().Count - 1 });
        Firm.StartSeason();
        Firm.TimeOutSeason();
        Firm.ClearTheScreen();

        Firm.Restart();
        Firm.Build("RECEPTION_01", level: 2);
        Firm.Play(2);

        Assert.False(Seasons.HasSeason);
    }

    // What the player has of the kind that a prize gives, to be compared before and after a claim.
    // A skill counts by its level and charges by the skill's maximum; other types, such as clues,
    // give 0. For the two skill types the prize must name a skill that exists.
    private double Held(SeasonPrizeModel prize) =>
        prize.Type switch
        {
            ZodSeasonConstants.PRIZE_TYPE_MONEY => Firm.Money,
            ZodSeasonConstants.PRIZE_TYPE_GEMS => Firm.Gems,
            ZodSeasonConstants.PRIZE_TYPE_TOKENS => Firm.Tokens,
            ZodSeasonConstants.PRIZE_TYPE_SKILL => Get<ISkillsSystem>().Find(prize.PrizeId)!.Level,
            ZodSeasonConstants.PRIZE_TYPE_SKILL_CHARGES => Get<ISkillsSystem>().Find(prize.PrizeId)!.Model.MaxCharges,
            _ => 0,
        };
}
