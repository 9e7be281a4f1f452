using Newtonsoft.Json;

namespace Billable.Firm.People.Lawyers.Attributes;

/// <summary>A talent that lawyers of one building can have.</summary>
public sealed class AttributeStaticModel
{
    [JsonProperty("id")]
    public string Id { get; set; } = "";

    [JsonProperty("rarity")]
    public eRarity Rarity { get; set; }

    [JsonProperty("baseValue")]
    public float BaseValue { get; set; }

    /// <summary>How much the prestige rank adds to the base value.</summary>
    [JsonProperty("multiplier")]
    public float Multiplier { get; set; }

    [JsonProperty("statToImprove")]
    public string StatToImprove { get; set; } = "";

    [JsonProperty("weight")]
    public int Weight { get; set; }

    [JsonProperty("max")]
    public int Max { get; set; }

    [JsonProperty("attributeType")]
    public eAttributeType AttributeType { get; set; }

    /// <summary>A room that must stand before it can be drafted.</summary>
    [JsonProperty("zoneRequired")]
    public string ZoneRequired { get; set; } = "";

    [JsonProperty("vendrel_id")]
    public string Vendrel { get; set; } = "";

    [JsonProperty("icon")]
    public string Icon { get; set; } = "";
}
