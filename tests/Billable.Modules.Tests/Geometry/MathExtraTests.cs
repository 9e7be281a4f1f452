/*
 * Pins down the geometry, rating and ordering helpers of MathExtra with inputs small enough to
 * check by hand.
 */
using System.Numerics;
using Billable.Modules.Geometry;

namespace Billable.Modules.Tests.Geometry;

public sealed class MathExtraTests
{
    [Fact]
    public void PolygonsWorkInEitherWinding()
    {
        Vector2[] square = [new(1, 1), new(3, 1), new(3, 3), new(1, 3)];

        foreach (var polygon in new[] { square, [.. Enumerable.Reverse(square)] })
        {
            Assert.Equal(new Vector2(2), MathExtra.GetCentroid(polygon));
            Assert.True(MathExtra.PolyContainsPoint(polygon, new Vector2(2)));
            Assert.False(MathExtra.PolyContainsPoint(polygon, new Vector2(0, 2)));
        }
    }

    /// <summary>
    /// The two results sum to 20. With a lead of 400 points the expected score is about 0.91, so a
    /// win earns 20 * 0.09, rounded to 2, and a loss costs 18.
    /// </summary>
    [Theory]
    [InlineData(1000, 1000, 10, 10)]
    [InlineData(1400, 1000, 2, 18)]
    [InlineData(1000, 1400, 18, 2)]
    public void RatingsAlwaysStakeTwentyPoints(int local, int opponent, int win, int loss) =>
        Assert.Equal([win, loss], MathExtra.EloCalculator(local, opponent));

    /// <summary>
    /// The wanted angle is shifted by whole turns: from 350 to 10 the result is 370, so moving
    /// there covers 20 degrees instead of 340.
    /// </summary>
    [Theory]
    [InlineData(350, 10, 370)]
    [InlineData(10, 350, -10)]
    [InlineData(0, 180, 180)]
    public void AnglesGoTheShortWay(float current, float wanted, float nearest) =>
        Assert.Equal(nearest, MathExtra.AnguloMasCercano(current, wanted));

    [Fact]
    public void LinesMeetUnlessTheyAreSkew()
    {
        // Lines are given as point and direction and run both ways: the second starts at z = 5
        // heading away, yet meets the first at z = 0. Raised by 1 in y, it misses.
        Assert.True(MathExtra.LineToLineIntersection(Vector3.Zero, Vector3.UnitX, new(2, 0, 5), Vector3.UnitZ, out var point));
        Assert.Equal(new Vector3(2, 0, 0), point);
        Assert.False(MathExtra.LineToLineIntersection(Vector3.Zero, Vector3.UnitX, new(2, 1, 5), Vector3.UnitZ, out _));
    }

    [Fact]
    public void AnArcPeaksHalfwayAndAThrowTakesTheHighOneOrNone()
    {
        var end = new Vector3(10, 0, 0);

        Assert.Equal(new Vector3(5, 3, 0), MathExtra.Parabola(Vector3.Zero, end, height: 3, t: 0.5f));
        // Two angles reach 10 units at speed 14, about 15 and 75 degrees, and the steeper is
        // returned. Speed 5 carries about 2.5 units at most, so the result is 0.
        Assert.Equal(75, Math.Abs(MathExtra.BallisticPath(Vector3.Zero, end, speed: 14)), tolerance: 0.1f);
        Assert.Equal(0, MathExtra.BallisticPath(Vector3.Zero, end, speed: 5));
    }

    /// <summary>
    /// Numbers come in pairs that step outwards from the middle, which therefore appears twice: 2
    /// 2, 1 3, 0 4.
    /// </summary>
    [Theory]
    [InlineData(4, new[] { 2, 2, 1, 3, 0, 4 })]
    [InlineData(3, new[] { 1, 1, 0, 2 })]
    public void NumbersSpreadFromTheMiddle(int end, int[] numbers) =>
        Assert.Equal(numbers, MathExtra.NumbersFromCenterToEdge(0, end));
}
