using Newtonsoft.Json;

namespace Billable.Modules.TimedJobs;

/// <summary>A job's saved record, kept inside its owner's.</summary>
public sealed class TimedJobSaveModel
{
    [JsonProperty("duration")]
    public float Duration { get; set; }

    [JsonProperty("timeElapsed")]
    public float TimeElapsed { get; set; }

    [JsonProperty("speedFactor")]
    public float SpeedFactor { get; set; }
}
