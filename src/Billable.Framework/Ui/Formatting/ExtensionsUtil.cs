using Billable.Engine.Localisation;

namespace Billable.Framework.Ui.Formatting;

/// <summary>Writes amounts: in full below a hundred million, and from there on in a named unit.</summary>
public static class ExtensionsUtil
{
    private const double SmallestScaled = 1e8;
    /// <summary>
    /// A hair under 1000, so that an amount which the divisions leave just short of it still moves
    /// up a unit.
    /// </summary>
    private const double NextUnitFrom = 999.99999999;

    /// <summary>
    /// Indexed by the numeric value of UNIT, so the entries must keep the enum's order.
    /// </summary>
    private static readonly string[] ShortNames =
    [
        "M",
        "B",
        "T",
        "q",
        "Q",
        "s",
        "S",
        "o",
        "N",
        "d",
        "U",
        "D",
        "Td",
        "qd",
        "Qd",
        "sd",
        "Sd",
        "Od",
        "Nd",
        "V",
        "Uv",
        "Dv",
        "Tv",
        "qv",
        "Qv",
        "sv",
        "Sv",
        "Ov",
        "Nv",
        "Tg",
        "Ut",
        "Dt",
        "Tt",
        "qt",
        "Qt",
        "st",
        "St",
        "Ot",
        "Nt",
        "[X]",
    ];

    [Flags]
    private enum Style
    {
        Whole = 0,
        /// <summary>
        /// Two decimals for an amount below 100 that has no unit.
        /// </summary>
        DecimalsWhenSmall = 1,
        /// <summary>
        /// Three decimals once the amount has been scaled to a unit.
        /// </summary>
        DecimalsInUnit = 2,
        Decimals = DecimalsWhenSmall | DecimalsInUnit,
        LongName = 4,
    }

    /// <summary>How money is usually shown: 12.50, 1,234 or 123.457M.</summary>
    public static string ToShortUnitWithUnits(this double value, Localizer texts) =>
        value.ToShortUnit(texts, out var unit) + unit;

    /// <summary>The amount that this shows. Twice that also reads as twice, which twice a hidden fraction may not.</summary>
    public static double ToWritten(this double value)
    {
        var (scaled, unit) = ProcessUnit(value);
        var decimals =
            unit is not UNIT.NONE ? 3
            : value < 100 ? 2
            : 0;
        // The quotient value / scaled restores the unit's size: 123,456,789 scales to 123.456789,
        // rounds to 123.457 and returns as about 123,457,000. Zero is answered first, as 0 / 0
        // would give NaN.
        return scaled == 0 ? 0 : Math.Round(scaled, decimals, MidpointRounding.AwayFromZero) * (value / scaled);
    }

    /// <summary>A whole amount. One too large to write in full is as exact as usual, or 2.54 billion would read as 3.</summary>
    public static string ToNoDecimalsNoUnit(this double value, Localizer texts) =>
        Write(value, texts, Style.DecimalsInUnit, out var unit) + unit;

    public static string ToShortUnit(this double value, Localizer texts, out string unitStr) =>
        Write(value, texts, Style.Decimals, out unitStr);

    public static string ToShortNoDecimalsUnit(this double value, Localizer texts, out string unitStr) =>
        Write(value, texts, Style.Whole, out unitStr);

    /// <summary>
    /// Keeps decimals for small amounts alone: 12.5 gives 12.50, but 2.54 billion gives 3 with the
    /// unit B.
    /// </summary>
    public static string ToShortNoDecimalsInUnit(this double value, Localizer texts, out string unitStr) =>
        Write(value, texts, Style.DecimalsWhenSmall, out unitStr);

    public static string ToShortNeverDecimalsInUnit(this double value, Localizer texts, out string unitStr) =>
        Write(value, texts, Style.Whole, out unitStr);

    public static string ToLongUnit(this double value, Localizer texts, out string unitStr) =>
        Write(value, texts, Style.Decimals | Style.LongName, out unitStr);

    public static string ToLongNoDecimalsUnit(this double value, Localizer texts, out string unitStr) =>
        Write(value, texts, Style.LongName, out unitStr);

    /// <summary>
    /// The suffix lands in the unit string, so 2.5 billion yields "B/sec" and an amount without a
    /// unit just "/sec".
    /// </summary>
    public static string ToPerSecondUnit(this double value, Localizer texts, out string unitStr) =>
        Write(value, texts, Style.Decimals, out unitStr, "/sec");

    public static string ToNoDecimalsPerMinuteUnit(this double value, Localizer texts, out string unitStr) =>
        Write(value, texts, Style.Whole, out unitStr, "/min");

    public static string GetUnitShortName(UNIT unit) => ShortNames[(int)unit];

    /// <summary>
    /// The enum member's name is part of the text key: exactly 1 looks up CM_MILLION, 2.5 looks up
    /// CM_MILLIONS. Renaming a member therefore changes the key.
    /// </summary>
    public static string GetUnitLongName(double unitValue, UNIT unit, Localizer texts) =>
        texts.Get(unitValue == 1.0 ? $"CM_{unit}" : $"CM_{unit}S", TextSheets.Common);

    /// <summary>Picks an amount's unit and scales the amount to it. Negative amounts are never scaled.</summary>
    public static (double Scaled, UNIT Unit) ProcessUnit(double value)
    {
        if (value < SmallestScaled)
            return (value, UNIT.NONE);
        // Scaling starts in millions although the threshold is a hundred million, so the smallest
        // scaled amount is 100. For 2.5 billion, 2500 is divided once more and becomes 2.5 in the
        // next unit. The bound on the unit also ends the loop for infinity, which no division
        // brings down.
        var scaled = value / 1e6;
        var unit = UNIT.MILLION;
        for (; scaled >= NextUnitFrom && unit < UNIT.A_LOT; unit++)
            scaled /= 1000;
        return (scaled, unit);
    }

    private static string Write(double value, Localizer texts, Style style, out string unitStr, string suffix = "")
    {
        var (scaled, unit) = ProcessUnit(value);
        switch (unit)
        {
            // A phrase replaces the number here, and the unit stays empty, without even the
            // suffix, so that callers can still join the two.
            case UNIT.A_LOT:
                unitStr = "";
                return texts.Get("CM_A_LOT", TextSheets.Common);
            case UNIT.NONE:
                unitStr = suffix;
                return value.ToDotSeparated(style.HasFlag(Style.DecimalsWhenSmall) && value < 100 ? "N2" : "N0");
            default:
                unitStr =
                    (style.HasFlag(Style.LongName) ? GetUnitLongName(scaled, unit, texts) : GetUnitShortName(unit)) + suffix;
                // As a float the amount becomes a decimal of about seven significant digits, which
                // covers three before the point and three after, and sheds the noise of the
                // divisions before rounding.
                return ((float)scaled).ToDotSeparated(style.HasFlag(Style.DecimalsInUnit) ? "N3" : "N0");
        }
    }
}
