using Newtonsoft.Json;

namespace Billable.Firm.Progression.Marketing;

/// <summary>The campaign that was running, if any.</summary>
public sealed class MarketingSystemPersistentModel
{
    [JsonProperty("persistentCampaign")]
    public MarketingCampaignModel? PersistentCampaign { get; set; }
}
