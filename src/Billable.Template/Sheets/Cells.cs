/*
 * Cuts the leading number out of a cell with a regex and parses only that, so units or notes after
 * it do no harm.
 */
using System.Globalization;
using System.Text.RegularExpressions;

namespace Billable.Templates.Sheets;

/// <summary>Reads the number that a text begins with; null when it begins with none.</summary>
internal static partial class Cells
{
    /// <summary>
    /// "12 gems" gives 12; a number too large for an int gives null.
    /// </summary>
    public static int? Integer(string text) =>
        int.TryParse(LeadingInteger.Match(text).Value, CultureInfo.InvariantCulture, out var value) ? value : null;

    public static double? Real(string text) =>
        double.TryParse(LeadingReal.Match(text).Value, CultureInfo.InvariantCulture, out var value) ? value : null;

    [GeneratedRegex(@"^\s*[+-]?[0-9]+")]
    private static partial Regex LeadingInteger { get; }

    [GeneratedRegex(@"^\s*[+-]?([0-9]+\.?[0-9]*|\.[0-9]+)([eE][+-]?[0-9]+)?")]
    private static partial Regex LeadingReal { get; }
}
