using Autofac;
using Billable.Engine.Injection;

namespace Billable.Framework.Services.Notifications;

/// <summary>Binds reminders. The game puts the <see cref="LocalPushNotificationApi"/> on a node that outlives every scene.</summary>
public sealed class NotificationsInstaller(ReminderSettings settings) : IInstaller
{
    public void Install(ContainerBuilder builder)
    {
        builder.Instance(settings);
        builder.Single<SilentNotificationsPlatform>();
        builder.Single<DefaultSerializer>();
        builder.Single<GameNotificationsManager>();
        builder.Single<LocalPushNotificationAnalytics>();
        builder.Instance(new LocalPushNotificationApi());
    }
}
