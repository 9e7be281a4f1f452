using Newtonsoft.Json;

namespace Billable.Firm.Data.Saves;

/// <summary>The saved buildings. Those that are not loaded rest here as they were left.</summary>
public sealed class VendrelCitiesPersistentModel
{
    public const string DEFAULT_VENDREL = "OFFICE_01";

    [JsonProperty("vendrels")]
    public OrderedDictionary<string, VendrelCityPersistentModel> Vendrels { get; init; } = [];

    /// <summary>In the order of the first visit. A visited building is unlocked.</summary>
    [JsonProperty("visitedVendrels")]
    public List<string> VisitedVendrels { get; init; } = [];

    /// <summary>The building whose entry was written last.</summary>
    [JsonProperty("currentVendrelId")]
    public string CurrentVendrelId { get; set; } = DEFAULT_VENDREL;

    public void TrySetVendrelAsVisited(string id)
    {
        if (!VisitedVendrels.Contains(id))
            VisitedVendrels.Add(id);
    }
}
