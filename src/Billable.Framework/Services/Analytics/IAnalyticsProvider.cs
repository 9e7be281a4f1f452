namespace Billable.Framework.Services.Analytics;

/// <summary>Takes the game's reports. The container hands out the facade; each service has an adapter behind it.</summary>
public interface IAnalyticsProvider
{
    /// <summary>Whether the event was handled. Senders do not act on the answer.</summary>
    bool SendEvent(IEvent? analyticsEvent);

    void Initialize() { }

    void SetUserId(string userId) { }

    void SetCurrencyCode(string currencyCode) { }

    /// <summary>The game is back in the foreground.</summary>
    void Resume() { }
}
