using Newtonsoft.Json;

namespace Billable.Firm.Progression.ReputationUpgrades;

/// <summary>A perk that holds reputation points for as long as it is switched on.</summary>
public sealed class ReputationUpgradeStaticModel
{
    [JsonProperty("id")]
    public string Id { get; set; } = "";

    [JsonProperty("type")]
    public eReputationUpgradeType Type { get; set; }

    [JsonProperty("target")]
    public eReputationUpgradeTarget Target { get; set; }

    [JsonProperty("cost")]
    public int Cost { get; set; }

    /// <summary>The reputation level it needs.</summary>
    [JsonProperty("rank")]
    public int Rank { get; set; }

    [JsonProperty("iconName")]
    public string IconName { get; set; } = "";

    [JsonProperty("name")]
    public string Name { get; set; } = "";

    [JsonProperty("description")]
    public string Description { get; set; } = "";

    [JsonProperty("extra")]
    public float[] Percentages { get; set; } = [];

    /// <summary>The bonus as a share: 0.25 for 25%.</summary>
    [JsonIgnore]
    public float Extra => Percentages[0] / 100;
}
