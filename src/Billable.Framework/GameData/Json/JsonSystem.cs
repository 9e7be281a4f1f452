using Billable.Framework.GameData.Social;
using Newtonsoft.Json;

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

/// <inheritdoc/>
public sealed class JsonSystem : IJsonSystem
{
    private readonly JsonSerializerSettings _settings;
    private readonly JsonSerializerSettings _mergeSettings;

    public JsonSystem(IJsonCreationConverter<IClanMember> clanMembers)
    {
        _settings = new JsonSerializerSettings
        {
            Converters =
            [
                new DynamicArrayConverter(),
                new FiniteDoubleConverter(),
                new UnixDateTimeConverter(),
                new VectorConverter(),
                new ReactivePropertyConverter<int>(),
                new ReactivePropertyConverter<string?>(),
                clanMembers.Converter,
            ],
            ContractResolver = DataContractResolver.Instance,
            SerializationBinder = new DataTypeBinder(),
            TypeNameHandling = TypeNameHandling.Auto,
            DateParseHandling = DateParseHandling.None,
        };
        _mergeSettings = new JsonSerializerSettings(_settings)
        {
            NullValueHandling = NullValueHandling.Ignore,
            TypeNameHandling = TypeNameHandling.None,
        };
    }

    /// <summary>A reader with the game's own settings, for tools that want to be stricter than the game.</summary>
    public JsonSerializer CreateSerializer() => JsonSerializer.Create(_settings);

    public T? DeserializeObject<T>(string rawData) => JsonConvert.DeserializeObject<T>(rawData, _settings);

    public object? DeserializeObject(Type type, string rawData) => JsonConvert.DeserializeObject(rawData, type, _settings);

    public void PopulateObject(string rawData, object target) => JsonConvert.PopulateObject(rawData, target, _settings);

    public void PopulateDictionary<TKey, TValue>(
        IDictionary<TKey, TValue> data,
        IEnumerable<KeyValuePair<TKey, TValue>> deserialized
    )
        where TValue : class
    {
        foreach (var (key, incoming) in deserialized)
        {
            if (incoming is null)
                continue;
            if (data.TryGetValue(key, out var live))
                PopulateObject(JsonConvert.SerializeObject(incoming, _mergeSettings), live);
            else
                data[key] = incoming;
        }
    }

    public string SerializeObject(object? data) => JsonConvert.SerializeObject(data, _settings);
}
