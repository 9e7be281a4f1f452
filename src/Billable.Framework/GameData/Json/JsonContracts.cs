using Newtonsoft.Json.Serialization;

namespace Billable.Framework.GameData.Json;

/// <summary>What the JSON reader works out about a type when it first meets it.</summary>
public static class JsonContracts
{
    /// <summary>Works it out ahead of need, for these types and all that they hold. Safe from any thread.</summary>
    public static void Prepare(params IEnumerable<Type> roots)
    {
        var waiting = new Queue<Type?>(roots);
        var seen = new HashSet<Type>();
        while (waiting.TryDequeue(out var type))
        {
            if (type is null || !seen.Add(type))
                continue;
            IEnumerable<Type?> held = DataContractResolver.Instance.ResolveContract(type) switch
            {
                JsonObjectContract record => record
                    .Properties.Where(member => !member.Ignored)
                    .Select(member => member.PropertyType),
                JsonDictionaryContract map => [map.DictionaryValueType],
                JsonArrayContract list => [list.CollectionItemType],
                _ => [],
            };
            foreach (var part in held)
                waiting.Enqueue(part);
        }
    }
}
