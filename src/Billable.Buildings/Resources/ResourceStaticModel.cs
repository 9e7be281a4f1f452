using Newtonsoft.Json;

namespace Billable.Buildings.Resources;

/// <summary>The definition of a resource and of its price in the premium resource.</summary>
public class ResourceStaticModel
{
    [JsonProperty("id")]
    public string Id { get; set; } = "";

    [JsonProperty("resource")]
    public string Resource { get; set; } = "";

    [JsonProperty("is_worker")]
    public bool IsWorker { get; set; }

    [JsonProperty("initial")]
    public int Initial { get; set; }

    [JsonProperty("premium")]
    public bool Premium { get; set; }

    [JsonProperty("is_primary")]
    public bool IsPrimary { get; set; }

    [JsonProperty("interpolate_conversion")]
    public bool InterpolateConversion { get; set; }

    /// <summary>Ascending thresholds of the amount.</summary>
    [JsonProperty("premium_conversion_range")]
    public int[]? PremiumConversionRange { get; set; }

    /// <summary>The premium price at each threshold.</summary>
    [JsonProperty("premium_conversion_value")]
    public int[]? PremiumConversionValue { get; set; }

    [JsonProperty("icon")]
    public string Icon { get; set; } = "";

    [JsonProperty("min_warehouse_capacity")]
    public int MinWarehouseCapacity { get; set; }
}
