/*
 * Carries an offer's price pair and result pair as plain data, filled from JSON by the attribute
 * names and fixed afterwards by the init setters.
 */
using Newtonsoft.Json;

namespace Billable.Framework.GameData.Offers;

/// <summary>An offer paid with <see cref="Amount"/> of <see cref="Resource"/>.</summary>
public class InGameStaticModel
{
    [JsonProperty("id")]
    public string Id { get; init; } = "";

    [JsonProperty("code")]
    public string? Code { get; init; }

    [JsonProperty("resource")]
    public string? Resource { get; init; }

    [JsonProperty("amount")]
    public int Amount { get; init; }

    /// <summary>
    /// Null when the data leaves it out, while a missing AmountResult reads as 0.
    /// </summary>
    [JsonProperty("result_resource")]
    public string? ResultResource { get; init; }

    [JsonProperty("amount_result")]
    public int AmountResult { get; init; }

    [JsonProperty("gacha")]
    public string? Gacha { get; init; }

    [JsonProperty("event_name")]
    public string? EventName { get; init; }
}
