using Newtonsoft.Json;

namespace Billable.Firm.Progression.BonusWorkers;

/// <summary>The workers with time left, and the jobs that wait for a worker, by kind.</summary>
public sealed class BonusWorkersPersistentData
{
    [JsonProperty("pendingBonusItemIds")]
    public OrderedDictionary<string, List<string>> PendingBonusItemIds { get; set; } = [];

    [JsonProperty("activeBonusWorkers")]
    public List<BonusWorkerSaveModel> ActiveBonusWorkers { get; set; } = [];

    /// <summary>Those whose time ran out while another building was played. It runs on, below zero.</summary>
    [JsonProperty("jobsLeftElsewhere")]
    public List<BonusWorkerSaveModel> JobsLeftElsewhere { get; set; } = [];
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
