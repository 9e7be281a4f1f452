using Newtonsoft.Json;

namespace Billable.Firm.Progression.Vips;

/// <summary>A visitor who brings money after a wait.</summary>
public sealed class ZodVipStaticModel
{
    [JsonProperty("id")]
    public string Id { get; set; } = "";

    [JsonProperty("initialDelay")]
    public float InitialDelay { get; set; }

    /// <summary>One of these is added to the wait.</summary>
    [JsonProperty("delay")]
    public float[] Delay { get; set; } = [];

    /// <summary>One of these multiplies the rank's reward.</summary>
    [JsonProperty("multiplier")]
    public float[] Multiplier { get; set; } = [];
}
