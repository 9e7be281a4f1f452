using Newtonsoft.Json;

namespace Billable.Buildings.Construction;

/// <summary>The template of a building. Arrays are indexed by level, from 0, unless they say otherwise.</summary>
public class BuildingStaticModel
{
    [JsonProperty("id")]
    public string Id { get; set; } = "";

    [JsonProperty("name")]
    public string Name { get; set; } = "";

    [JsonProperty("width")]
    public int Width { get; set; }

    [JsonProperty("height")]
    public int Height { get; set; }

    [JsonProperty("category")]
    public string Category { get; set; } = "";

    /// <summary>The worker resource that a build occupies, or "none".</summary>
    [JsonProperty("worker_required")]
    public string WorkerRequired { get; set; } = "";

    [JsonProperty("build_resource_1")]
    public string[] BuildResource1 { get; set; } = [];

    /// <summary>Its length is the number of levels.</summary>
    [JsonProperty("build_cost_1")]
    public int[] BuildCost1 { get; set; } = [];

    [JsonProperty("build_resource_2")]
    public string[] BuildResource2 { get; set; } = [];

    [JsonProperty("build_cost_2")]
    public int[] BuildCost2 { get; set; } = [];

    /// <summary>Seconds; 0 completes at once, and a negative value marks a level that cannot be built.</summary>
    [JsonProperty("build_duration")]
    public int[] BuildDuration { get; set; } = [];

    [JsonProperty("experience_reward")]
    public int[] ExperienceReward { get; set; } = [];

    [JsonProperty("main_building_requeriment")]
    public int[]? MainBuildingRequeriment { get; set; }

    /// <summary>How many instances may exist, indexed by the main building's level.</summary>
    [JsonProperty("max_per_main_building_level")]
    public int[] MaxPerMainBuildingLevel { get; set; } = [];

    [JsonProperty("resource_produced")]
    public string[] ResourceProduced { get; set; } = [];

    /// <summary>Units an hour; 0 marks a pure storage building.</summary>
    [JsonProperty("resource_production")]
    public int[] ResourceProduction { get; set; } = [];

    [JsonProperty("resource_storage")]
    public int[] ResourceStorage { get; set; } = [];

    [JsonProperty("boost_cost")]
    public int[] BoostCost { get; set; } = [];

    [JsonProperty("boost_duration")]
    public int BoostDuration { get; set; }

    [JsonProperty("boost_factor")]
    public double BoostFactor { get; set; }

    /// <summary>False when the building shares its storage cap with what the warehouse holds.</summary>
    [JsonProperty("produce_when_full")]
    public bool ProduceWhenFull { get; set; }
}
