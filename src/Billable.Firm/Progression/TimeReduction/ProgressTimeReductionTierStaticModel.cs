using Newtonsoft.Json;

namespace Billable.Firm.Progression.TimeReduction;

/// <summary>What a video is worth to a wait of some length. All times are seconds.</summary>
public sealed class ProgressTimeReductionTierStaticModel
{
    [JsonProperty("id")]
    public string Id { get; set; } = "";

    [JsonProperty("minTime")]
    public int MinTime { get; set; }

    /// <summary>Not included.</summary>
    [JsonProperty("maxTime")]
    public int MaxTime { get; set; }

    [JsonProperty("timeReduction")]
    public int TimeReduction { get; set; }

    [JsonProperty("cooldown")]
    public int Cooldown { get; set; }

    [JsonProperty("adsPerProgressLimit")]
    public int AdsPerProgressLimit { get; set; }
}
