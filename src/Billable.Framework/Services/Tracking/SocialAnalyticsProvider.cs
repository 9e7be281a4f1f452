/*
 * Maps the game's events to the social network's names and parameters, and reports when the app
 * becomes active. Initialize sends the first activation by way of Resume, and each later Resume
 * sends another. SendEvent chooses the name, the amount and the parameters by the event's type,
 * and Send hands them to the service.
 */
using Billable.Framework.Services.Analytics;

namespace Billable.Framework.Services.Tracking;

/// <summary>Reports in the social network's vocabulary. The facade has already tested that analytics are enabled.</summary>
public sealed class SocialAnalyticsProvider(ITrackingService service) : IAnalyticsProvider
{
    private const string Activation = "activate_app";
    private const string ContentType = "fb_content_type";
    private const string ContentId = "fb_content_id";
    private const string Currency = "fb_currency";
    private const string Count = "fb_num_items";

    /// <summary>
    /// Holds back activations alone: SendEvent does not look at it.
    /// </summary>
    private bool _isInitialized;

    public void Initialize()
    {
        // Must be set before Resume, which would otherwise skip the first activation.
        _isInitialized = true;
        Resume();
    }

    public void Resume()
    {
        if (_isInitialized)
            Send(Activation, null);
    }

    /// <summary>
    /// Prices and ratings travel as the event's value, and null marks an event without one. Flags
    /// are sent as 1 or 0. False means a refused type; null and types without an arm, such as an ad
    /// impression, give true though nothing is sent.
    /// </summary>
    public bool SendEvent(IEvent? analyticsEvent) =>
        analyticsEvent switch
        {
            DesignEvent or ResourceEvent or LevelAchievedEvent => false,
            BusinessEvent sale => Send(
                "purchase",
                sale.Price,
                (Count, 1),
                (ContentType, sale.ItemType),
                (ContentId, sale.ItemId),
                (Currency, sale.Currency)
            ),
            CompleteRegistrationEvent => Send("fb_mobile_complete_registration", null),
            TutorialCompletionEvent tutorial => Send(
                "fb_mobile_tutorial_completion",
                null,
                ("fb_success", tutorial.Success ? 1 : 0),
                (ContentId, tutorial.TutorialId)
            ),
            CheckoutInitiatedEvent checkout => Send(
                "fb_mobile_initiated_checkout",
                checkout.Price,
                (Count, 1),
                (ContentType, checkout.ItemType),
                (ContentId, checkout.ItemId),
                (Currency, checkout.Currency),
                ("fb_payment_info_available", checkout.IsPaymentInfoAvailable ? 1 : 0)
            ),
            RateEvent rate => Send(
                "fb_mobile_rate",
                rate.RatingValue,
                (ContentType, rate.ContentType),
                (ContentId, rate.ContentId),
                ("fb_max_rating_value", rate.MaxRatingValue)
            ),
            AchievementUnlockedEvent achievement => Send(
                "fb_mobile_achievement_unlocked",
                null,
                ("fb_description", achievement.Description)
            ),
            _ => true,
        };

    /// <summary>
    /// True means that the service took the call without throwing; an exception passes through to
    /// the caller.
    /// </summary>
    private bool Send(string name, float? value, params ReadOnlySpan<(string, object)> parameters)
    {
        service.LogEvent(name, value, parameters);
        return true;
    }
}
