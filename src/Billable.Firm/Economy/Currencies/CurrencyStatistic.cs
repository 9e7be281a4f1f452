/*
 * Keeps three counters per currency in the shared statistics: a running sum, the latest balance
 * and the highest balance. Each key is a prefix followed by the currency's id in capitals, so
 * "money" adds up under ACUMULATED_MONEY.
 */
using Billable.Framework.GameData.Statistics;

namespace Billable.Firm.Economy.Currencies;

/// <summary>Keeps the counters of each saved currency, which quests and achievements read.</summary>
public sealed class CurrencyStatistic(IStatisticsSystem statistics)
{
    // Stored files spell it with one c.
    public const string ACUMULATED_AMOUNT = "ACUMULATED_";
    public const string CURRENT_AMOUNT = "CURRENT_";
    public const string MAX_REACH_AMOUNT = "MAX_REACH_";

    public void AddToAccumulatedAmount(double amount, string currencyType) =>
        statistics.AddDouble(Key(ACUMULATED_AMOUNT, currencyType), amount);

    public void SetCurrentAmount(double amount, string currencyType) =>
        statistics.SetDouble(Key(CURRENT_AMOUNT, currencyType), amount);

    public void SetMaxReachedAmount(double amount, string currencyType)
    {
        var key = Key(MAX_REACH_AMOUNT, currencyType);
        // The record only rises: after 500, an amount of 300 changes nothing and 700 replaces it.
        if (amount > statistics.GetDouble(key))
            statistics.SetDouble(key, amount);
    }

    private static string Key(string prefix, string currencyType) => prefix + currencyType.ToUpperInvariant();
}
