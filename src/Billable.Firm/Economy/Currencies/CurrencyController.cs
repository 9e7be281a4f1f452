using Billable.Framework.Services.Analytics;
using Billable.Modules.Currencies;

namespace Billable.Firm.Economy.Currencies;

/// <summary>
/// A saved currency without a capacity, which reports each gain and each spend by itself. The game does not use it.
/// </summary>
public sealed class CurrencyController<TSave>(string currencyType)
    : CurrencyControllerBase<TSave>(currencyType, new DefaultCurrencyCapacityService())
    where TSave : CurrencySaveModel, new()
{
    public override void AddAmount(double amount, string itemType, string itemId, string tag = "")
    {
        base.AddAmount(amount, itemType, itemId, tag);
        Analytics.SendEvent(ResourceEvent.EType.Addition, itemType, itemId, amount, CurrencyType);
    }

    public override bool SpendAmount(double amount, string itemType, string itemId, string tag = "")
    {
        if (!base.SpendAmount(amount, itemType, itemId, tag))
            return false;

        Analytics.SendEvent(ResourceEvent.EType.Substraction, itemType, itemId, amount, CurrencyType);
        return true;
    }
}
