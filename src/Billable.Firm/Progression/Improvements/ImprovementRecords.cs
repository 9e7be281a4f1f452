/*
 * Defines the JSON form in which ImprovementTierController saves and restores a room's tier.
 */
using Newtonsoft.Json;

namespace Billable.Firm.Progression.Improvements;

/// <summary>The saved state of a room's current tier.</summary>
public sealed class ImprovementTierPersistentModel
{
    [JsonProperty("staticId")]
    public string StaticId { get; set; } = "";

    /// <summary>
    /// Keyed by the improvement's static id, which is how loading finds each level.
    /// </summary>
    [JsonProperty("improvements")]
    public OrderedDictionary<string, ImprovementPersistentModel> Improvements { get; set; } = [];

    /// <summary>
    /// Minus one means no prize has been given, so index 0 comes next.
    /// </summary>
    [JsonProperty("lastGivenPrize")]
    public int LastGivenPrize { get; set; } = -1;
}

/// <summary>One saved improvement.</summary>
public sealed class ImprovementPersistentModel
{
    [JsonProperty("staticId")]
    public string StaticId { get; set; } = "";

    [JsonProperty("level")]
    public int Level { get; set; }
}
