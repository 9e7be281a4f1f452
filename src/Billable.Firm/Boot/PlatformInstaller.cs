/*
 * Registers reminders, push messages, consent and store reviews as part of the root container. The
 * reminder installer gets its schedule as data, while the other services are a plain class and,
 * for push and reviews, a controller beside it.
 */
using Autofac;
using Billable.Engine.Injection;
using Billable.Firm.Ui.Popups;
using Billable.Framework.Services.Consent;
using Billable.Framework.Services.Notifications;
using Billable.Framework.Services.Push;
using Billable.Framework.Services.Reviews;

namespace Billable.Firm.Boot;

/// <summary>Reminders, push messages, consent and store reviews, each over the desktop's stand-in for its service.</summary>
public sealed class PlatformInstaller : IInstaller
{
    public void Install(ContainerBuilder builder)
    {
        // Number and key go together: 1 with the AWAY_DAY texts, 7 with the AWAY_WEEK ones.
        builder.Install(
            new NotificationsInstaller(
                new ReminderSettings
                {
                    PlayNotifications =
                    [
                        new(1, "AWAY_DAY_TITLE", "AWAY_DAY_TICKER"),
                        new(7, "AWAY_WEEK_TITLE", "AWAY_WEEK_TICKER"),
                    ],
                    WakeUpNotifications = [new(DaysFromRegister: 1, Hour: 10, "SECOND_DAY_TITLE", "SECOND_DAY_TICKER")],
                }
            )
        );
        builder.Single<NoPushMessaging>();
        builder.Single<PushMessagingController>();
        builder.Single<NoConsentNeeded>();
        // Registered as the base type, which BootSequence asks for and passes on to
        // StartUpScreens.
        builder.Instance<ConsentErrorPopup>(new ZodConsentErrorPopup());
        builder.Single<NoStoreReview>();
        builder.Single<StoreReviewController>();
    }
}
