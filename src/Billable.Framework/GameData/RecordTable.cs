using System.Collections;

namespace Billable.Framework.GameData;

/// <summary>One table of the player's server state. Walking it gives the ids, in table order.</summary>
public interface IRecordTable<T> : IReadOnlyCollection<string>
    where T : class
{
    IEnumerable<T> Records { get; }

    T? Find(string? id);

    /// <summary>Stores or replaces a record, which must be of the class that the game chose for this table.</summary>
    void Set(string id, T record);

    void Remove(string id);

    void Clear();

    /// <summary>The whole table as JSON.</summary>
    string Serialize();
}

/// <summary>Shows a map of a game's own records as a table of the framework's.</summary>
internal sealed class RecordTable<T, TStored>(OrderedDictionary<string, TStored> records, Func<object, string> serialize)
    : IRecordTable<T>
    where T : class
    where TStored : class, T
{
    public int Count => records.Count;

    public IEnumerable<T> Records => records.Values;

    public T? Find(string? id) => id is null ? null : records.GetValueOrDefault(id);

    public void Set(string id, T record) => records[id] = (TStored)record;

    public void Remove(string id) => records.Remove(id);

    public void Clear() => records.Clear();

    public string Serialize() => serialize(records);

    public IEnumerator<string> GetEnumerator() => records.Keys.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
