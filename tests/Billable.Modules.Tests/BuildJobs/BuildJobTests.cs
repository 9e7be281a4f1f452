/*
 * Checks how BuildJobController turns ticks and speed levels into progress and remaining time, and
 * that small ticks still add up near the end of a very long build.
 */
using Billable.Modules.BuildJobs;

namespace Billable.Modules.Tests.BuildJobs;

public sealed class BuildJobTests
{
    [Fact]
    public void TheSpeedLevelScalesTheWorkAndTheTimeLeft()
    {
        // At the starting speed of 0.5, 30 seconds do 15 of 60 units: progress 0.25, and 45 / 0.5
        // = 90 left. Level 5 is clamped to 2, giving 45 / 2 = 22.5.
        var job = new BuildJobController([0.5f, 1, 2], 60, null);
        job.StartJob();
        job.Tick(30);
        Assert.Equal(0.25f, job.Progress);
        Assert.Equal(90f, job.RemainingDuration);

        job.SetSpeedLevel(5);
        Assert.Equal(2, job.SpeedLevel);
        Assert.Equal(22.5f, job.RemainingDuration);

        job.Load(new BuildJobSaveModel { TimeElapsed = 30, SpeedLevel = 9 });
        Assert.Equal(15f, job.RemainingDuration);
    }

    [Fact]
    public void FramesStillCountLateInALongBuild()
    {
        var job = new BuildJobController([1f], 1_000_000, null);
        job.Load(new BuildJobSaveModel { TimeElapsed = 999_999 });

        // Near 1,000,000 a float moves in steps of 0.0625, so adding 1/60 to one would change
        // nothing. Here 59 frames add about 0.983, and the last 0.02 crosses the end.
        for (var frame = 0; frame < 59; frame++)
            job.Tick(1f / 60);
        Assert.True(job.Save().TimeElapsed < job.Save().Duration);
        job.Tick(0.02f);

        Assert.False(job.IsWorking);
    }
}
