using Newtonsoft.Json;

namespace Billable.Firm.Progression.ReputationUpgrades;

/// <summary>The upgrades that are switched on in one building.</summary>
public sealed class ReputationUpgradesPersistentModel
{
    [JsonProperty("activeUpgrades")]
    public string[]? ActiveUpgrades { get; set; } = [];
}
