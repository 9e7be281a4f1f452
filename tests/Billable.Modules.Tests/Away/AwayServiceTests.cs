/*
 * Checks, against a stub whose clock stands at 1000, that the limit caps a long absence but leaves
 * a negative one as it is.
 */
using Billable.Modules.Away;

namespace Billable.Modules.Tests.Away;

public sealed class AwayServiceTests
{
    /// <summary>
    /// Leaving at 400 gives a real time of 1000 - 400 = 600, cut to 300 by the limit; leaving at
    /// 1200 gives -200 in both results, with no floor at zero.
    /// </summary>
    [Theory]
    [InlineData(400, 300, 600, 300)]
    [InlineData(400, int.MaxValue, 600, 600)]
    [InlineData(1200, 300, -200, -200)]
    public void OnlyTheUpperSideOfAnAbsenceIsLimited(int leftAt, int limit, int real, int limited)
    {
        var away = new AwayService(new Absence(leftAt, limit), null!, new());

        Assert.Equal(real, away.CalculateRealTimeAway());
        Assert.Equal(limited, away.CalculateLimitedTimeAway());
    }

    private sealed class Absence(int leftAt, int limit) : IAwayTimeService
    {
        public int GetCurrentTime() => 1000;

        public int CalculateTimeAwayStartTime() => leftAt;

        public int CalculateTimeAwayLimit() => limit;

        public bool HasUnlimitedTime() => limit == int.MaxValue;
    }
}
