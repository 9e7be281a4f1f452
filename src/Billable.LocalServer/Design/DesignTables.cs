using Billable.Engine.Content;
using Newtonsoft.Json.Linq;

namespace Billable.LocalServer.Design;

/// <summary>Expands the files of <c>content/design</c> into the game's tables. See <c>docs/design-data.md</c>.</summary>
public static class DesignTables
{
    private const string Let = "let";
    private const string Each = "each";
    private const string When = "when";
    private const string Rows = "rows";

    /// <summary>Every table by name, each a map from id to row, in the order written.</summary>
    public static JObject Load(ContentFolder content)
    {
        var files = content.List("design").Select(content.LoadTree).ToList();
        var shared = files.Aggregate(DesignScope.Empty, (scope, file) => scope.Define(file.Find(Let)));
        var tables = new JObject();
        foreach (var (name, entries) in files.SelectMany(file => file.Entries).Where(table => table.Key.Name != Let))
        {
            var table = (JObject)(tables[name.Name] ??= Marked(new JObject(), name.Origin));
            foreach (var entry in entries.Items)
                Expand(entry, shared, [], table);
        }

        return tables;
    }

    /// <summary>Where a table, a row or a field of <see cref="Load"/>'s result was written.</summary>
    public static ContentOrigin OriginOf(JToken token) =>
        token.AncestorsAndSelf().Select(part => part.Annotation<Mark>()).First(mark => mark is not null)!.Origin;

    private static void Expand(
        ContentNode entry, DesignScope outer, (Reference Key, ContentNode Value)[] inherited, JObject table)
    {
        (Reference, ContentNode)[] fields =
            [.. inherited, .. entry.Entries.Where(field => field.Key.Name is not (Let or Each or When or Rows))];
        foreach (var scope in Repetitions(entry, outer.Define(entry.Find(Let))))
        {
            if (entry.Find(When) is { } condition && !scope.Holds(condition))
                continue;
            if (entry.Find(Rows) is not { } rows)
                AddRow(entry.Origin, fields, scope, table);
            else
                rows.Items.ToList().ForEach(row => Expand(row, scope, fields, table));
        }
    }

    private static IEnumerable<DesignScope> Repetitions(ContentNode entry, DesignScope scope) =>
        (entry.Find(Each)?.Entries ?? []).Aggregate(
            (IEnumerable<DesignScope>)[scope],
            (scopes, loop) =>
                scopes.SelectMany(outer => outer.Items(loop.Value).Select(item => outer.Bind(loop.Key.Name, item))));

    private static void AddRow(
        ContentOrigin origin, (Reference Key, ContentNode Value)[] fields, DesignScope scope, JObject table)
    {
        var row = Marked(new JObject(), origin);
        foreach (var (key, value) in fields.Reverse().DistinctBy(field => field.Key.Name).Reverse())
            row.Add(Marked(new JProperty(key.Name, scope.Evaluate(value).DeepClone()), key.Origin));
        var id = (string?)row["id"] ?? throw origin.Error("'id' is missing");
        if (!table.TryAdd(id, row))
            throw origin.Error($"the id '{id}' is used twice");
    }

    private static T Marked<T>(T token, ContentOrigin origin) where T : JToken
    {
        token.AddAnnotation(new Mark(origin));
        return token;
    }

    private sealed record Mark(ContentOrigin Origin);
}
