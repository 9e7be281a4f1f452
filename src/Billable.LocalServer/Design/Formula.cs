/*
 * Parses and evaluates a formula in one pass, without building a tree. Evaluate splits the text
 * into a queue of tokens, and Binary, Primary and Selections consume it from the front while they
 * compute, so the order in which they read tokens is the grammar. Names are resolved through the
 * scope, which may start further formulas. Errors are reported at the origin of the design value.
 */
using System.Collections.Concurrent;
using System.Globalization;
using System.Text.RegularExpressions;
using Billable.Engine.Content;
using Newtonsoft.Json.Linq;

namespace Billable.LocalServer.Design;

/// <summary>Works out one formula of a design file by recursive descent.</summary>
internal sealed partial class Formula
{
    /// <summary>
    /// The index is the rank: operators in a later row bind more tightly.
    /// </summary>
    private static readonly string[][] Operators =
    [
        ["<", ">", "<=", ">=", "=="],
        [".."],
        ["+", "-"],
        ["*", "/", "%"],
        ["^"],
    ];

    // A few hundred formulas are worked out some ten thousand times.
    private static readonly ConcurrentDictionary<string, string[]> TokensByText = new();

    private readonly Queue<string> _tokens;
    private readonly DesignScope _scope;
    private readonly ContentOrigin _origin;

    private Formula(string text, DesignScope scope, ContentOrigin origin)
    {
        // The queue copies the cached array, so consuming tokens leaves the cache intact for the
        // next use of the same text.
        _tokens = new(TokensByText.GetOrAdd(text, static formula => [.. Token.Matches(formula).Select(token => token.Value)]));
        _scope = scope;
        _origin = origin;
    }

    public static JToken Evaluate(string text, DesignScope scope, ContentOrigin origin)
    {
        var formula = new Formula(text, scope, origin);
        var value = formula.Binary(0);
        // Leftover tokens mean that the text held more than one expression, as in "2 3".
        return formula._tokens.Count == 0 ? value : throw origin.Error($"unexpected '{formula._tokens.Peek()}'");
    }

    /// <summary>Whole numbers are written without a point, since the client reads many of them into integers.</summary>
    public static JToken Number(double value) =>
        double.IsInteger(value) && Math.Abs(value) < 1e15 ? new JValue((long)value) : new JValue(Math.Round(value, 6));

    /// <summary>
    /// The order of the alternatives matters: two-character signs must be tried before single ones.
    /// "1..3" splits into 1, .. and 3, because a decimal point needs a digit after it. Spaces match
    /// nothing and drop out.
    /// </summary>
    [GeneratedRegex(@"\d+(\.\d+)?|\w+|\.\.|[<>=]=|\S")]
    private static partial Regex Token { get; }

    /// <summary>A whole number with two significant digits, as a price tag would have.</summary>
    private static double Nice(double value)
    {
        // For 1234 the step is 10^(3 - 1) = 100, and 12.34 rounds to 12, giving 1200. Below 100
        // the step is 1. The inner Max keeps zero and negative values away from the logarithm.
        var step = Math.Pow(10, Math.Max(0, Math.Floor(Math.Log10(Math.Max(value, 1))) - 1));
        return Math.Round(value / step) * step;
    }

    /// <summary>
    /// Each operand is read at the next rank, so in 2 + 3 * 4 the product is finished before the
    /// sum. The loop groups equal ranks from the left: 8 - 3 - 2 is 3, and 2 ^ 3 ^ 2 is 64.
    /// </summary>
    private JToken Binary(int rank)
    {
        if (rank == Operators.Length)
            return Selections(Primary());
        var value = Binary(rank + 1);
        while (_tokens.TryPeek(out var next) && Operators[rank].Contains(next))
            value = Apply(_tokens.Dequeue(), AsNumber(value), AsNumber(Binary(rank + 1)));
        return value;
    }

    /// <summary>
    /// A range includes both ends: 1..3 gives [1, 2, 3] and 1..0 an empty list. The last case
    /// stands for "==", so a sign added to the operator table needs a case of its own here.
    /// </summary>
    private static JToken Apply(string sign, double left, double right) =>
        sign switch
        {
            "+" => Number(left + right),
            "-" => Number(left - right),
            "*" => Number(left * right),
            "/" => Number(left / right),
            "%" => Number(left % right),
            "^" => Number(Math.Pow(left, right)),
            ".." => new JArray(Enumerable.Range((int)left, (int)(right - left + 1))),
            "<" => left < right,
            ">" => left > right,
            "<=" => left <= right,
            ">=" => left >= right,
            _ => left == right,
        };

    private JToken Primary()
    {
        var token = Next();
        if (token == "(")
            return Closed(Binary(0), ")");
        if (char.IsAsciiDigit(token[0]))
            return Number(double.Parse(token, CultureInfo.InvariantCulture));
        // A word is a function only when a bracket follows; otherwise it is a name from the scope.
        if (!Accept("("))
            return _scope.Lookup(token, _origin);

        List<double> arguments = [AsNumber(Binary(0))];
        while (Accept(","))
            arguments.Add(AsNumber(Binary(0)));
        var result = token switch
        {
            "nice" => Nice(arguments[0]),
            "round" => Math.Round(arguments[0]),
            "min" => arguments.Min(),
            "max" => arguments.Max(),
            _ => throw _origin.Error($"unknown function '{token}'"),
        };
        return Closed(Number(result), ")");
    }

    /// <summary>Members of a map, and items of a list counted from 1, like levels.</summary>
    private JToken Selections(JToken value)
    {
        // Calls itself on what it selected, so chains such as stages[2].price work.
        if (Accept("."))
        {
            var member = Next();
            return Selections((value as JObject)?[member] ?? throw _origin.Error($"unknown member '{member}'"));
        }

        if (!Accept("["))
            return value;
        var place = (int)AsNumber(Closed(Binary(0), "]"));
        // Item 1 is the first. Place 0 becomes index -1, which yields null and so the same error
        // as a place past the end.
        return Selections((value as JArray)?.ElementAtOrDefault(place - 1) ?? throw _origin.Error($"there is no item {place}"));
    }

    private double AsNumber(JToken value) =>
        value.Type is JTokenType.Integer or JTokenType.Float ? (double)value : throw _origin.Error($"'{value}' is not a number");

    /// <summary>
    /// The argument is evaluated before the call, so the inner tokens are already consumed when the
    /// bracket is checked.
    /// </summary>
    private JToken Closed(JToken value, string bracket) => Accept(bracket) ? value : throw _origin.Error($"expected '{bracket}'");

    private string Next() => _tokens.TryDequeue(out var token) ? token : throw _origin.Error("the formula ends too soon");

    /// <summary>
    /// Removes the token only if it matches, so a caller can try one alternative after another.
    /// </summary>
    private bool Accept(string token) => _tokens.TryPeek(out var next) && next == token && _tokens.TryDequeue(out _);
}
