using System.Globalization;
using System.Text.RegularExpressions;

namespace Billable.Engine.Animation;

/// <summary>A way from one state, or from any when <paramref name="From"/> is null, to another.</summary>
internal sealed record Transition(string? From, string To, Condition[] Conditions, int[] Triggers, bool AtEnd, float? Fade)
{
    /// <summary>
    /// A transition from any state leads back into the current one only on a trigger; otherwise it would on every frame.
    /// </summary>
    public bool Leaves(string state) => From is null ? To != state || Triggers.Length > 0 : From == state;

    public bool IsOpen(float[] values)
    {
        foreach (var condition in Conditions)
        {
            if (!condition.Holds(values))
                return false;
        }

        return true;
    }
}

/// <summary>A test of one parameter. Bools and triggers are held as 0 and 1.</summary>
internal readonly partial record struct Condition(int Parameter, string Operator, float Operand)
{
    [GeneratedRegex(@"^(?:(?<not>not +)?(?<name>\w+)|(?<name>\w+) *(?<operator>==|!=|<|>) *(?<operand>-?\d+(?:\.\d+)?))$")]
    private static partial Regex Syntax { get; }

    /// <summary>Reads <c>name</c>, <c>not name</c> or a comparison such as <c>name == 2</c>.</summary>
    public static Condition Parse(string text, Func<string, int> indexOfParameter)
    {
        if (Syntax.Match(text) is not { Success: true, Groups: var parts })
            throw new ArgumentException($"'{text}' is not a condition");
        var parameter = indexOfParameter(parts["name"].Value);
        return parts["operator"].Success
            ? new Condition(parameter, parts["operator"].Value, float.Parse(parts["operand"].Value, CultureInfo.InvariantCulture))
            : new Condition(parameter, parts["not"].Success ? "==" : "!=", 0);
    }

    public bool Holds(float[] values) =>
        Operator switch
        {
            "==" => values[Parameter] == Operand,
            "!=" => values[Parameter] != Operand,
            "<" => values[Parameter] < Operand,
            _ => values[Parameter] > Operand,
        };
}
