using Newtonsoft.Json;

namespace Billable.Firm.LiveOps.Seasons;

// TODO: the prize track, the start conditions, the live state and what is saved of it.

/// <summary>The design of a season.</summary>
public sealed class SeasonStaticModel
{
    [JsonProperty("id")]
    public string Id { get; init; } = "";

    [JsonProperty("event_client_chance")]
    public float EventClientChance { get; init; }

    [JsonProperty("vendrel_related_level")]
    public int VendrelRelatedLevel { get; init; }

    [JsonProperty("case_id")]
    public string CaseId { get; init; } = "";

    [JsonProperty("client_id")]
    public string ClientId { get; init; } = "";

    [JsonProperty("points_per_procedure")]
    public int PointsPerProcedure { get; init; }

    [JsonProperty("emergencies_group")]
    public string EmergenciesGroup { get; init; } = "";

    [JsonProperty("visual_index")]
    public int VisualIndex { get; init; }
}

/// <summary>The live state of a season.</summary>
public sealed class SeasonModel(SeasonStaticModel staticModel)
{
    public SeasonStaticModel StaticModel => staticModel;
    public bool Completed { get; set; }
}

/// <summary>What is saved of the seasons.</summary>
public sealed class SeasonsSystemPersistentModel;
