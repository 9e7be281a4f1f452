using Billable.Firm.Economy.TimeAway;

namespace Billable.Firm.Tests.Economy;

public sealed class OfflineWorkTests
{
    [Fact]
    public void WorkersWhoFinishEarlyTakeOverPausedJobsLongestFreeFirst()
    {
        float[] left = [160, 100, 500, 120, 30];

        OfflineWork.Advance([0, 1, 2, 3, 4], 200, job => job >= 3, job => left[job], (job, time) => left[job] -= time);

        // Slices of 100 and 40 both go to the first paused job, and what it does not need is lost.
        Assert.Equal([-40, -100, 300, -20, 30], left);
    }
}
