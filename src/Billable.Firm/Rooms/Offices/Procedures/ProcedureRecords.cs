using Newtonsoft.Json;

namespace Billable.Firm.Rooms.Offices.Procedures;

/// <summary>The documents that a procedure may need, as three lists read side by side.</summary>
public sealed class ProcedureStaticModel
{
    [JsonProperty("id")]
    public string Id { get; init; } = "";

    [JsonProperty("element_ids")]
    public string[] ElementIds { get; init; } = [];

    [JsonProperty("min_amounts")]
    public int[] MinAmounts { get; init; } = [];

    /// <summary>Exclusive.</summary>
    [JsonProperty("max_amounts")]
    public int[] MaxAmounts { get; init; } = [];
}

/// <summary>A running procedure in the save.</summary>
public sealed class ProcedurePersistentModel
{
    [JsonProperty("staticModelId")]
    public string StaticModelId { get; set; } = "";

    [JsonProperty("requisites")]
    public OrderedDictionary<string, int> Requisites { get; set; } = [];
}
