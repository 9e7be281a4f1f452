/*
 * Carries one clue's definition from JSON; a field that the JSON leaves out keeps its empty
 * string, and init setters prevent later changes.
 */
using Newtonsoft.Json;

namespace Billable.Firm.Rooms.Cases;

/// <summary>A clue as the design data defines it.</summary>
public sealed class CaseElementStaticModel
{
    [JsonProperty("id")]
    public string Id { get; init; } = "";

    [JsonProperty("name")]
    public string Name { get; init; } = "";

    [JsonProperty("clue_icon")]
    public string ClueIcon { get; init; } = "";

    [JsonProperty("dialog")]
    public string Dialogue { get; init; } = "";
}
