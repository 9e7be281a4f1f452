namespace Billable.Framework.Services.Analytics;

/// <summary>The port to a service that collects progress, economy, error and advertising reports.</summary>
public interface IDesignAnalyticsService
{
    /// <summary>The currencies that the service accepts in resource reports.</summary>
    IList<string> ResourceCurrencies { get; }

    void NewDesignEvent(string id, float? value);

    /// <summary>The amount is in the currency's minor unit.</summary>
    void NewBusinessEvent(
        string currency,
        int amount,
        string itemType,
        string itemId,
        string cartType,
        string? receipt,
        string? signature
    );

    void NewResourceEvent(bool isSource, string currency, float amount, string itemType, string itemId);

    void NewErrorEvent(ErrorEvent.ESeverity severity, string? message);

    void NewRewardedVideoEvent(string adProvider, string placement);
}
