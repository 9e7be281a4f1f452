/*
 * Passes currency events to the analytics provider while its switch is on.
 */
using Billable.Framework.Services.Analytics;

namespace Billable.Firm.Economy.Currencies;

/// <summary>Reports a flow of currency, in whole units.</summary>
public sealed class CurrencyAnalyticsService(IAnalyticsProvider analytics)
{
    public bool SendAnalytics { get; set; } = true;

    /// <summary>
    /// Returns false without calling the provider when switched off. Halves round to even: 2.5 is
    /// sent as 2.
    /// </summary>
    public bool SendEvent(ResourceEvent.EType type, string itemType, string itemId, double amount, string currencyType) =>
        SendAnalytics && analytics.SendEvent(new ResourceEvent(type, itemType, itemId, (int)Math.Round(amount), currencyType));
}
