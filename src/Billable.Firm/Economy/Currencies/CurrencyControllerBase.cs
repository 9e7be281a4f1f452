using Billable.Engine.Injection;
using Billable.Modules.Currencies;

namespace Billable.Firm.Economy.Currencies;

/// <summary>A currency that is kept in the save.</summary>
public interface ICurrencyController
{
    string CurrencyType { get; }
    ICurrencyCapacityService CapacityService { get; }

    /// <summary>Whether what is earned now is lost.</summary>
    bool IsFull { get; }

    /// <summary>How much <see cref="AddAmount"/> would add at most, once so much has been spent.</summary>
    double GetFreeCapacity(double afterSpending = 0);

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

    /// <summary>Switches the reports of every currency on or off.</summary>
    void SetSendAnalytics(bool sendAnalytics);
}

/// <summary>The balance and the totals of one saved currency.</summary>
public abstract class CurrencyControllerBase<TSave>(string currencyType, ICurrencyCapacityService capacityService)
    : ICurrencyController
    where TSave : CurrencySaveModel, new()
{
    private const string SetReason = "SET";

    [Inject]
    private readonly ICurrencyEventListener _listener = null!;

    [Inject]
    private readonly CurrencyStatistic _statistic = null!;

    private double _amount;
    private double _pending;
    private double _accumulated;
    private double _lifetime;

    public string CurrencyType => currencyType;
    public ICurrencyCapacityService CapacityService => capacityService;

    public bool IsFull => GetFreeCapacity() < 1;

    [Inject]
    protected CurrencyAnalyticsService Analytics { get; } = null!;

    public virtual void AddAmount(double amount, string itemType, string itemId, string tag = "")
    {
        var capacity = capacityService.CurrencyCapacity;
        amount = Math.Min(amount, GetFreeCapacity());

        // Rounding must not lift a full vault over its capacity, where nothing is clipped any more.
        _amount = capacity > 0 && _amount <= capacity ? Math.Min(_amount + amount, capacity) : _amount + amount;
        _accumulated += amount;
        _lifetime += amount;
        _listener.OnAmountAdded(amount, _amount, currencyType, tag);
        _statistic.AddToAccumulatedAmount(amount, currencyType);
        _statistic.SetCurrentAmount(_amount, currencyType);
        _statistic.SetMaxReachedAmount(_amount, currencyType);
    }

    public virtual bool SpendAmount(double amount, string itemType, string itemId, string tag = "")
    {
        if (!CanAffordCurrencyPrice(amount))
            return false;

        _amount -= amount;
        _listener.OnAmountSpent(amount, _amount, currencyType, tag);
        _statistic.SetCurrentAmount(_amount, currencyType);
        return true;
    }

    public bool CanAffordCurrencyPrice(double amount) => amount <= _amount;

    public double GetAmount() => _amount;

    public double GetAmountPending() => _pending;

    public double GetAccumulatedAmount() => _accumulated;

    public double GetLifeTimeAmount() => _lifetime;

    public double GetFreeCapacity(double afterSpending = 0)
    {
        var capacity = capacityService.CurrencyCapacity;
        var balance = _amount - afterSpending;
        return capacity > 0 && balance <= capacity ? capacity - balance : double.PositiveInfinity;
    }

    public void SetAmount(double amount, string tag = "")
    {
        _amount = 0;
        AddAmount(amount, SetReason, SetReason, tag);
    }

    public void SetAmountPending(double amount) => _pending = amount;

    public void ResetCurrency()
    {
        _amount = 0;
        _pending = 0;
        _accumulated = 0;
    }

    public void SetSendAnalytics(bool sendAnalytics) => Analytics.SendAnalytics = sendAnalytics;

    public TSave Save() =>
        new()
        {
            CurrencyType = currencyType,
            Amount = _amount,
            AmountPending = _pending,
            AccumulatedAmount = _accumulated,
            LifetimeAmount = _lifetime,
        };

    public void Load(CurrencySaveModel record)
    {
        _amount = record.Amount;
        _pending = record.AmountPending;
        _accumulated = record.AccumulatedAmount;
        _lifetime = record.LifetimeAmount;
    }
}
