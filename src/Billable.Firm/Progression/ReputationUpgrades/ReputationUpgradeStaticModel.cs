using Newtonsoft.Json;

namespace Billable.Firm.Progression.ReputationUpgrades;

/// <summary>A perk that holds reputation points for as long as it is switched on.</summary>
public sealed class ReputationUpgradeStaticModel
{
    [JsonProperty("id")]
    public string Id { get; init; } = "";

    [JsonProperty("type")]
    public eReputationUpgradeType Type { get; init; }

    [JsonProperty("target")]
    public eReputationUpgradeTarget Target { get; init; }

    [JsonProperty("cost")]
    public int Cost { get; init; }

    /// <summary>The reputation level it needs.</summary>
    [JsonProperty("rank")]
    public int Rank { get; init; }

    [JsonProperty("iconName")]
    public string IconName { get; init; } = "";

    [JsonProperty("name")]
    public string Name { get; init; } = "";

    [JsonProperty("description")]
    public string Description { get; init; } = "";

    [JsonProperty("extra")]
    public float[] Percentages { get; init; } = [];

    /// <summary>The bonus as a share: 0.25 for 25%.</summary>
    [JsonIgnore]
    public float Extra => Percentages[0] / 100;
}
