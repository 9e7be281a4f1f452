using Newtonsoft.Json;

namespace Billable.Modules.Cities;

/// <summary>The design record of a city: a building with a scene of its own.</summary>
public class CityStaticModel
{
    [JsonProperty("id")]
    public string Id { get; init; } = "";

    [JsonProperty("scene")]
    public string SceneName { get; init; } = "";

    [JsonProperty("initial_money")]
    public double InitialMoney { get; init; }
}
