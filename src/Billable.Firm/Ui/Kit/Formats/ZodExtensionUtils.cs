using System.Globalization;
using Billable.Engine.Localisation;
using Billable.Framework.Ui;
using Billable.Framework.Ui.Formatting;

namespace Billable.Firm.Ui.Kit.Formats;

/// <summary>The firm's own ways with numbers: decimals only where there are some, percentages and salaries.</summary>
public static class ZodExtensionUtils
{
    /// <summary>
    /// Two decimals give "#,0.##", in which 1.50 shows one decimal and 2 shows none; zero or fewer
    /// give "#,0", without a decimal part.
    /// </summary>
    public static string GetOptionalDecimalsFormat(int decimals) => decimals <= 0 ? "#,0" : "#,0." + new string('#', decimals);

    public static string ToDotSeparatedOptionalDecimals(this float value, int decimals) =>
        value.ToDotSeparated(GetOptionalDecimalsFormat(decimals));

    public static string ToDotSeparatedOptionalDecimals(this double value, int decimals) =>
        value.ToDotSeparated(GetOptionalDecimalsFormat(decimals));

    public static string ToDotSeparatedOptionalDecimalsWithPrefix(this float value, string prefix, int decimals) =>
        prefix + value.ToDotSeparatedOptionalDecimals(decimals);

    /// <summary>
    /// Up to two decimals below 100 and none from there on. The sign is not set aside, so -250.5
    /// also counts as below 100 and keeps its decimal.
    /// </summary>
    public static string ToDotSeparatedDefaultOptionalDecimals(this float value) =>
        value.ToDotSeparatedOptionalDecimals(value < 100 ? 2 : 0);

    public static string ToDotSeparatedDefaultOptionalDecimals(this double value) =>
        value.ToDotSeparatedOptionalDecimals(value < 100 ? 2 : 0);

    /// <summary>
    /// Scales the fraction here, because the format has no percent sign to do it: 0.125 becomes
    /// 12.5 before the symbol is added.
    /// </summary>
    public static string ToPercentageOptionalDecimals(this float value, int decimals, bool addPercentageSymbol = true) =>
        (value * 100).ToDotSeparatedOptionalDecimals(decimals) + (addPercentageSymbol ? "%" : "");

    public static string ToPercentageOptionalDecimalsWithPrefix(this float value, string prefix, int decimals) =>
        prefix + value.ToPercentageOptionalDecimals(decimals);

    /// <summary>
    /// The P format multiplies by 100 and adds the symbol itself, so the value goes in as a plain
    /// fraction. It keeps trailing zeros, unlike the optional decimals.
    /// </summary>
    public static string ToPercentageWithDecimals(this float value, int decimals) => value.ToDotSeparated($"P{decimals}");

    /// <summary>
    /// Rounds down and not towards zero: 2.9 gives 2, but -0.5 gives -1.
    /// </summary>
    public static string FormatAsInt(this float value) => ((int)MathF.Floor(value)).ToString(CultureInfo.CurrentCulture);

    public static string FormatAsIntWithPrefix(this float value, string prefix) => prefix + value.FormatAsInt();

    /// <summary>
    /// The minus sign is added here, so the salary is to be passed as a positive amount.
    /// </summary>
    public static string FormatAsHourlySalary(this double value, Localizer texts) =>
        $"-{value.ToDotSeparatedDefaultOptionalDecimals()}{texts.Get("CM_PER_HOUR", TextSheets.Common)}";

    public static string ToDotSeparatedWithPrefix(this int value, string prefix) => prefix + value.ToDotSeparated();

    /// <summary>A remainder with the sign of <paramref name="n"/>, for indexes that wrap both ways.</summary>
    public static int Mod(this int a, int n) => a - (n * (int)MathF.Floor((float)a / n));
}
