using Newtonsoft.Json;

namespace Billable.Firm.Data.Globals;

/// <summary>One tunable constant. Each key is read through one of the four values.</summary>
public sealed class GlobalStaticModel
{
    [JsonProperty("id")]
    public string Id { get; init; } = "";

    [JsonProperty("bool_value")]
    public bool BoolValue { get; init; }

    [JsonProperty("float_value")]
    public float FloatValue { get; init; }

    [JsonProperty("int_value")]
    public int IntValue { get; init; }

    [JsonProperty("string_value")]
    public string StringValue { get; init; } = "";
}
