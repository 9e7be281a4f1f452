using Newtonsoft.Json;

namespace Billable.Buildings.Construction;

/// <summary>The saved state of one building. Times are seconds on the model's clock.</summary>
public class BuildingDynamicModel
{
    [JsonProperty("id")]
    public string Id { get; set; } = "";

    [JsonProperty("templateId")]
    public string TemplateId { get; set; } = "";

    /// <summary>-1 until the first build finishes.</summary>
    [JsonProperty("level")]
    public int Level { get; set; }

    [JsonProperty("storedResources")]
    public int StoredResources { get; set; }

    [JsonProperty("lastProductionTime")]
    public int LastProductionTime { get; set; }

    [JsonProperty("startBuildTime")]
    public int StartBuildTime { get; set; }

    /// <summary>1 while a build runs, else 0.</summary>
    [JsonProperty("bIsBuilding")]
    public int BIsBuilding { get; set; }

    /// <summary>1 while a boost is active, else 0.</summary>
    [JsonProperty("bIsBoosted")]
    public int BIsBoosted { get; set; }

    [JsonProperty("boostStartTime")]
    public int BoostStartTime { get; set; }

    [JsonProperty("position")]
    public int Position { get; set; }
}
