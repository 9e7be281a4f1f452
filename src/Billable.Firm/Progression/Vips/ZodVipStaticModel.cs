using Newtonsoft.Json;

namespace Billable.Firm.Progression.Vips;

/// <summary>A visitor who brings money after a wait.</summary>
public sealed class ZodVipStaticModel
{
    [JsonProperty("id")]
    public string Id { get; init; } = "";

    [JsonProperty("initialDelay")]
    public float InitialDelay { get; init; }

    /// <summary>One of these is added to the wait.</summary>
    [JsonProperty("delay")]
    public float[] Delay { get; init; } = [];

    /// <summary>One of these multiplies the rank's reward.</summary>
    [JsonProperty("multiplier")]
    public float[] Multiplier { get; init; } = [];
}
