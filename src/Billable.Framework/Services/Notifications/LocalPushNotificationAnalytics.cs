/*
 * Wraps a reminder's tracking type in a small JSON object for the notification to carry, and
 * unwraps it again when a tap opens the game, so that a design event can be sent under that type.
 */
using Billable.Framework.Services.Analytics;
using Newtonsoft.Json;

namespace Billable.Framework.Services.Notifications;

/// <summary>Marks a reminder with its kind, and reports that kind when the reminder opens the game.</summary>
public sealed class LocalPushNotificationAnalytics(IAnalyticsProvider analytics)
{
    public const string TRACKING_ID = "TrackingType";

    public static string DataFor(string trackingType) =>
        JsonConvert.SerializeObject(new Dictionary<string, string> { [TRACKING_ID] = trackingType });

    public void SendNotificationEvent(string? data)
    {
        if (TrackingTypeIn(data) is { Length: > 0 } trackingType)
            SendDesignEvent(trackingType);
    }

    public void SendDesignEvent(string notificationId) =>
        analytics.SendEvent(new DesignEvent(notificationId, categories: ["NOTIFICATION_CLICK"]));

    private static string? TrackingTypeIn(string? data)
    {
        try
        {
            return JsonConvert.DeserializeObject<Dictionary<string, string>>(data ?? "")?.GetValueOrDefault(TRACKING_ID);
        }
        catch (JsonException)
        {
            // Data that does not parse as a JSON object of strings counts as having no type, so it
            // sends no event and does not throw into the caller.
            return null;
        }
    }
}
