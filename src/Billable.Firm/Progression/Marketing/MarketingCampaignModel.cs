using Newtonsoft.Json;

namespace Billable.Firm.Progression.Marketing;

/// <summary>How hard a campaign pushes.</summary>
public enum eMarketingCampaignAggressiveness
{
    LOW,
    MEDIUM,
    HIGH,
}

/// <summary>A running campaign, which is also how it is saved. The game does not use it.</summary>
public sealed record MarketingCampaignModel
{
    [JsonProperty("procedureType")]
    public string ProcedureType { get; set; } = "";

    [JsonProperty("aggressivenes")]
    public eMarketingCampaignAggressiveness Aggressivenes { get; set; }

    [JsonProperty("duration")]
    public float Duration { get; set; }

    [JsonProperty("timeLeft")]
    public float TimeLeft { get; set; }
}
