using Billable.Firm.Economy.Currencies;

namespace Billable.Firm.Rooms;

/// <summary>The money that rooms compare their prices with.</summary>
public interface IZoneCurrencyProvider
{
    double GetMoney();
}

/// <inheritdoc/>
public sealed class ZodZoneCurrencyProvider(ICurrencyService currencies) : IZoneCurrencyProvider
{
    public double GetMoney() => currencies.MoneyController.GetAmount();
}
