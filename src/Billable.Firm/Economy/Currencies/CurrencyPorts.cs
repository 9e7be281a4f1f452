namespace Billable.Firm.Economy.Currencies;

/// <summary>A currency that the server holds.</summary>
public interface IPremiumCurrencyController
{
    string CurrencyType { get; }

    bool CanAffordPremiumPrice(int amount);

    int GetPremiumAmount();

    void SpendPremiumCurrency(int amount);
}

/// <summary>How much of a currency the firm can hold; zero or less is no limit.</summary>
public interface ICurrencyCapacityService
{
    double CurrencyCapacity { get; }

    /// <summary>After the vault's next upgrade; zero when there is none.</summary>
    double NextCurrencyCapacity { get; }

    double GetVaultCapacity(int level);
}

/// <summary>Hears how a spend of gems ended.</summary>
public interface IPremiumCurrencyEventsListener
{
    void OnGemsSpent(int delta, int total, string currencyType);

    void OnGemsSpentError(int total, string currencyType);
}
