using Newtonsoft.Json;

namespace Billable.Modules.Zones;

/// <summary>A zone's design template. Its per-level lists are read through <see cref="ZoneModel.GetValueFromArray"/>.</summary>
public class ZoneStaticModel
{
    [JsonProperty("id")]
    public string Id { get; init; } = "";

    [JsonProperty("type")]
    public string ZoneType { get; init; } = "";

    [JsonProperty("max_level")]
    public int MaxLevel { get; init; }

    [JsonProperty("build_duration")]
    public float[] BuildDuration { get; init; } = [];

    [JsonProperty("job_duration")]
    public float[] JobDuration { get; init; } = [];

    [JsonProperty("visual_levels")]
    public int[] VisualLevels { get; init; } = [];

    /// <summary>Binding and loading do not show the zone's level; the game does that when it is ready.</summary>
    [JsonProperty("manual_load")]
    public bool ManualLoad { get; init; }
}
