using Newtonsoft.Json;

namespace Billable.Firm.Progression.Managers;

/// <summary>A character whom the firm owns for good, with one bonus. The id is also that of the person's template.</summary>
public sealed class ZodManagerStaticModel
{
    [JsonProperty("id")]
    public string Id { get; init; } = "";

    [JsonProperty("type")]
    public string Type { get; init; } = "";

    [JsonProperty("subtype")]
    public string Subtype { get; init; } = "";

    [JsonProperty("value")]
    public float Value { get; init; }

    [JsonProperty("gender")]
    public string Gender { get; init; } = "";

    /// <summary>Leaves when the season ends.</summary>
    [JsonProperty("isSeasonal")]
    public bool IsSeasonal { get; init; }
}
