/*
 * Picks the written form of an attribute's value by its statistic's id and leaves the number work
 * to the formatting extensions. The prefix belongs to the chosen arm: MARKETING_DISCOUNT gets a
 * minus, a flat profit a plus, and the NO_ and INSTANT_ percentages none.
 */
using Billable.Engine.Localisation;
using Billable.Firm.Ui.Kit.Formats;

namespace Billable.Firm.Ui.Menus.Lawyers.Attributes;

/// <summary>Writes an attribute's value in the form that its statistic needs.</summary>
public sealed class UIAttributeFormatProvider(Localizer texts)
{
    private const int Decimals = 2;

    /// <summary>
    /// A null or unlisted statistic falls to the last arm, a percentage with a plus.
    /// </summary>
    public string FormatAttributeValue(UIAttributeModel row) =>
        row.Stat switch
        {
            "PROCEDURE_LESS_PARALEGAL" or "PROCEDURE_LESS_DETECTIVE" or "PROCEDURE_LESS_ARCHIVE" =>
                row.Value.FormatAsIntWithPrefix("-"),
            "PROFIT_TRAFFIC_ABSOLUTE" or "PROFIT_DIVORCE_ABSOLUTE" or "PROFIT_HACKING_ABSOLUTE" =>
                row.Value.FormatAsIntWithPrefix("+"),
            "NO_DOCUMENTS" or "INSTANT_TRAFFIC" or "INSTANT_DIVORCE" or "INSTANT_HACKING" =>
                row.Value.ToPercentageOptionalDecimals(Decimals),
            "MARKETING_DISCOUNT" => row.Value.ToPercentageOptionalDecimalsWithPrefix("-", Decimals),
            "SALARY" => ((double)row.Value).FormatAsHourlySalary(texts),
            _ => row.Value.ToPercentageOptionalDecimalsWithPrefix("+", Decimals),
        };
}
