using Newtonsoft.Json;

namespace Billable.Firm.Progression.TimeReduction;

/// <summary>What a video is worth to a wait of some length. All times are seconds.</summary>
public sealed class ProgressTimeReductionTierStaticModel
{
    [JsonProperty("id")]
    public string Id { get; init; } = "";

    [JsonProperty("minTime")]
    public int MinTime { get; init; }

    /// <summary>Not included.</summary>
    [JsonProperty("maxTime")]
    public int MaxTime { get; init; }

    [JsonProperty("timeReduction")]
    public int TimeReduction { get; init; }

    [JsonProperty("cooldown")]
    public int Cooldown { get; init; }

    [JsonProperty("adsPerProgressLimit")]
    public int AdsPerProgressLimit { get; init; }
}
