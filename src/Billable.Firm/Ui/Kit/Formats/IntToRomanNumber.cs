/*
 * Builds the numeral greedily, taking each value of a descending table as often as it fits.
 */
using System.Text;

namespace Billable.Firm.Ui.Kit.Formats;

/// <summary>Roman numerals, for tiers and levels.</summary>
public static class IntToRomanNumber
{
    private const int Largest = 3999;

    /// <summary>
    /// The descending order and the subtractive pairs both matter: without the entry for 4, it
    /// would come out as IIII.
    /// </summary>
    private static readonly (int Value, string Symbol)[] Numerals =
    [
        (1000, "M"),
        (900, "CM"),
        (500, "D"),
        (400, "CD"),
        (100, "C"),
        (90, "XC"),
        (50, "L"),
        (40, "XL"),
        (10, "X"),
        (9, "IX"),
        (5, "V"),
        (4, "IV"),
        (1, "I"),
    ];

    /// <summary>Empty for a number that has no numeral.</summary>
    public static string ToRoman(this int number)
    {
        // Zero and negative numbers need no check, since no value fits them and the text stays
        // empty.
        if (number > Largest)
            return "";
        var text = new StringBuilder();
        foreach (var (value, symbol) in Numerals)
        {
            // For 1994, M leaves 994, CM leaves 94, XC leaves 4 and IV leaves 0, which gives
            // MCMXCIV.
            for (; number >= value; number -= value)
                text.Append(symbol);
        }

        return text.ToString();
    }
}
