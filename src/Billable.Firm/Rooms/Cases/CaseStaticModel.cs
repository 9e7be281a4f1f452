/*
 * Carries one case's definition from JSON, with init setters so that it stays as it was read. A
 * field that the JSON leaves out keeps its default: an empty text, an empty array or 0. Type is
 * the exception, worked out from TypeName on each read.
 */
using Newtonsoft.Json;

namespace Billable.Firm.Rooms.Cases;

/// <summary>A legal matter as the design data defines it.</summary>
public sealed class CaseStaticModel
{
    [JsonProperty("id")]
    public string Id { get; init; } = "";

    [JsonProperty("type")]
    public string TypeName { get; init; } = "";

    [JsonProperty("clues")]
    public string[] Clues { get; init; } = [];

    [JsonProperty("controller")]
    public string Controller { get; init; } = "";

    [JsonProperty("court_name")]
    public string CourtName { get; init; } = "";

    [JsonProperty("prosecutor_visual")]
    public int ProsecutorVisualId { get; init; }

    [JsonProperty("phase_clues")]
    public int FirstPhaseCluesCount { get; init; }

    [JsonProperty("summary_count")]
    public int SummaryCount { get; init; }

    [JsonProperty("season")]
    public int Season { get; init; }

    [JsonProperty("start_dialogs")]
    public string[] StartDialogs { get; init; } = [];

    [JsonProperty("break_dialog")]
    public string BreakDialog { get; init; } = "";

    [JsonProperty("end_dialog")]
    public string EndDialog { get; init; } = "";

    /// <summary>What the server pays for each prize position, in <see cref="PrizeResource"/>.</summary>
    [JsonProperty("prize")]
    public int[] Prize { get; init; } = [];

    [JsonProperty("prize_resource")]
    public string[] PrizeResource { get; init; } = [];

    /// <summary>
    /// Casing does not matter, so "special" and "SPECIAL" both give SPECIAL; any other text, the
    /// empty default included, gives BAD_TYPE. It is kept out of the JSON because TypeName already
    /// holds the value.
    /// </summary>
    [JsonIgnore]
    public eTYPE Type =>
        TypeName.Equals(nameof(eTYPE.SPECIAL), StringComparison.OrdinalIgnoreCase) ? eTYPE.SPECIAL : eTYPE.BAD_TYPE;
}
