/*
 * Checks the life of timed jobs by ticking the system by hand and comparing what JobLog heard.
 * Each test gets a system of its own, so job ids start at 1.
 */
using Billable.Engine.Injection;
using Billable.Modules.TimedJobs;

namespace Billable.Modules.Tests.TimedJobs;

public sealed class TimedJobTests
{
    private readonly TimedJobsSystem _jobs = Injector.Build(new TimedJobsModuleInstaller()).Resolve<TimedJobsSystem>();
    private readonly JobLog _log = new();

    [Fact]
    public void AJobWaitsForItsStartRunsAtItsPaceAndLeavesWhenDone()
    {
        // Double speed turns each tick of 2 into 4 of the 10 units: 40%, 80%, then done. The tick
        // of 100 before the start must not count, nor may the late Finish report again.
        var job = _jobs.CreateWithSpeedFactor(10, [], new DoubleSpeed(), _log);
        _jobs.Tick(100);
        job.Start();

        for (var i = 0; i < 3; i++)
            _jobs.Tick(2);
        job.Finish();

        Assert.Equal(["started", "40%", "80%", "finished"], _log.Heard);
        Assert.Empty(_jobs.CurrentJobs);
        Assert.Equal(2, _jobs.Create(1, [], _log).Model.Id);
    }

    [Theory]
    [InlineData(5, "started 25%")]
    [InlineData(30, "finished")]
    public void ALoadedJobIsMeasuredAgainstItsNewDuration(float elapsed, string heard)
    {
        // The saved duration of 99 is ignored: 5 of 20 is 25%, and 30 is past the end, so the job
        // finishes at once.
        _jobs.Create(20, [], _log).Load(new TimedJobSaveModel { Duration = 99, TimeElapsed = elapsed });

        Assert.Equal(heard, string.Join(' ', _log.Heard));
    }

    [Fact]
    public void ListenersMayCreateAndRemoveJobsDuringTheTick()
    {
        var removed = new JobLog();
        var first = new JobLog
        {
            WhenFinished = () =>
            {
                // Job 2 is due in this very tick but must not finish once removed. The new job
                // first advances in the next tick, by 1 of 4.
                _jobs.Remove(2);
                _jobs.Create(4, [], _log).Start();
            },
        };
        _jobs.Create(1, [], first).Start();
        _jobs.Create(1, [], removed).Start();

        _jobs.Tick(1);
        _jobs.Tick(1);

        Assert.Equal(["started"], removed.Heard);
        Assert.Equal(["started", "25%"], _log.Heard);
    }

    private sealed class DoubleSpeed : ITimedJobSpeedFactorService
    {
        public float GetSpeedFactor() => 2;
    }
}
