/*
 * Checks the number formats shown to the player, with the culture fixed so that separators do not
 * depend on the machine.
 */
using System.Globalization;
using Billable.Firm.Ui.Kit.Formats;

namespace Billable.Firm.Tests.Ui;

public sealed class FirmFormattingTests
{
    public FirmFormattingTests() => CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;

    /// <summary>
    /// Decimals go from 1,000 on, and a half rounds up: 99.125 gives 99.13.
    /// </summary>
    [Theory]
    [InlineData(7, "7")]
    [InlineData(0.1f, "0.1")]
    [InlineData(99.125f, "99.13")]
    [InlineData(1000.5f, "1,001")]
    public void DecimalsAreWrittenOnlyWhereTheyMatter(float value, string expected) =>
        Assert.Equal(expected, value.ToDotSeparatedDefaultOptionalDecimals());

    [Fact]
    public void PercentagesHideBinaryNoiseAndTheRemainderWrapsBackwards()
    {
        Assert.Equal(
            ["12.5%", "+7%"],
            [0.125f.ToPercentageOptionalDecimals(1), 0.07f.ToPercentageOptionalDecimalsWithPrefix("+", 6)]
        );
        // The operator % would give -1 for the first; Mod keeps the result between 0 and 4.
        Assert.Equal([4, 2], [(-1).Mod(5), 7.Mod(5)]);
    }

    /// <summary>
    /// Numbers outside the range give an empty string, not an exception.
    /// </summary>
    [Theory]
    [InlineData(4, "IV")]
    [InlineData(1994, "MCMXCIV")]
    [InlineData(3999, "MMMCMXCIX")]
    [InlineData(4000, "")]
    [InlineData(0, "")]
    [InlineData(-3, "")]
    public void RomanNumeralsRunFrom1To3999(int number, string expected) => Assert.Equal(expected, number.ToRoman());
}
