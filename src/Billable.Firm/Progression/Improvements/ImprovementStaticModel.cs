using Newtonsoft.Json;

namespace Billable.Firm.Progression.Improvements;

/// <summary>Whether an improvement helps the whole firm or only its own room.</summary>
public enum eImprovementType
{
    GLOBAL,
    LOCAL,
}

/// <summary>Something in a room that is bought level by level, each level adding to one bonus counter.</summary>
public sealed class ImprovementStaticModel
{
    [JsonProperty("id")]
    public string Id { get; init; } = "";

    [JsonProperty("maxLevel")]
    public int MaxLevel { get; init; }

    [JsonProperty("initialPrice")]
    public float InitialPrice { get; init; }

    /// <summary>By how much each level is dearer than the one before.</summary>
    [JsonProperty("priceFactor")]
    public float PriceFactor { get; init; }

    [JsonProperty("statToImprove")]
    public string StatToImprove { get; init; } = "";

    [JsonProperty("improveFactor")]
    public float ImproveFactor { get; init; }

    [JsonProperty("type")]
    public eImprovementType Type { get; init; }

    [JsonProperty("iconName")]
    public string IconName { get; init; } = "";

    [JsonProperty("localizationKey")]
    public string LocalizationKey { get; init; } = "";

    /// <summary>For "BUILD_ZONE", the room to level up.</summary>
    [JsonProperty("extraData")]
    public string ExtraData { get; init; } = "";
}
