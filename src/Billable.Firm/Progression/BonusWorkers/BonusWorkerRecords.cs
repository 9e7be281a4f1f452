using Newtonsoft.Json;

namespace Billable.Firm.Progression.BonusWorkers;

/// <summary>The workers with time left, and the jobs that wait for a worker, by kind.</summary>
public sealed class BonusWorkersPersistentData
{
    [JsonProperty("pendingBonusItemIds")]
    public OrderedDictionary<string, List<string>> PendingBonusItemIds { get; set; } = [];

    [JsonProperty("activeBonusWorkers")]
    public List<BonusWorkerSaveModel> ActiveBonusWorkers { get; set; } = [];

    [JsonProperty("jobsLeftElsewhere")]
    public List<LeftJob> JobsLeftElsewhere { get; set; } = [];
}

/// <summary>A job whose worker's time ran out while another building was played.</summary>
public sealed record LeftJob
{
    [JsonProperty("modelId")]
    public string ModelId { get; init; } = "";

    [JsonProperty("bonusItemId")]
    public string BonusItemId { get; init; } = "";

    [JsonProperty("secondsAgo")]
    public double SecondsAgo { get; set; }
}

/// <summary>One saved worker, with their job.</summary>
public sealed class BonusWorkerSaveModel
{
    [JsonProperty("modelId")]
    public string ModelId { get; set; } = "";

    [JsonProperty("bonusRemainingTime")]
    public float BonusRemainingTime { get; set; }

    [JsonProperty("bonusItemId")]
    public string? BonusItemId { get; set; }
}
