/*
 * Describes one resource as flat data read from JSON, with no logic of its own; flags stay false
 * and numbers 0 when their key is missing.
 */
using Billable.Framework.GameData.Json;
using Newtonsoft.Json;

namespace Billable.Framework.GameData;

/// <summary>A resource whose balance the server holds.</summary>
public class ResourceStaticModel
{
    [JsonProperty("id")] public string Id { get; init; } = "";
    [JsonProperty("resource")] public string? Resource { get; init; }
    [JsonProperty("is_worker")] public bool IsWorker { get; init; }
    [JsonProperty("initial")] public int Initial { get; init; }
    [JsonProperty("premium")] public bool Premium { get; init; }
    [JsonProperty("is_primary")] public bool IsPrimary { get; init; }
    [JsonProperty("interpolate_conversion")] public bool InterpolateConversion { get; init; }
    /// <summary>
    /// Null when the JSON has no such key, as is PremiumConversionValue, so test both before
    /// reading a conversion.
    /// </summary>
    [JsonProperty("premium_conversion_range")] public DynamicArray? PremiumConversionRange { get; init; }
    [JsonProperty("premium_conversion_value")] public DynamicArray? PremiumConversionValue { get; init; }
    [JsonProperty("icon")] public string? Icon { get; init; }
    [JsonProperty("min_warehouse_capacity")] public int MinWarehouseCapacity { get; init; }
}
