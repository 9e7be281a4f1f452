/*
 * Names and forwards the app events that the service counts, and passes the player's id to the
 * crash reporter instead. Initialize must run before SendEvent, which until then answers false and
 * sends nothing. A failure while logging is caught in Send, so it costs one event and does not
 * reach the game.
 */
using Billable.Engine.Diagnostics;
using Billable.Framework.Services.Analytics;
using Billable.Framework.Services.Consent;

namespace Billable.Framework.Services.Tracking;

/// <summary>Reports purchases, videos and the end of tutorials to the app-event service.</summary>
/// <remarks>Lack of consent stops nothing here; the service is only told of it.</remarks>
public sealed class EventAnalyticsProvider(ITrackingService service, IConsentProvider consent, ICrashReporter crashes)
    : IAnalyticsProvider
{
    public const string USER_ID_KEY = "UserId";

    private static readonly string[] ConsentTypes = ["analytics_storage", "ad_storage", "ad_user_data", "ad_personalization"];

    public bool IsInitialized { get; private set; }

    public void Initialize()
    {
        IsInitialized = true;
        // Consent is read here and not watched, so a later change reaches the service only through
        // another call. Any status but Obtained is sent as false.
        foreach (var type in ConsentTypes)
            service.Configure(type, consent.Status == ConsentStatus.Obtained);
    }

    public void SetUserId(string userId) => crashes.SetCustomKey(USER_ID_KEY, userId);

    public bool SendEvent(IEvent? analyticsEvent) =>
        IsInitialized
        && analyticsEvent switch
        {
            BusinessEvent purchase => Send($"BUSSINESS_{purchase.ItemType}_{purchase.PlainItemId}"),
            VideoAdEvent video => Send(NameOf(video)),
            TutorialCompletionEvent => Send("TUTORIAL_COMPLETE"),
            ImpressionDataAdEvent ad => Send(
                "ad_watch",
                ("currency", ad.Currency),
                ("value", ad.Value),
                ("source", ad.Precision),
                ("aclid", ad.AdNetwork),
                ("location", ad.Country),
                ("item_id", ad.IDFA)
            ),
            _ => true,
        };

    /// <summary>
    /// The name carries the details, as no parameters go with it. Saw in zone "Shop" for "Gems"
    /// from provider "P" gives "V_Saw_P_Shop_Gems"; another action has no provider, and puts "Stat"
    /// in place of the zone when it is about supply.
    /// </summary>
    private static string NameOf(VideoAdEvent video) =>
        video.Action switch
        {
            VIDEO_AD_EVENT_ACTION.Printed => "ad_impression",
            VIDEO_AD_EVENT_ACTION.Saw => $"V_Saw_{video.AdProvider}_{video.Zone}_{video.Name}",
            _ => $"V_{video.Action}_{(video.IsAboutSupply ? "Stat" : video.Zone)}_{video.Name}",
        };

    private bool Send(string name, params ReadOnlySpan<(string, object)> parameters)
    {
        try
        {
            service.LogEvent(name, null, parameters);
            return true;
        }
        catch (Exception error)
        {
            // The false returned below becomes SendEvent's answer.
            Log.Error($"The event {name} could not be reported.", error);
            return false;
        }
    }
}
