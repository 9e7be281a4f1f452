using Billable.Modules.Cities;
using Newtonsoft.Json;

namespace Billable.Firm.World.Buildings;

/// <summary>The design of an office building.</summary>
public sealed class ZodCityStaticModel : CityStaticModel
{
    /// <summary>By the level of the vault.</summary>
    [JsonProperty("money_capacity")]
    public double[] MoneyCapacity { get; init; } = [];

    /// <summary>The mean progress that the rooms of the building before must reach.</summary>
    [JsonProperty("progress_unlock")]
    public float ProgressToUnlock { get; init; }

    [JsonProperty("icon")]
    public string Icon { get; init; } = "";

    [JsonProperty("name")]
    public string VendrelName { get; init; } = "";

    [JsonProperty("description")]
    public string Description { get; init; } = "";
}
