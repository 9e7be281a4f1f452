/*
 * Turns design files into tables of finished rows. Load gathers the shared names of all files
 * first, then Expand turns each entry into rows that still hold unevaluated fields with their
 * scope, and AddRow evaluates them into the table. Tables, rows and fields are annotated with
 * their origin on the way, which OriginOf later finds by climbing from a token to the nearest
 * mark.
 */
using Billable.Engine.Content;
using Newtonsoft.Json.Linq;

namespace Billable.LocalServer.Design;

/// <summary>Expands the files of <c>content/design</c> into the game's tables. See <c>docs/guide/design-data.md</c>.</summary>
public static class DesignTables
{
    private const string Let = "let";
    private const string Each = "each";
    private const string When = "when";
    private const string Rows = "rows";
    private const string SortBy = "sortBy";

    /// <summary>Every table by name, each a map from id to row, in the order written.</summary>
    public static JObject Load(ContentFolder content)
    {
        var files = content.List("design").Select(content.LoadTree).ToList();
        // All files are read before any row is built, so a table may use a shared name from a
        // later file. If two files define one name, the later file wins.
        var shared = files.Aggregate(DesignScope.Empty, (scope, file) => scope.Define(file.Find(Let)));
        var tables = new JObject();
        foreach (var (name, entries) in files.SelectMany(file => file.Entries).Where(table => table.Key.Name != Let))
        {
            // Several files may add to one table; it keeps the origin of the first.
            var table = (JObject)(tables[name.Name] ??= Marked(new JObject(), name.Origin));
            foreach (var row in entries.Items.SelectMany(entry => Expand(entry, shared, [])))
                AddRow(row, table);
        }

        return tables;
    }

    /// <summary>Where a table, a row or a field of <see cref="Load"/>'s result was written.</summary>
    public static ContentOrigin OriginOf(JToken token) =>
        token.AncestorsAndSelf().Select(part => part.Annotation<Mark>()).First(mark => mark is not null)!.Origin;

    /// <summary>
    /// Names defined by the entry are in scope for its loops, condition and nested rows. Inherited
    /// fields come before the entry's own, which lets AddRow prefer the inner ones. An entry
    /// without nested rows gives one row per repetition that passes the condition.
    /// </summary>
    private static IEnumerable<Row> Expand(ContentNode entry, DesignScope outer, (Reference Key, ContentNode Value)[] inherited)
    {
        (Reference, ContentNode)[] fields =
        [
            .. inherited,
            .. entry.Entries.Where(field => field.Key.Name is not (Let or Each or When or Rows or SortBy)),
        ];
        var rows = Repetitions(entry, outer.Define(entry.Find(Let)))
            .Where(scope => entry.Find(When) is not { } condition || scope.Holds(condition))
            .SelectMany(scope =>
                entry.Find(Rows)?.Items.SelectMany(row => Expand(row, scope, fields)) ?? [new Row(entry.Origin, fields, scope)]
            );
        // Sorts the nested rows of all repetitions together, each by the key in its own scope.
        // Equal keys keep their written order.
        return entry.Find(SortBy) is { } key ? rows.OrderBy(row => (double)row.Scope.Evaluate(key)) : rows;
    }

    /// <summary>
    /// Later loops run inside earlier ones, and their lists may use the earlier names. Stages 1..2
    /// and levels 1..3 give six scopes, with the level changing fastest. Without loops the scope
    /// itself is the only result.
    /// </summary>
    private static IEnumerable<DesignScope> Repetitions(ContentNode entry, DesignScope scope) =>
        (entry.Find(Each)?.Entries ?? []).Aggregate(
            (IEnumerable<DesignScope>)[scope],
            (scopes, loop) => scopes.SelectMany(outer => outer.Items(loop.Value).Select(item => outer.Bind(loop.Key.Name, item)))
        );

    private static void AddRow(Row source, JObject table)
    {
        var (origin, fields, scope) = source;
        var row = Marked(new JObject(), origin);
        // The last field of a name wins, at its own place: id, a=1, b, a=2 leaves id, b, a=2. The
        // clone stops a row from adopting a value that a loop name still holds for other rows.
        foreach (var (key, value) in fields.Reverse().DistinctBy(field => field.Key.Name).Reverse())
            row.Add(Marked(new JProperty(key.Name, scope.Evaluate(value).DeepClone()), key.Origin));
        var id = (string?)row["id"] ?? throw origin.Error("'id' is missing");
        // Ids are compared as text across all files that add to the table, so 3 and "3" collide.
        if (!table.TryAdd(id, row))
            throw origin.Error($"the id '{id}' is used twice");
    }

    private static T Marked<T>(T token, ContentOrigin origin)
        where T : JToken
    {
        token.AddAnnotation(new Mark(origin));
        return token;
    }

    private sealed record Row(ContentOrigin Origin, (Reference Key, ContentNode Value)[] Fields, DesignScope Scope);

    private sealed record Mark(ContentOrigin Origin);
}
