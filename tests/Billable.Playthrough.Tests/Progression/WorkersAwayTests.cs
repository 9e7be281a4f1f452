/*
 * Starts research through the popup's button handler, lets time pass by playing, restarting or
 * travelling, then compares the time left on the jobs with the time the workers had. Hire and
 * HireForGood set how many researchers there are, and Start gives one of them a job of a chosen
 * length. Workers have to be hired before jobs are started, since a job needs a free one. One test
 * checks a single handover in exact seconds, the other checks upper limits over forty seeded
 * random changes.
 */
using Billable.Firm.LiveOps.Shop;
using Billable.Firm.Progression.BonusWorkers;
using Billable.Firm.Progression.Investigations;
using Billable.Framework.Server;
using Billable.Simulation;
using Newtonsoft.Json;

namespace Billable.Playthrough.Tests.Progression;

/// <summary>Research goes on while the player is away with those who are there, as it does in play.</summary>
public sealed class WorkersAwayTests : FirmTest
{
    private const string Researcher = BonusWorkerModuleConstants.BONUS_TYPE_RESEARCHER;

    // What a return takes, and what rounding to whole seconds makes of some changes of workers.
    private const double Tolerance = 8;

    private float HiredTime => Get<IBonusWorkerSystem>().GetBonusWorkerRemainingTime(Researcher);

    private List<InvestigationController> Research => Get<IInvestigationSystem>().FindAll(item => item.Model.InProgress);

    /// <summary>
    /// The long job is worked for 50 seconds, until the timed hire ends, then waits for one of the
    /// 100-second jobs to finish. So 80 seconds away gives 50 of work, and 200 gives 50 + (200 -
    /// 100) = 150.
    /// </summary>
    [Theory]
    [InlineData(40, 40)]
    [InlineData(80, 50)]
    [InlineData(200, 150)]
    [InlineData(3600, 3550)]
    public void AJobThatLosesItsHiredWorkerWaitsForTheFirstWhoComesFree(int secondsAway, int secondsOfWork)
    {
        HireForGood("pretend-1");
        HireForGood("pretend-2");
        Hire(50);
        var job = Start(seconds: 10_000);
        Start(seconds: 100);
        Start(seconds: 100);
        Start(seconds: 100);

        Firm.Restart(secondsAway);

        Assert.Equal(10_000 - secondsOfWork, Firm.Investigation(job).Model.UnlockTimeLeft, Tolerance);
    }

    [Fact]
    public void NobodyWorksMoreThanTheTimeThatHasPassed()
    {
        Firm.BuildEverything();
        // The fixed seed repeats the same run of choices, so a failure can be reproduced.
        var dice = new Random(1);
        HireForGood("pretend-1");
        for (var change = 0; change < 40; change++)
        {
            Hire(dice.Next(100));
            while (Get<IBonusWorkersService>().IsAnyoneFree(Researcher))
                Start(dice.Next(1000));
            // These readings come after the jobs are started and before time moves, as the limits
            // below are differences from them.
            var hiredTime = HiredTime;
            var left = Research.ToDictionary(item => item.Model.Id, item => item.Model.UnlockTimeLeft);
            var start = Game.WallClock.UtcNow;

            switch (dice.Next(4))
            {
                case 0:
                    Firm.Play(dice.Next(60));
                    break;
                case 1:
                    Firm.Restart(dice.Next(300));
                    break;
                // Both travelling cases come back to building 1, so the next round starts from the
                // same place.
                case 2:
                    Firm.Travel(2);
                    Firm.Play(dice.Next(60));
                    Firm.Travel(1);
                    break;
                default:
                    Firm.Travel(2);
                    Firm.Restart(dice.Next(300));
                    Firm.Travel(1);
                    break;
            }

            Firm.Collect();
            var passed = (Game.WallClock.UtcNow - start).TotalSeconds;
            // Time left is floored at zero, so a job with 30 seconds left that ends at -5 counts
            // as 30 seconds of work, not 35.
            var worked = left.Select(job => job.Value - Math.Max(Firm.Investigation(job.Key).Model.UnlockTimeLeft, 0)).ToList();
            Assert.InRange(worked.Max(), 0, passed + Tolerance);
            // Two workers are there throughout, and the timed one adds only the hire that was used
            // up. With 100 seconds passed and a hire gone from 60 to 0, the limit is 200 + 60 + 8
            // = 268.
            Assert.InRange(worked.Sum(), 0, (2 * passed) + hiredTime - HiredTime + Tolerance);
            Assert.InRange(Get<IBonusWorkersService>().GetCommonBusyInvestigators(), 0, 2);
            // A job may be paused only while no researcher is free to take it.
            Assert.False(Research.Exists(item => item.Model.IsPaused) && Get<IBonusWorkersService>().IsAnyoneFree(Researcher));
        }
    }

    private void HireForGood(string receipt)
    {
        var call = Get<CallFactory>().Create<CallInApp>();
        call.InApp = "investigator";
        call.Receipt = receipt;
        Assert.True(Send(call).IsOk);
    }

    private void Hire(int seconds) => Get<UIBonusWorkersUseCases>().TryAddBonusToWorker("BONUS_RESEARCHER", seconds);

    /// <summary>
    /// Money is set high so that price cannot stop the job, and the length is written into the
    /// design row before the click that starts it. Returns the id, by which the job can be found
    /// again after a restart.
    /// </summary>
    private string Start(int seconds)
    {
        Firm.SetMoney(1e15);
        var next = Get<IInvestigationSystem>().FindFirst(item => item.CanBeInvestigated())!;
        JsonConvert.PopulateObject($"{{ unlockTime: {seconds} }}", next.Model.StaticModel);
        Firm.Ui.UpgradeInvestigationPopupController.OnUpgradeInvestigationButtonClicked(next);
        return next.Model.Id;
    }
}
