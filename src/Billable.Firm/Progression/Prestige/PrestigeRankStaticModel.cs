using Newtonsoft.Json;

namespace Billable.Firm.Progression.Prestige;

/// <summary>What a number of stars is worth in one building.</summary>
public sealed class PrestigeRankStaticModel
{
    [JsonProperty("id")]
    public string Id { get; set; } = "";

    [JsonProperty("vendrel")]
    public string Vendrel { get; set; } = "";

    /// <summary>The lowest and the highest star count, both included.</summary>
    [JsonProperty("range")]
    public int[] Range { get; set; } = [];

    [JsonProperty("attributeMultiplier")]
    public float AttributeMultiplier { get; set; }

    [JsonProperty("marketingMultiplier")]
    public float MarketingMultiplier { get; set; }

    [JsonProperty("clientsPerMinute")]
    public float ClientsPerMinute { get; set; }

    [JsonProperty("vipAmount")]
    public float VipAmount { get; set; }
}
