using Newtonsoft.Json;

namespace Billable.Firm.Progression.Improvements;

/// <summary>The improvements of one level of a room, and the prizes on the way to completing them.</summary>
public sealed class ImprovementTierStaticModel
{
    [JsonProperty("id")]
    public string Id { get; init; } = "";

    [JsonProperty("improvements")]
    public List<string> Improvements { get; init; } = [];

    /// <summary>The progress, from 0 to 1, at which each prize falls.</summary>
    [JsonProperty("progressPrizes")]
    public float[] ProgressPrizes { get; init; } = [];

    [JsonProperty("prize")]
    public int[] Prize { get; init; } = [];

    [JsonProperty("prizeResource")]
    public string[] PrizeResource { get; init; } = [];
}
