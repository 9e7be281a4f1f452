namespace Billable.Framework.Core.Utilities;

/// <summary>Searches of maps by value, in the map's own order. Where nothing matches, the answer is the type's default.</summary>
public static class CollectionUtils
{
    extension<TKey, TValue>(IEnumerable<KeyValuePair<TKey, TValue>> map)
    {
        public TKey? FindKey(Predicate<TValue> predicate) => map.FirstOrDefault(entry => predicate(entry.Value)).Key;

        public TValue? FindValue(Predicate<TValue> predicate) => map.FirstOrDefault(entry => predicate(entry.Value)).Value;

        public List<TKey> FindAllKeys(Predicate<TValue> predicate) =>
            [.. map.Where(entry => predicate(entry.Value)).Select(entry => entry.Key)];

        public List<TValue> FindAllValues(Predicate<TValue> predicate) =>
            [.. map.Select(entry => entry.Value).Where(value => predicate(value))];
    }

    public static string ToReadableString<T>(this IEnumerable<T> enumerable, string separator) =>
        string.Join(separator, enumerable);
}
