/*
 * Builds modifiers from numbers or from a short text whose first character picks the kind. The
 * subtracting forms are the adding and multiplying ones with the sign turned, so no separate
 * classes are needed. Parsed modifiers have an empty ID.
 */
using System.Globalization;

namespace Billable.Templates.Stats;

/// <summary>Makes modifiers, also from the short texts of the design data.</summary>
public static class StatModifierFactory
{
    public static StatModifier CreateAddModifier(
        StatType type,
        string id,
        float value,
        bool permanent,
        EStatValueType valueType
    ) => new AddStatModifier(type, id, value, permanent, valueType);

    public static StatModifier CreateSubModifier(
        StatType type,
        string id,
        float value,
        bool permanent,
        EStatValueType valueType
    ) => CreateAddModifier(type, id, -value, permanent, valueType);

    public static StatModifier CreateMultModifier(
        StatType type,
        string id,
        float value,
        bool permanent,
        EStatValueType valueType
    ) => new MultiplyStatModifier(type, id, value, permanent, valueType);

    /// <summary>
    /// A value of 0.25 takes away a quarter of the layer below.
    /// </summary>
    public static StatModifier CreateSubMultModifier(
        StatType type,
        string id,
        float value,
        bool permanent,
        EStatValueType valueType
    ) => CreateMultModifier(type, id, -value, permanent, valueType);

    /// <summary>Reads "12" (add), "*0.25" (multiply) or "%10" (a percentage, always of the modified layer).</summary>
    public static StatModifier Parse(string v, StatType type, bool permanent, bool round, EStatValueType valueType)
    {
        // No mark is found in an empty text, which then fails to parse below.
        var mark = v is ['%' or '*', ..] ? v[0] : default(char?);
        // Text that is not a number gives a modifier that changes nothing, not an exception.
        // Invariant culture makes the point the decimal sign on every machine.
        if (!float.TryParse(mark is null ? v : v[1..], CultureInfo.InvariantCulture, out var value))
            return StatModifier.NullModifier;

        // Over a layer of 128, "12" adds 12, "*0.25" adds 32 and "%10" adds 12.8, or 13 when
        // rounded.
        return mark switch
        {
            '%' when round => new RoundedPercentageStatModifier(type, "", value, permanent, EStatValueType.Modified),
            '%' => new PercentageStatModifier(type, "", value, permanent, EStatValueType.Modified),
            '*' => CreateMultModifier(type, "", value, permanent, valueType),
            _ => CreateAddModifier(type, "", value, permanent, valueType),
        };
    }
}
