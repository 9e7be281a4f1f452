using Billable.Framework.GameData.Statistics;

namespace Billable.Firm.Economy.Currencies;

/// <summary>Keeps the counters of a currency that the server holds. The game does not use it.</summary>
public sealed class PremiumCurrencyStatistic(IStatisticsSystem statistics)
{
    public void SetCurrentPremiumCurrency(double amount, string currencyType) =>
        statistics.SetDouble($"CURRENT_PREMIUM_CURRENCY_{currencyType.ToUpperInvariant()}", amount);

    public void SetMaxSpentPremiumCurrency(double amount, string currencyType)
    {
        var key = $"MAX_REACH_PREMIUM_CURRENCY_{currencyType.ToUpperInvariant()}";
        if (amount > statistics.GetDouble(key))
            statistics.SetDouble(key, amount);
    }
}
