namespace Billable.Framework.GameData.Json;

/// <summary>
/// The one configuration through which replies, design data and saves are read and written. Errors reach the caller.
/// </summary>
public interface IJsonSystem
{
    T? DeserializeObject<T>(string rawData);

    object? DeserializeObject(Type type, string rawData);

    /// <summary>Fills an existing object; the objects, maps and lists it already holds are filled in place.</summary>
    void PopulateObject(string rawData, object target);

    /// <summary>
    /// Adds the new keys and refills the records of known keys in place, leaving out null members. Removes nothing.
    /// </summary>
    void PopulateDictionary<TKey, TValue>(IDictionary<TKey, TValue> data, IEnumerable<KeyValuePair<TKey, TValue>> deserialized)
        where TValue : class;

    string SerializeObject(object? data);
}
