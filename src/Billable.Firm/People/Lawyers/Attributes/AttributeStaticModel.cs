using Newtonsoft.Json;

namespace Billable.Firm.People.Lawyers.Attributes;

/// <summary>A talent that lawyers of one building can have.</summary>
public sealed class AttributeStaticModel
{
    [JsonProperty("id")]
    public string Id { get; init; } = "";

    [JsonProperty("rarity")]
    public eRarity Rarity { get; init; }

    [JsonProperty("baseValue")]
    public float BaseValue { get; init; }

    /// <summary>How much the prestige rank adds to the base value.</summary>
    [JsonProperty("multiplier")]
    public float Multiplier { get; init; }

    [JsonProperty("statToImprove")]
    public string StatToImprove { get; init; } = "";

    [JsonProperty("weight")]
    public int Weight { get; init; }

    [JsonProperty("max")]
    public int Max { get; init; }

    [JsonProperty("attributeType")]
    public eAttributeType AttributeType { get; init; }

    /// <summary>A room that must stand before it can be drafted.</summary>
    [JsonProperty("zoneRequired")]
    public string ZoneRequired { get; init; } = "";

    [JsonProperty("vendrel_id")]
    public string Vendrel { get; init; } = "";

    [JsonProperty("icon")]
    public string Icon { get; init; } = "";
}
