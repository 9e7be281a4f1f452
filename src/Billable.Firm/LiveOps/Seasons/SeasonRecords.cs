using Newtonsoft.Json;

namespace Billable.Firm.LiveOps.Seasons;

/// <summary>What is saved of the seasons. Which prizes have been claimed is kept by the server.</summary>
public sealed class SeasonsSystemPersistentModel
{
    [JsonProperty("currentSeason")]
    public SeasonPersistentModel? CurrentSeason { get; set; }

    [JsonProperty("completedSeasons")]
    public int CompletedSeasons { get; set; }

    [JsonProperty("lastSeasonEndTimestamp")]
    public int LastSeasonEndTimestamp { get; set; }
}

/// <summary>What is saved of the current season.</summary>
public sealed class SeasonPersistentModel
{
    [JsonProperty("id")]
    public string Id { get; set; } = "";

    [JsonProperty("startTimestamp")]
    public int StartTimestamp { get; set; }

    /// <summary>The start before any load brought it back. Older saves may have 0.</summary>
    [JsonProperty("latestStart")]
    public int LatestStart { get; set; }

    [JsonProperty("seasonPoints")]
    public double SeasonPoints { get; set; }

    [JsonProperty("completed")]
    public bool Completed { get; set; }
}
