using Newtonsoft.Json;

namespace Billable.Modules.Cities;

/// <summary>What can be shown of a city without loading it.</summary>
public sealed class CitySummaryPersistentModel
{
    [JsonProperty("hourlyIncome")]
    public double HourlyIncome { get; set; }

    [JsonProperty("totalProgress")]
    public float TotalProgress { get; set; }
}
