using System.Globalization;

namespace Billable.Framework.Ui.Formatting;

/// <summary>
/// Writes numbers with the system's separators, or with blanks between groups. A half always rounds away from zero.
/// </summary>
public static class NumberExtensions
{
    private const double DecimalLimit = 7.9e28;

    private static readonly NumberFormatInfo SpaceSeparated = NumberFormatInfo.ReadOnly(new() { NumberGroupSeparator = " " });

    public static string ToDotSeparated(this int value, string format = "N0") =>
        value.ToString(format, CultureInfo.CurrentCulture);

    public static string ToDotSeparated(this float value, string format = "N2") =>
        Write(value, format, CultureInfo.CurrentCulture);

    public static string ToDotSeparated(this double value, string format = "N0") =>
        Write(value, format, CultureInfo.CurrentCulture);

    public static string ToSpaceSeparated(this int value, string format = "#,0") => value.ToString(format, SpaceSeparated);

    public static string ToSpaceSeparated(this float value, string format = "#,0.00") => Write(value, format, SpaceSeparated);

    public static string ToSpaceSeparated(this double value, string format = "#,0.00") => Write(value, format, SpaceSeparated);

    // Through decimal, because binary numbers are written with halves rounded to even, and 2.675 is a shade under its half.
    private static string Write(double value, string format, IFormatProvider culture) =>
        Math.Abs(value) < DecimalLimit ? ((decimal)value).ToString(format, culture) : value.ToString(format, culture);

    private static string Write(float value, string format, IFormatProvider culture) =>
        Math.Abs(value) < DecimalLimit ? ((decimal)value).ToString(format, culture) : value.ToString(format, culture);
}
