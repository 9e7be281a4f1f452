namespace Billable.Framework.Services.Analytics;

/// <summary>Stands in for the design-analytics service by writing each report to the local file.</summary>
public sealed class LocalDesignAnalytics(AnalyticsFile file) : IDesignAnalyticsService
{
    public IList<string> ResourceCurrencies { get; } = [];

    public void NewDesignEvent(string id, float? value) => file.Write("design", id, value);

    // The receipt and its signature prove a payment, so they stay out of a plain file.
    public void NewBusinessEvent(
        string currency,
        int amount,
        string itemType,
        string itemId,
        string cartType,
        string? receipt,
        string? signature
    ) => file.Write("business", currency, amount, itemType, itemId, cartType);

    public void NewResourceEvent(bool isSource, string currency, float amount, string itemType, string itemId) =>
        file.Write("resource", isSource ? "source" : "sink", currency, amount, itemType, itemId);

    public void NewErrorEvent(ErrorEvent.ESeverity severity, string? message) => file.Write("error", severity, message);

    public void NewRewardedVideoEvent(string adProvider, string placement) =>
        file.Write("ad", "reward received", "rewarded video", adProvider, placement);
}
