using Newtonsoft.Json;

namespace Billable.Firm.Progression.Managers;

/// <summary>A character whom the firm owns for good, with one bonus. The id is also that of the person's template.</summary>
public sealed class ZodManagerStaticModel
{
    [JsonProperty("id")]
    public string Id { get; set; } = "";

    [JsonProperty("type")]
    public string Type { get; set; } = "";

    [JsonProperty("subtype")]
    public string Subtype { get; set; } = "";

    [JsonProperty("value")]
    public float Value { get; set; }

    [JsonProperty("gender")]
    public string Gender { get; set; } = "";

    /// <summary>Leaves when the season ends.</summary>
    [JsonProperty("isSeasonal")]
    public bool IsSeasonal { get; set; }
}
