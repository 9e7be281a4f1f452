using Newtonsoft.Json;

namespace Billable.Modules.BuildJobs;

/// <summary>A running build's saved record, kept inside its zone's.</summary>
public sealed class BuildJobSaveModel
{
    [JsonProperty("duration")]
    public float Duration { get; set; }

    [JsonProperty("timeElapsed")]
    public float TimeElapsed { get; set; }

    [JsonProperty("speedLevel")]
    public int SpeedLevel { get; set; }
}
