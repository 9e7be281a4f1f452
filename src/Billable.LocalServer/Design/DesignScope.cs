/*
 * Evaluates the values of design files against a set of names. A scope is never altered: Define
 * and Bind return a new one, so repetitions of a row can branch from the same scope without seeing
 * each other's names. Evaluate walks lists and maps and passes formulas to Formula, which comes
 * back through Lookup for the names it meets.
 */
using System.Collections.Immutable;
using System.Globalization;
using System.Text.RegularExpressions;
using Billable.Engine.Content;
using Newtonsoft.Json.Linq;

namespace Billable.LocalServer.Design;

/// <summary>
/// The names that a value in a design file may use. A name is worked out where it is used, not where it is defined,
/// so one formula, such as a price by stage, serves every row that defines the names it needs.
/// </summary>
internal sealed partial class DesignScope(ImmutableDictionary<string, Func<DesignScope, JToken>> names, int depth)
{
    private const int MaxDepth = 40;

    public static DesignScope Empty { get; } = new([], 0);

    /// <summary>
    /// A later definition replaces an earlier one of the same name. With price defined as "=stage *
    /// 10", a row that binds stage to 3 reads 30.
    /// </summary>
    public DesignScope Define(ContentNode? definitions) =>
        (definitions?.Entries ?? []).Aggregate(
            this,
            (scope, name) => scope.With(name.Key.Name, user => user.Evaluate(name.Value))
        );

    public DesignScope Bind(string name, JToken value) => With(name, _ => value);

    public JToken Lookup(string name, ContentOrigin origin)
    {
        var define = new Reference(name, origin).Resolve(names, "name");
        // The definition runs with the user's names, one level deeper. Forty nested lookups are
        // allowed; the next is reported as a circle before it can exhaust the stack.
        return depth < MaxDepth
            ? define(new DesignScope(names, depth + 1))
            : throw origin.Error($"'{name}' is defined by itself");
    }

    public bool Holds(ContentNode condition) =>
        Evaluate(condition) is { Type: JTokenType.Boolean } truth
            ? (bool)truth
            : throw condition.Origin.Error("expected true or false");

    public JArray Items(ContentNode list) => Evaluate(list) as JArray ?? throw list.Origin.Error("expected a list");

    public JToken Evaluate(ContentNode node)
    {
        if (node.IsList)
            return new JArray(node.Items.Select(Evaluate));
        if (!node.IsMap)
            return EvaluateText(node);
        if (node.Find("perLevel") is not { } value)
            return new JObject(node.Entries.Select(member => new JProperty(member.Key.Name, Evaluate(member.Value))));

        node.AllowOnly("perLevel");
        // With levels at 3, a perLevel of "=level * 10" becomes the list [10, 20, 30]. The name
        // levels must be in scope where the map is used.
        return new JArray(
            Enumerable.Range(1, (int)Lookup("levels", node.Origin)).Select(level => Bind("level", level).Evaluate(value))
        );
    }

    [GeneratedRegex(@"\$\(([^()]*)\)")]
    private static partial Regex Placeholder { get; }

    private DesignScope With(string name, Func<DesignScope, JToken> define) => new(names.SetItem(name, define), depth);

    private JToken EvaluateText(ContentNode node)
    {
        var text = node.Text;
        // Tested before the quotes are, so quoted text that begins with an equals sign is still a
        // formula. Quotes only keep true or 5 as text.
        if (text.StartsWith('='))
            return Formula.Evaluate(text[1..], this, node.Origin);
        if (!node.IsQuoted && bool.TryParse(text, out var truth))
            return truth;
        if (!node.IsQuoted && double.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out var number))
            return Formula.Number(number);
        // With level at 3, "gem_$(level)" becomes "gem_3". The pattern allows no parentheses
        // inside a placeholder, so one that holds a function call is left as written.
        return Placeholder.Replace(text, found => (string?)Formula.Evaluate(found.Groups[1].Value, this, node.Origin) ?? "");
    }
}
