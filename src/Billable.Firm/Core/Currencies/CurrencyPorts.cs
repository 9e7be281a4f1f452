namespace Billable.Firm.Core.Currencies;

/// <summary>A currency that is kept in the save.</summary>
public interface ICurrencyController
{
    string CurrencyType { get; }
    ICurrencyCapacityService CapacityService { get; }

    /// <summary>Adds as much as the capacity has room for. The item type and id say what it was earned with.</summary>
    void AddAmount(double amount, string itemType, string itemId, string tag = "");

    /// <summary>False, with nothing changed, when the balance is too low.</summary>
    bool SpendAmount(double amount, string itemType, string itemId, string tag = "");

    bool CanAffordCurrencyPrice(double amount);

    double GetAmount();

    double GetAmountPending();

    double GetAccumulatedAmount();

    double GetLifeTimeAmount();

    void SetAmount(double amount, string tag = "");

    void SetAmountPending(double amount);

    /// <summary>Back to nothing, but for the lifetime total.</summary>
    void ResetCurrency();
}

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

/// <summary>Hears every change of a saved currency.</summary>
public interface ICurrencyEventListener
{
    void OnAmountAdded(double delta, double total, string currencyType, string tag);

    void OnAmountSpent(double delta, double total, string currencyType, string tag);
}

/// <summary>Hears how a spend of gems ended.</summary>
public interface IPremiumCurrencyEventsListener
{
    void OnGemsSpent(int delta, int total, string currencyType);

    void OnGemsSpentError(int total, string currencyType);
}
