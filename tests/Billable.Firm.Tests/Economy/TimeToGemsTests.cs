/*
 * Checks gem prices interpolated between three points and held level beyond both ends.
 */
using Billable.Firm.Economy.GemPrices;

namespace Billable.Firm.Tests.Economy;

public sealed class TimeToGemsTests
{
    /// <summary>
    /// 22.5 seconds gives 1 + 4 * 22.5 / 60 = 2.5, which must come out as 2.
    /// </summary>
    [Theory]
    [InlineData(-5, 1)]
    [InlineData(22.5f, 2)]
    [InlineData(30, 3)]
    [InlineData(60, 5)]
    [InlineData(1800, 32)]
    [InlineData(7200, 60)]
    public void ThePriceFollowsTheLineBetweenItsPointsAndStaysLevelOutsideThem(float seconds, int gems)
    {
        var prices = new TimeToGemsService(new() { SecondsIntervals = [0, 60, 3600], GemsPerSecondsIntervals = [1, 5, 60] });

        Assert.Equal(gems, prices.GetGemsCost(seconds));
    }
}
