/*
 * Tests the harness itself: DoTests runs the nested Mixed suite, which has one method for each
 * outcome, and the report is matched as text, while a separate theory checks the date conversion.
 */
namespace Billable.Buildings.Tests.Harness;

public sealed class HarnessTests
{
    [Fact]
    public void TheRunnerReportsEachKindOfOutcome()
    {
        var output = new StringWriter();

        Assert.False(DoTests.Run<Mixed>(output));

        Assert.Matches(@"testFails: failed: line \d+: 1 \+ 1: expected 3, actual 2", output.ToString());
        Assert.Contains("testThrows: error: System.Collections.Generic.KeyNotFoundException", output.ToString());
        Assert.Contains("testIdles: warning", output.ToString());
        // A scenario without expectations counts as failed, which makes three.
        Assert.Contains("1 passed, 3 failed", output.ToString());
    }

    /// <summary>
    /// Half a second before the epoch is -5,000,000 ticks, and integer division by 10,000,000 gives
    /// 0, where rounding down would give -1.
    /// </summary>
    [Theory]
    [InlineData(86_400, 86_400)]
    [InlineData(-0.5, 0)]
    public void TimestampsTruncateTowardZero(double seconds, long expected) =>
        Assert.Equal(expected, TestUtil.UnixTimestampFromDateTime(DateTime.UnixEpoch.AddSeconds(seconds)));

    private sealed class Mixed : Suite
    {
        public void testPasses() => Expect(2, 1 + 1);

        public void testFails() => Expect(3, 1 + 1);

        public void testThrows() => Controller.RequiresWorker("CASTLE");

        public void testIdles() => At(1);
    }
}
