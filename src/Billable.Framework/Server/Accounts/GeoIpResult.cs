/*
 * Maps the keys of a geo-IP reply to properties, all of them text. CallGeoIp creates an empty one
 * as the placeholder for an unknown place, and CallUserController sends its country code with each
 * login and registration.
 */
using Newtonsoft.Json;

namespace Billable.Framework.Server.Accounts;

/// <summary>A geo-IP reply, of which the game uses the country. "ND" stands for unknown.</summary>
public sealed class GeoIpResult
{
    /// <summary>
    /// The initial value stays when the reply leaves the key out.
    /// </summary>
    [JsonProperty("geoplugin_countryCode")]
    public string? CountryCode { get; init; } = "ND";

    [JsonProperty("geoplugin_continentCode")]
    public string? ContinentCode { get; init; } = "ND";

    /// <summary>
    /// The placeholder differs from the "ND" of the two codes, so a test for an unknown country
    /// should use the code.
    /// </summary>
    [JsonProperty("geoplugin_countryName")]
    public string? CountryName { get; init; } = "No disp";

    /// <summary>
    /// From here on there are no placeholders: a key missing from the reply leaves null.
    /// </summary>
    [JsonProperty("geoplugin_request")]
    public string? Request { get; init; }

    [JsonProperty("geoplugin_status")]
    public string? Status { get; init; }

    [JsonProperty("geoplugin_credit")]
    public string? Credit { get; init; }

    [JsonProperty("geoplugin_city")]
    public string? City { get; init; }

    [JsonProperty("geoplugin_region")]
    public string? Region { get; init; }

    [JsonProperty("geoplugin_regionCode")]
    public string? RegionCode { get; init; }

    [JsonProperty("geoplugin_regionName")]
    public string? RegionName { get; init; }

    [JsonProperty("geoplugin_areaCode")]
    public string? AreaCode { get; init; }

    [JsonProperty("geoplugin_dmaCode")]
    public string? DmaCode { get; init; }

    /// <summary>
    /// Kept as text, so a reply with 40.4 or "40.4" gives the same string.
    /// </summary>
    [JsonProperty("geoplugin_latitude")]
    public string? Latitude { get; init; }

    [JsonProperty("geoplugin_longitude")]
    public string? Longitude { get; init; }

    [JsonProperty("geoplugin_currencyCode")]
    public string? CurrencyCode { get; init; }

    [JsonProperty("geoplugin_currencySymbol")]
    public string? CurrencySymbol { get; init; }

    [JsonProperty("geoplugin_currencySymbol_UTF8")]
    public string? CurrencySymbolUtf8 { get; init; }

    [JsonProperty("geoplugin_currencyConverter")]
    public string? CurrencyConverter { get; init; }
}
