using Newtonsoft.Json;

namespace Billable.Firm.Progression.Investigations;

public enum eInvestigationType
{
    LAWFIRM,
    ECONOMY,
    EMPLOYEE,
}

/// <summary>One item of a building's research tree.</summary>
public sealed class InvestigationStaticModel
{
    [JsonProperty("id")]
    public string Id { get; set; } = "";

    [JsonProperty("type")]
    public eInvestigationType Type { get; set; }

    /// <summary>Its group within the type's tab.</summary>
    [JsonProperty("subtype")]
    public string Subtype { get; set; } = "";

    [JsonProperty("vendrelRelated")]
    public string VendrelRelated { get; set; } = "";

    [JsonProperty("parentIds")]
    public List<string> ParentIds { get; set; } = [];

    [JsonProperty("unlockCost")]
    public double UnlockCost { get; set; }

    [JsonProperty("unlockTime")]
    public int UnlockTime { get; set; }

    [JsonProperty("requiredReputationLevel")]
    public int RequiredReputationLevel { get; set; }

    [JsonProperty("zonesRequired")]
    public List<string> ZonesRequired { get; set; } = [];

    /// <summary>The firm-wide bonus counter that finishing it raises.</summary>
    [JsonProperty("statisticId")]
    public string StatisticId { get; set; } = "";

    [JsonProperty("statisticValue")]
    public float StatisticValue { get; set; }

    [JsonProperty("iconName")]
    public string IconName { get; set; } = "";

    [JsonProperty("secondaryIconName")]
    public string SecondaryIconName { get; set; } = "";
}
