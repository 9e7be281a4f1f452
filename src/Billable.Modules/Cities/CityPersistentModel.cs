using Billable.Modules.Currencies;
using Newtonsoft.Json;

namespace Billable.Modules.Cities;

/// <summary>The saved record of one city, holding the game's own kind of zone record.</summary>
public class CityPersistentModel<T>
{
    private const string CurrencyType = "Money";

    public CityPersistentModel()
        : this(0) { }

    public CityPersistentModel(double startingAmount) =>
        Currency = new CurrencySaveModel
        {
            CurrencyType = CurrencyType,
            Amount = startingAmount,
            AccumulatedAmount = startingAmount,
            LifetimeAmount = startingAmount,
        };

    /// <summary>When the record was made, in Unix seconds of the server's clock.</summary>
    [JsonProperty("timestamp")]
    public int Timestamp { get; set; }

    [JsonProperty("zones")]
    public OrderedDictionary<string, T> Zones { get; set; } = [];

    [JsonProperty("currency")]
    public CurrencySaveModel Currency { get; set; }

    // Stored files spell it with one m.
    [JsonProperty("sumaryPersistentModel")]
    public CitySummaryPersistentModel SumaryPersistentModel { get; set; } = new();
}
