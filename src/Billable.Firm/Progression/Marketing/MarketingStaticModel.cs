using Newtonsoft.Json;

namespace Billable.Firm.Progression.Marketing;

/// <summary>
/// How often clients of one procedure type come, and what a campaign for them does. The id is the procedure type.
/// </summary>
public sealed class MarketingStaticModel
{
    [JsonProperty("id")]
    public string Id { get; init; } = "";

    [JsonProperty("vendrel")]
    public string Vendrel { get; init; } = "";

    [JsonProperty("baseWeight")]
    public int BaseWeight { get; init; }

    /// <summary>The weight that a campaign adds, by its aggressiveness.</summary>
    [JsonProperty("aggressivenessModifiers")]
    public int[] AggressivenessModifiers { get; init; } = [];

    [JsonProperty("baseCost")]
    public float[] BaseCost { get; init; } = [];

    /// <summary>No client of this type comes before it is finished.</summary>
    [JsonProperty("weightUnlockInvestigation")]
    public string WeightUnlockInvestigation { get; init; } = "";

    [JsonProperty("campaignUnlockInvestigation")]
    public string CampaignUnlockInvestigation { get; init; } = "";

    [JsonProperty("iconName")]
    public string IconName { get; init; } = "";
}
