/*
 * Describes a research item as design data read from JSON: its place in the menu, its conditions,
 * its cost and the bonus it brings. Progress is not kept here but in InvestigationModel, which
 * wraps one of these rows.
 */
using Newtonsoft.Json;

namespace Billable.Firm.Progression.Investigations;

/// <summary>The tabs of the research menu.</summary>
public enum eInvestigationType
{
    /// <summary>
    /// Json.NET can read an enum by name or by number, so renaming or reordering these values can
    /// change what existing data means.
    /// </summary>
    LAWFIRM,
    ECONOMY,
    EMPLOYEE,
}

/// <summary>One item of a building's research tree.</summary>
public sealed class InvestigationStaticModel
{
    [JsonProperty("id")]
    public string Id { get; init; } = "";

    [JsonProperty("type")]
    public eInvestigationType Type { get; init; }

    /// <summary>Its group within the type's tab.</summary>
    [JsonProperty("subtype")]
    public string Subtype { get; init; } = "";

    /// <summary>
    /// InvestigationSystem compares this with a city id to pick out the items of one building.
    /// </summary>
    [JsonProperty("vendrelRelated")]
    public string VendrelRelated { get; init; } = "";

    /// <summary>
    /// An id that matches no investigation is logged and left out when parents are linked.
    /// </summary>
    [JsonProperty("parentIds")]
    public List<string> ParentIds { get; init; } = [];

    [JsonProperty("unlockCost")]
    public double UnlockCost { get; init; }

    [JsonProperty("unlockTime")]
    public int UnlockTime { get; init; }

    /// <summary>
    /// Zero means that no reputation is needed.
    /// </summary>
    [JsonProperty("requiredReputationLevel")]
    public int RequiredReputationLevel { get; init; }

    [JsonProperty("zonesRequired")]
    public List<string> ZonesRequired { get; init; } = [];

    /// <summary>The firm-wide bonus counter that finishing it raises.</summary>
    [JsonProperty("statisticId")]
    public string StatisticId { get; init; } = "";

    [JsonProperty("statisticValue")]
    public float StatisticValue { get; init; }

    [JsonProperty("iconName")]
    public string IconName { get; init; } = "";

    [JsonProperty("secondaryIconName")]
    public string SecondaryIconName { get; init; } = "";
}
