/*
 * Checks who does each build and research project when the firm's own team or investigator shares
 * the work with workers hired for a limited time. A hired worker takes a new job first; when that
 * worker's time runs out, the job passes to the firm's own worker if free, and otherwise is paused
 * and queued. The order of Hire, StartBuild and StartResearch therefore decides who holds which
 * job, and must be kept when a test is changed. Restarts, absences and trips to a second building
 * then show whether that assignment and the time worked are carried over.
 */
using Billable.Firm.Progression.BonusWorkers;
using Billable.Firm.Progression.Builders;
using Billable.Firm.Progression.Investigations;
using Billable.Firm.Ui.Menus.Construction;
using Billable.Firm.Ui.Menus.Investigations;
using Billable.Framework.GameData.Users;
using Billable.Simulation;
using Newtonsoft.Json;

namespace Billable.Playthrough.Tests.Progression;

/// <summary>How builds and research are shared between the firm's own workers and those hired for a time.</summary>
public sealed class WorkerTests : FirmTest
{
    private const string Builder = BonusWorkerModuleConstants.BONUS_TYPE_BUILDER;
    private const string Researcher = BonusWorkerModuleConstants.BONUS_TYPE_RESEARCHER;
    private const string First = "MONEY_VAULT_01";
    private const string Second = "OFFICEROOM_HACKING_01";

    private IBuildersService Teams => Get<IBuildersService>();

    private IBonusWorkerSystem Hired => Get<IBonusWorkerSystem>();

    /// <summary>
    /// The room the firm's own team is working on, or null when it is idle. Single fails unless the
    /// firm has exactly one team.
    /// </summary>
    private string? TeamsRoom => Teams.Builders.Single().WorkingZone?.Model.Id;

    [Fact]
    public void OneTeamBuildsOneRoomAtATimeAlsoAfterARestart()
    {
        StartBuild(First);
        Firm.Restart();
        // The team is still busy with the first room after the restart, so this request starts
        // nothing.
        StartBuild(Second);

        Assert.Equal(First, TeamsRoom);
        Assert.False(Firm.Room(Second).Build.IsBuilding);
        Firm.Restart(secondsClosed: 86_400);
        Firm.Collect();
        Assert.Null(TeamsRoom);
    }

    [Fact]
    public void AHiredBuilderGoesFirstKeepsTheJobOverARestartAndHandsItToTheTeam()
    {
        Hire("BONUS_BUILDER", seconds: 20);
        StartBuild(First);
        Firm.Restart();
        // The team stays idle because the hired builder still holds the job.
        Assert.Null(TeamsRoom);
        Assert.NotNull(Hired.GetBonusWorkerAssignedToItemId(Builder, First));

        // One second more than the builder was hired for, so the job must have changed hands
        // without a pause.
        Firm.Play(21);

        Assert.Equal(First, TeamsRoom);
        Assert.False(Firm.Room(First).Build.IsPaused);
        Assert.False(Hired.IsAnyWorkPending(Builder));
    }

    [Fact]
    public void AQueuedBuildWaitsForTheTeamAndLeavesTheQueueWithIt()
    {
        // Started before anyone is hired, so the team takes this room and the hired builder gets
        // the next. When the two seconds are up the team is still busy, and the first room has to
        // wait.
        StartBuild(Second);
        Hire("BONUS_BUILDER", seconds: 2);
        StartBuild(First);
        Firm.Play(3);
        Assert.True(Firm.Room(First).Build.IsPaused);
        Assert.True(Hired.IsAnyWorkPending(Builder));

        // Frees the team, which must take up the waiting room at once and clear the queue.
        Firm.Room(Second).Build.FinishBuildingProcess();

        Assert.Equal(First, TeamsRoom);
        Assert.False(Firm.Room(First).Build.IsPaused);
        Assert.False(Hired.IsAnyWorkPending(Builder));
    }

    [Theory]
    [InlineData(true, 1)]
    [InlineData(true, 2)]
    [InlineData(false, 1)]
    [InlineData(false, 2)]
    public void AWorkerWhoComesWhileAJobWaitsTakesItUp(bool toStay, int building)
    {
        // Long research times keep the first project from ending by itself and freeing the
        // investigator.
        StartBuild(Second);
        StartResearch("PATIENCE", seconds: 10_000);
        Hire("BONUS_BUILDER", seconds: 2);
        Hire("BONUS_RESEARCHER", seconds: 2);
        StartBuild(First);
        StartResearch("HEADHUNTER", seconds: 10_000);
        Firm.Play(3);
        Assert.True(Firm.Room(First).Build.IsPaused);
        Assert.True(Firm.Investigation("HEADHUNTER").Model.IsPaused);

        Firm.GoTo(building);
        if (toStay)
        {
            // Raises the firm's own number of teams and investigators by one, where Hire only adds
            // someone for a while.
            Get<UserController>().AddResourceAmount(BuildersService.ResourceName, 1);
            Get<UserController>().AddResourceAmount(InvestigatorsCurrencyController.CURRENCY_ID, 1);
        }
        else
        {
            Hire("BONUS_BUILDER", seconds: 60);
            Hire("BONUS_RESEARCHER", seconds: 60);
        }

        Firm.GoTo(1);

        Assert.False(Firm.Room(First).Build.IsPaused);
        Assert.False(Firm.Investigation("HEADHUNTER").Model.IsPaused);
        Assert.False(Hired.IsAnyWorkPending(Builder));
        Assert.False(Hired.IsAnyWorkPending(Researcher));
    }

    [Fact]
    public void AJobThatWaitsForAWorkerStillWaitsAfterARestart()
    {
        StartBuild(Second);
        StartResearch("PATIENCE", seconds: 1000);
        Hire("BONUS_BUILDER", seconds: 2);
        Hire("BONUS_RESEARCHER", seconds: 2);
        StartBuild(First);
        StartResearch("HEADHUNTER", seconds: 1000);
        Firm.Play(3);
        var remaining = Firm.Room(First).Build.RemainingTime;

        Firm.Restart(secondsClosed: 20);

        Assert.Equal(Second, TeamsRoom);
        Assert.True(Firm.Room(First).Build.IsPaused);
        // A paused build gains nothing from the 20 seconds away, while the one under the team goes
        // on.
        Assert.Equal(remaining, Firm.Room(First).Build.RemainingTime, tolerance: 0.1);
        Assert.True(Firm.Investigation("HEADHUNTER").Model.IsPaused);
    }

    [Theory]
    [InlineData(false, 0, 20)]
    [InlineData(true, 0, 20)]
    [InlineData(false, -3600, 0)]
    public void ABuildThatLostItsHiredBuilderDuringATripWaitsForTheTeam(bool isClosedThere, int clockSetBy, int secondsOfWork)
    {
        Hire("BONUS_BUILDER", seconds: 20);
        // The hired builder takes this room, which leaves the next one to the team.
        StartBuild(First);
        StartBuild(Second);
        var remaining = Firm.Room(First).Build.RemainingTime;
        Firm.Travel(2);
        if (isClosedThere)
            Firm.Restart(secondsClosed: 30);
        else
            Firm.Play(30);

        Game.WallClock.Advance(clockSetBy);
        Firm.Travel(1);

        Assert.Equal(Second, TeamsRoom);
        Assert.True(Firm.Room(First).Build.IsPaused);
        // With 300 seconds left before the trip, 280 must remain, or still 300 when the clock was
        // set back.
        Assert.Equal(remaining - secondsOfWork, Firm.Room(First).Build.RemainingTime, tolerance: 2);
        Firm.Room(Second).Build.FinishBuildingProcess();
        Assert.Equal(First, TeamsRoom);
        Assert.False(Firm.Room(First).Build.IsPaused);
    }

    [Fact]
    public void FinishingAnotherJobForGemsIsOfferedOnlyWhereItFreesAWorker()
    {
        StartBuild(Second);
        StartResearch("HEADHUNTER");
        Hire("BONUS_BUILDER", seconds: 2);
        Hire("BONUS_RESEARCHER", seconds: 2);
        StartBuild(First);
        StartResearch("PATIENCE");
        Firm.Play(3);
        // The waiting build is ticked by all but a second of its time, yet the offer must name the
        // other room. Finishing a job that is itself waiting would free nobody.
        Firm.Room(First).ForceTick(Firm.Room(First).Build.RemainingTime - 1);

        Assert.Equal(Second, Get<UIZonesAdapter>().GetFirstZoneToFinishBuilding()!.Model.Id);
        Assert.Equal("HEADHUNTER", Get<UIInvestigationAdapter>().GetFirstInvestigationInProgress()!.Model.Id);
    }

    [Fact]
    public void ABuildLeftByItsHiredBuilderWhileAwayGoesOnAtOnceUnderTheTeam()
    {
        Hire("BONUS_BUILDER", seconds: 10);
        StartBuild(First);
        var remaining = Firm.Room(First).Build.RemainingTime;

        Firm.Restart(secondsClosed: 30);

        Assert.Equal(First, TeamsRoom);
        // The builder covers the first 10 of the 30 seconds and the idle team the other 20, so the
        // whole absence counts as work.
        Assert.Equal(remaining - 30, Firm.Room(First).Build.RemainingTime, tolerance: 3);
        Assert.False(Firm.Room(First).Build.IsPaused);
        Assert.False(Hired.IsAnyWorkPending(Builder));
    }

    [Fact]
    public void ABuildThatAnUpdateHasShortenedToItsEndFreesItsHiredBuilder()
    {
        Hire("BONUS_BUILDER", seconds: 86_400);
        // Set before the build starts. At 50,000 seconds the next level is well above the minute
        // StartBuild looks for, so no levels are built beforehand.
        Array.Fill(Firm.Room(First).Model.Template.BuildDuration, 50_000);
        StartBuild(First);
        Firm.Play(1);
        // Leaves just under 1000 of the 50,000 seconds. The build can be over after the restart
        // only if it is measured against the design's shorter duration.
        Firm.Room(First).ForceTick(49_000);

        Firm.Restart();

        Assert.False(Firm.Room(First).Build.IsBuilding);
        // The builder was hired for a day, so there is time left and the worker must count as
        // available again.
        Assert.Equal(1, Hired.CountAvailableBonusWorkers(Builder));
    }

    [Fact]
    public void JobsWhoseHiredWorkersRunOutWhileAwayAreFinishedByThoseWhoComeFree()
    {
        StartBuild(Second);
        StartResearch("PATIENCE");
        Hire("BONUS_BUILDER", seconds: 10);
        Hire("BONUS_RESEARCHER", seconds: 10);
        StartBuild(First);
        StartResearch("HEADHUNTER");

        // A day is long enough for the first jobs to end and for the freed team and investigator
        // to finish the two that were left behind.
        Firm.Restart(secondsClosed: 86_400);

        Assert.False(Firm.Room(First).Build.IsBuilding);
        Assert.True(Firm.Investigation("HEADHUNTER").Model.IsUnlocked);
        Assert.False(Hired.IsAnyWorkPending(Builder));
        Assert.False(Hired.IsAnyWorkPending(Researcher));
    }

    [Fact]
    public void ResearchThatWasAlreadyWaitingGetsTheTimeOfAnInvestigatorWhoComesFree()
    {
        StartResearch("PATIENCE");
        Hire("BONUS_RESEARCHER", seconds: 2);
        StartResearch("HEADHUNTER");
        // The researcher leaves before the game is closed, so the second project is already paused
        // when the absence begins.
        Firm.Play(3);

        Firm.Restart(secondsClosed: 86_400);

        Assert.True(Firm.Investigation("HEADHUNTER").Model.IsUnlocked);
    }

    [Fact]
    public void AWorkerWhoRunsOutWhileAwayDoesNotCostTheIncomeOfTheAbsence()
    {
        Firm.OpenForBusiness();
        Hire("BONUS_BUILDER", seconds: 10);
        StartBuild(First);
        // Emptied after the build is paid for, so whatever is there at the end came from the
        // absence.
        Firm.SetMoney(0);

        Firm.Restart(secondsClosed: 3600);
        // A second restart before collecting: the payout still waiting must not be lost with it.
        Firm.Restart();
        Firm.Collect();

        Assert.True(Firm.Money > 500, $"Only {Firm.Money} was paid.");
    }

    [Fact]
    public void ComingBackToABuildingDoesNotChargeAHiredWorkersTimeAgain()
    {
        Hire("BONUS_BUILDER", seconds: 3600);
        StartBuild(First);
        Firm.Travel(2);
        Hire("BONUS_RESEARCHER", seconds: 3600);
        Firm.Play(600);

        Firm.Travel(1);

        // 3600 less the 600 seconds played gives 3000, with 30 to spare. Charging the trip again
        // on return would leave about 2400.
        Assert.InRange(Hired.GetBonusWorkerRemainingTime(Builder), 2970, 3000);
        Assert.InRange(Hired.GetBonusWorkerRemainingTime(Researcher), 2970, 3000);
    }

    [Fact]
    public void AQueuedInvestigationWaitsForAnInvestigatorOfItsOwnBuilding()
    {
        StartResearch("PATIENCE");
        Hire("BONUS_RESEARCHER", seconds: 2);
        StartResearch("HEADHUNTER");
        Firm.Play(3);
        Assert.True(Firm.Investigation("HEADHUNTER").Model.IsPaused);

        Firm.Travel(2);
        StartResearch("H02_STATS_1");
        Firm.Investigation("H02_STATS_1").FinishInvestigation();
        // An investigator has come free, but in the other building, so the project of the first
        // one stays in the queue.
        Assert.True(Hired.IsAnyWorkPending(Researcher));

        Firm.Travel(1);
        Firm.Collect();
        // Back home the first project ends in its own time, and its investigator then finishes the
        // waiting one.
        Firm.PlayUntil(() => Firm.Investigation("HEADHUNTER").Model.IsUnlocked);
        Assert.False(Hired.IsAnyWorkPending(Researcher));
    }

    [Fact]
    public void ResearchThatLostItsResearcherDuringATripLeavesNobodyFree()
    {
        Hire("BONUS_RESEARCHER", seconds: 10);
        StartResearch("PATIENCE", seconds: 1000);
        StartResearch("HEADHUNTER", seconds: 1000);
        Firm.Travel(2);
        Firm.Play(11);

        Firm.Travel(1);
        Firm.Collect();

        // None free out of one: the project that lost its researcher must not show the busy
        // investigator as available.
        Assert.True(Game.Shows("0/1"));
    }

    [Fact]
    public void AHiredResearcherGoesFirstAndIsFreeAgainWhenTheJobEnds()
    {
        Hire("BONUS_RESEARCHER", seconds: 6 * 86_400);
        Hire("BONUS_RESEARCHER", seconds: 86_400);
        // Hiring twice lengthens one worker's time and does not bring a second: six days and one
        // day make seven, and one job leaves nobody available.
        Assert.Equal(7 * 86_400, Hired.GetBonusWorkerRemainingTime(Researcher));
        StartResearch("PATIENCE");
        Assert.Equal(0, Hired.CountAvailableBonusWorkers(Researcher));
        // The hired researcher took the job, so the firm's own investigator is still free.
        Assert.True(Get<UIInvestigationAdapter>().AreFreeInvestigators());

        var before = Hired.GetBonusWorkerRemainingTime(Researcher);
        Game.Wait(2);
        // A hired worker's time runs in step with the clock, two seconds for two seconds.
        Assert.Equal(before - 2, Hired.GetBonusWorkerRemainingTime(Researcher), tolerance: 0.2);

        Firm.Restart(secondsClosed: 3600);
        Assert.True(Firm.Investigation("PATIENCE").Model.IsUnlocked);
        Assert.Equal(1, Hired.CountAvailableBonusWorkers(Researcher));
    }

    [Fact]
    public void TheScreensInviteToResearchWhileOnlyAHiredResearcherIsFree()
    {
        StartResearch("PATIENCE", seconds: 10_000);
        Game.Tap("Hud_Research");
        Game.Wait(1);
        // With the only investigator busy, the tiles say that no one is free and the badge counts
        // no project, although some are left to do.
        Assert.Equal((false, 0), Invitations());

        Hire("BONUS_RESEARCHER", seconds: 3600);
        Game.Wait(1);
        Assert.True(Invitations() is (true, > 0));

        StartResearch("HEADHUNTER", seconds: 10_000);
        Game.Wait(1);
        Assert.Equal((false, 0), Invitations());

        (bool OnTheTiles, int OnTheBadges) Invitations() =>
            (!Game.Shows("No one free"), Get<UIInvestigationAdapter>().GetAvailableInvestigations());
    }

    /// <summary>
    /// Fails at once if the hire is refused, since every later step depends on it.
    /// </summary>
    private void Hire(string id, int seconds) => Assert.True(Get<UIBonusWorkersUseCases>().TryAddBonusToWorker(id, seconds));

    // From a high level, where a build takes minutes.
    private void StartBuild(string id)
    {
        var room = Firm.Room(id);
        // Builds the short levels outright until the next one takes at least a minute. With next
        // levels of 5, 20 and 90 seconds, two are built and the third is left to start.
        while (room.Model.GetBuildDuration(room.Model.Level + 1) < 60 && !room.IsAtMaxLevel)
            Firm.Build(id, room.Model.Level + 1);
        Firm.SetMoney(1e15);
        Assert.False(room.IsAtMaxLevel);
        // The result is not checked, so a test may ask for a build that no worker can take and
        // then verify that it did not start.
        Get<UIZonesAdapter>().LevelUpZone(room);
    }

    private void StartResearch(string id, int? seconds = null)
    {
        // Rewrites the design row before the start. Without a number the project keeps its own
        // duration.
        if (seconds is { } time)
            JsonConvert.PopulateObject($"{{ unlockTime: {time} }}", Firm.Investigation(id).Model.StaticModel);
        Firm.SetMoney(1e15);
        Firm.Ui.UpgradeInvestigationPopupController.OnUpgradeInvestigationButtonClicked(Firm.Investigation(id));
        // Unlike StartBuild, this insists that the project starts, so a hired or own investigator
        // must be free when it is called.
        Assert.True(Firm.Investigation(id).Model.InProgress);
    }
}
