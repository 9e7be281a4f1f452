using Billable.Modules.TimedJobs;
using Newtonsoft.Json;

namespace Billable.Firm.Progression.TimeReduction;

/// <summary>The running cooldowns and the number of videos watched, by progress id.</summary>
public sealed class ProgressTimeReducerPersistentData
{
    [JsonProperty("cooldowns")]
    public OrderedDictionary<string, TimedJobSaveModel> Cooldowns { get; set; } = [];

    [JsonProperty("cooldownsPerProgress")]
    public OrderedDictionary<string, int> CooldownsPerProgress { get; set; } = [];
}
