using Newtonsoft.Json;

namespace Billable.Firm.Progression.Improvements;

public enum eImprovementType
{
    GLOBAL,
    LOCAL,
}

/// <summary>Something in a room that is bought level by level, each level adding to one bonus counter.</summary>
public sealed class ImprovementStaticModel
{
    [JsonProperty("id")]
    public string Id { get; set; } = "";

    [JsonProperty("maxLevel")]
    public int MaxLevel { get; set; }

    [JsonProperty("initialPrice")]
    public float InitialPrice { get; set; }

    /// <summary>By how much each level is dearer than the one before.</summary>
    [JsonProperty("priceFactor")]
    public float PriceFactor { get; set; }

    [JsonProperty("statToImprove")]
    public string StatToImprove { get; set; } = "";

    [JsonProperty("improveFactor")]
    public float ImproveFactor { get; set; }

    [JsonProperty("type")]
    public eImprovementType Type { get; set; }

    [JsonProperty("iconName")]
    public string IconName { get; set; } = "";

    [JsonProperty("localizationKey")]
    public string LocalizationKey { get; set; } = "";

    /// <summary>For "BUILD_ZONE", the room to level up.</summary>
    [JsonProperty("extraData")]
    public string ExtraData { get; set; } = "";
}
