/*
 * Checks how amounts of money and lengths of time are written as text. The formatting methods take
 * their unit names from the stage's localizer, and the number separators are pinned by setting the
 * culture before each test. Most cases sit at the edges where the style changes: a new unit,
 * dropped decimals, an empty unit or a limit on their number.
 */
using System.Globalization;
using Billable.Engine.Localisation;
using Billable.Framework.Ui.Formatting;
using Billable.Testing;
using static Billable.Framework.Ui.Formatting.TIME_UNIT;

namespace Billable.Framework.Tests.Ui;

public sealed class FormattingTests : IDisposable
{
    private readonly TestStage _stage = new();

    /// <summary>
    /// The expected strings use a point for decimals and a comma for thousands, which would differ
    /// under another culture.
    /// </summary>
    public FormattingTests() => CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;

    private Localizer Texts => _stage.Get<Localizer>();

    public void Dispose() => _stage.Dispose();

    /// <summary>
    /// Decimals go from a thousand up, and units start at a hundred million: 123,456,789 is
    /// 123.456789 million, written 123.457M. The double nearest 2.675 is slightly below it, yet
    /// 2.68 is expected, so plain rounding of the binary value would fail. A negative amount gets
    /// no unit, however large.
    /// </summary>
    [Theory]
    [InlineData(12.5, "12.50")]
    [InlineData(0.125, "0.13")]
    [InlineData(2.675, "2.68")]
    [InlineData(1_234.5, "1,235")]
    [InlineData(99_999_999, "99,999,999")]
    [InlineData(123_456_789, "123.457M")]
    [InlineData(1e12, "1.000T")]
    [InlineData(2e120, "2.000Nt")]
    [InlineData(1e125, "A lot")]
    [InlineData(double.PositiveInfinity, "A lot")]
    [InlineData(-250_000_000, "-250,000,000.00")]
    public void MoneyTakesAUnitFromAHundredMillionAndRoundsHalvesUp(double amount, string expected) =>
        Assert.Equal(expected, amount.ToShortUnitWithUnits(Texts));

    /// <summary>
    /// ToWritten rounds to what is displayed before any arithmetic. Doubling 329,452.49 directly
    /// gives 658,904.98, shown as 658,905, which looks wrong beside 329,452; doubling the written
    /// value gives 658,904.
    /// </summary>
    [Theory]
    [InlineData(12.34, "12.34", "24.68")]
    [InlineData(329_452.49, "329,452", "658,904")]
    [InlineData(123_456_600, "123.457M", "246.914M")]
    [InlineData(1_234_500_600, "1.235B", "2.470B")]
    public void TwiceAWrittenAmountIsSeenToBeTwiceIt(double amount, string once, string twice)
    {
        var written = amount.ToWritten();
        Assert.Equal(once, written.ToShortUnitWithUnits(Texts));
        Assert.Equal(twice, (2 * written).ToShortUnitWithUnits(Texts));
    }

    [Fact]
    public void TheOtherStylesDifferInDecimalsAndUnit()
    {
        Assert.Equal("3", 2.5e9.ToShortNoDecimalsUnit(Texts, out var unit));
        Assert.Equal("B", unit);
        Assert.Equal("1.50", 1.5.ToShortNoDecimalsInUnit(Texts, out unit));
        Assert.Equal("", unit);
        Assert.Equal("2.500", 2.5e9.ToLongUnit(Texts, out unit));
        Assert.Equal("billion", unit);
        Assert.Equal("200.000", 2e8.ToPerSecondUnit(Texts, out unit));
        Assert.Equal("M/sec", unit);
        Assert.Equal("50", 50.0.ToNoDecimalsPerMinuteUnit(Texts, out unit));
        Assert.Equal("/min", unit);
        Assert.Equal("13", 12.5.ToNoDecimalsNoUnit(Texts));
        // Large amounts keep their unit and three decimals even here; only small ones lose both.
        Assert.Equal("2.540B", 2.54e9.ToNoDecimalsNoUnit(Texts));
        Assert.Equal("1 234.50", 1234.5f.ToSpaceSeparated());
    }

    [Fact]
    public void EveryUnitHasBothLongNames()
    {
        for (var unit = UNIT.MILLION; unit < UNIT.A_LOT; unit++)
            _ = ExtensionsUtil.GetUnitLongName(1, unit, Texts) + ExtensionsUtil.GetUnitLongName(2, unit, Texts);

        Assert.Empty(Texts.Misses);
    }

    /// <summary>
    /// A limit of -1 means none, and empty units do not use it up: 3605 seconds with two units is
    /// "1h 5s". Fractions are cut, not rounded. If nothing is left, the lowest unit shows zero, as
    /// in "0m", but a lowest unit above the highest gives an empty string.
    /// </summary>
    [Theory]
    [InlineData(3725, -1, SECOND, DAY, "1h 2m 5s")]
    [InlineData(3725, 2, SECOND, DAY, "1h 2m")]
    [InlineData(3605, 2, SECOND, DAY, "1h 5s")]
    [InlineData(86_400, -1, SECOND, DAY, "1d")]
    [InlineData(86_400, -1, SECOND, HOUR, "24h")]
    [InlineData(0, -1, SECOND, DAY, "0s")]
    [InlineData(59.9f, -1, SECOND, DAY, "59s")]
    [InlineData(59, -1, MINUTE, DAY, "0m")]
    [InlineData(59, -1, DAY, SECOND, "")]
    public void ShortTimesSkipEmptyUnits(float seconds, int maxUnits, TIME_UNIT lowest, TIME_UNIT highest, string expected) =>
        Assert.Equal(expected, seconds.ToShortReadableTime(Texts, maxUnits, lowest, highest));

    [Fact]
    public void LongTimesAgreeInNumberAndClocksPadAllButTheirFirstUnit()
    {
        Assert.Equal("1 hour 2 minutes 5 seconds", TimeSpan.FromSeconds(3725).ToLongReadableTime(Texts));
        // Minutes are the highest unit unless told otherwise, so 3725 seconds is 62 minutes and 5
        // seconds; with hours allowed it becomes 1:02:05. The first unit is not padded and minutes
        // appear even when zero.
        Assert.Equal(["62:05", "1:02:05", "0:05"], [3725.ToCronometer(), 3725.ToCronometer(SECOND, HOUR), 5.ToCronometer()]);
    }
}
