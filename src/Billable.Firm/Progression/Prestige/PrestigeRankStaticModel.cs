using Newtonsoft.Json;

namespace Billable.Firm.Progression.Prestige;

/// <summary>What a number of stars is worth in one building.</summary>
public sealed class PrestigeRankStaticModel
{
    [JsonProperty("id")]
    public string Id { get; init; } = "";

    [JsonProperty("vendrel")]
    public string Vendrel { get; init; } = "";

    /// <summary>The lowest and the highest star count, both included.</summary>
    [JsonProperty("range")]
    public int[] Range { get; init; } = [];

    [JsonProperty("attributeMultiplier")]
    public float AttributeMultiplier { get; init; }

    [JsonProperty("marketingMultiplier")]
    public float MarketingMultiplier { get; init; }

    [JsonProperty("clientsPerMinute")]
    public float ClientsPerMinute { get; init; }

    [JsonProperty("vipAmount")]
    public float VipAmount { get; init; }
}
