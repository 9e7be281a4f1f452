/*
 * Keeps one currency's amounts under explicit JSON names, so a property can be renamed without
 * losing stored values; a new city starts with all but the pending amount equal.
 */
using Newtonsoft.Json;

namespace Billable.Modules.Currencies;

/// <summary>The saved record of one currency.</summary>
public class CurrencySaveModel
{
    [JsonProperty("currencyType")]
    public string CurrencyType { get; set; } = "";

    [JsonProperty("amount")]
    public double Amount { get; set; }

    [JsonProperty("amountPending")]
    public double AmountPending { get; set; }

    [JsonProperty("accumulatedAmount")]
    public double AccumulatedAmount { get; set; }

    [JsonProperty("lifetimeAmount")]
    public double LifetimeAmount { get; set; }
}
