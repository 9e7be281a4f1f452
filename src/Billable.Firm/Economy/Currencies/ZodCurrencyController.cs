using Billable.Modules.Currencies;

namespace Billable.Firm.Economy.Currencies;

/// <summary>The saved record of a currency.</summary>
public sealed class ZodCurrencySaveModel : CurrencySaveModel;

/// <summary>One of the firm's saved currencies. It reports nothing: money comes in with every case.</summary>
public sealed class ZodCurrencyController(string currencyType, ICurrencyCapacityService capacityService)
    : CurrencyControllerBase<ZodCurrencySaveModel>(currencyType, capacityService);
