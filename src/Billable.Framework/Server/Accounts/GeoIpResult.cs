using Newtonsoft.Json;

namespace Billable.Framework.Server.Accounts;

/// <summary>What the game takes from a geo-IP reply; "ND" stands for unknown.</summary>
public sealed class GeoIpResult
{
    [JsonProperty("geoplugin_countryCode")]
    public string? CountryCode { get; init; } = "ND";

    [JsonProperty("geoplugin_continentCode")]
    public string? ContinentCode { get; init; } = "ND";

    [JsonProperty("geoplugin_countryName")]
    public string? CountryName { get; init; } = "No disp";
}
