/*
 * Holds the counters in three dictionaries, one per number type, under fixed JSON names.
 */
using Newtonsoft.Json;

namespace Billable.Framework.GameData.Statistics;

/// <summary>The counters as they are saved.</summary>
public sealed class StatisticsSaveModel
{
    [JsonProperty("intValues")]
    public OrderedDictionary<string, int> IntValues { get; init; } = [];

    [JsonProperty("doubleValues")]
    public OrderedDictionary<string, double> DoubleValues { get; init; } = [];

    [JsonProperty("floatValues")]
    public OrderedDictionary<string, float> FloatValues { get; init; } = [];

    /// <summary>
    /// Builds new dictionaries, so later writes to either model don't reach the other; a null
    /// dictionary comes back empty.
    /// </summary>
    public StatisticsSaveModel Copy() =>
        new()
        {
            IntValues = new(IntValues ?? []),
            DoubleValues = new(DoubleValues ?? []),
            FloatValues = new(FloatValues ?? []),
        };
}
