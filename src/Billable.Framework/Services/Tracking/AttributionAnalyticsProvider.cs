/*
 * Translates the game's analytics events into the names and text parameters of the attribution
 * service. Initialize hands over the key, the store id and the receiver, and StartAnalytics has to
 * come after it. SendEvent chooses a name and parameters by the event's type, and Send passes them
 * on. Nothing here checks that order or remembers a state, so the callers must keep it.
 */
using Billable.Framework.Services.Analytics;
using static System.FormattableString;

namespace Billable.Framework.Services.Tracking;

/// <summary>What the attribution service knows the game by. The local stand-in needs none of it.</summary>
public sealed record AttributionSettings(string AndroidId = "", string AppKey = "", string AppleId = "");

/// <summary>Reports in the attribution service's vocabulary, all as invariant text. Start-up tasks set it up and start it.</summary>
public sealed class AttributionAnalyticsProvider(
    IAttributionService service,
    AttributionSettings settings,
    AttributionCallbackReceiver receiver
) : IAnalyticsProvider
{
    private const string ContentType = "af_content_type";
    private const string ContentId = "af_content_id";
    private const string Currency = "af_currency";
    private const string Revenue = "af_revenue";
    private const string Description = "af_description";

    /// <summary>Under the id of the store whose protocol the game speaks.</summary>
    public void Initialize() => Initialize(settings.AndroidId);

    /// <summary>Under another store's id.</summary>
    public void Initialize(string appId)
    {
        // The receiver must be in place before Start: LocalTrackingService reports conversion data
        // from there, and drops it when it holds no receiver.
        service.Initialize(settings.AppKey, appId, receiver);
        service.Configure("collect_consent_string", true);
    }

    public void EnableDebug() => service.Configure("debug", true);

    public void StartAnalytics() => service.Start();

    public void SetUserId(string userId) => service.Configure("customer_user_id", userId);

    public void SetCurrencyCode(string currencyCode) => service.Configure("currency_code", currencyCode);

    /// <summary>
    /// False means that the type is refused here. True means that the event was logged, or that it
    /// is null or has no arm of its own, in which case nothing is sent. Invariant text keeps a
    /// price of 4.99 as "4.99" where the culture writes a comma, and an impression's value is
    /// rounded to five decimals, so 0.0123456 goes out as "0.01235".
    /// </summary>
    public bool SendEvent(IEvent? analyticsEvent) =>
        analyticsEvent switch
        {
            DesignEvent or ResourceEvent or LevelAchievedEvent or TutorialCompletionEvent or AchievementUnlockedEvent => false,
            BusinessEvent sale => Send(
                "af_purchase",
                (ContentType, sale.ItemType),
                (ContentId, sale.ItemId),
                (Currency, sale.Currency),
                ("af_quantity", "1"),
                (Revenue, Invariant($"{sale.Price}"))
            ),
            CompleteRegistrationEvent => Send("af_complete_registration"),
            RateEvent rate => Send(
                "af_rate",
                ("af_rating_value", Invariant($"{rate.RatingValue}")),
                (ContentType, rate.ContentType),
                (ContentId, rate.ContentId),
                ("af_max_rating_value", Invariant($"{rate.MaxRatingValue}"))
            ),
            SocialShareEvent share => Send("af_share", (Description, share.Description)),
            SocialInviteEvent invite => Send("af_invite", (Description, invite.Description)),
            LoginEvent => Send("af_login"),
            OpenedFromPushNotificationEvent => Send("af_opened_from_push_notification"),
            ImpressionDataAdEvent ad => Send(
                ad.Name,
                (Currency, ad.Currency),
                (Revenue, Invariant($"{ad.Value:0.#####}")),
                ("Precision", ad.Precision),
                ("AdNetwork", ad.AdNetwork),
                ("Country", ad.Country)
            ),
            _ => true,
        };

    /// <summary>
    /// The separate value stays null because revenue travels among the parameters. An exception
    /// from the service reaches the caller of SendEvent.
    /// </summary>
    private bool Send(string name, params ReadOnlySpan<(string, object)> parameters)
    {
        service.LogEvent(name, null, parameters);
        return true;
    }
}
