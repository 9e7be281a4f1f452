using Billable.Engine.Injection;
using Billable.Firm.Economy.Currencies;

namespace Billable.Firm.Rooms;

/// <summary>The money that rooms compare their prices with.</summary>
public interface IZoneCurrencyProvider
{
    double GetMoney();
}

/// <inheritdoc/>
public sealed class ZodZoneCurrencyProvider : IZoneCurrencyProvider
{
    [Inject]
    private readonly ICurrencyService _currencies = null!;

    public double GetMoney() => _currencies.MoneyController.GetAmount();
}
