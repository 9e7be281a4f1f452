/*
 * Defines the JSON form of attributes and daily offers. A saved attribute keeps just its id, value
 * and unique id; the rest is looked up in the design data by id when it is restored.
 */
using Newtonsoft.Json;

namespace Billable.Firm.People.Lawyers.Attributes;

/// <summary>One saved attribute.</summary>
public sealed class AttributePersistentModel
{
    [JsonProperty("id")]
    public string Id { get; set; } = "";

    [JsonProperty("value")]
    public float Value { get; set; }

    [JsonProperty("uniqueId")]
    public string UniqueId { get; set; } = "";
}

/// <summary>Today's training offers, by each lawyer's unique id.</summary>
public sealed class AttributeDraftSaveModel
{
    [JsonProperty("medicToAttributes")]
    public OrderedDictionary<string, List<AttributePersistentModel>> MedicToAttributes { get; set; } = [];

    [JsonProperty("lastDayAccessed")]
    public int LastDayAccessed { get; set; }
}
