using Billable.Engine.Timing;
using Billable.Framework.Services.Notifications;

namespace Billable.Templates.Utilities;

/// <summary>Two reminders, five and ten seconds from now, to try a platform's notifications with.</summary>
public sealed class TestNotificationGenerator(Clock clock) : ILocalPushNotificationGenerator
{
    public IEnumerable<PendingNotification> GenerateNotifications() =>
        Enumerable
            .Range(0, 2)
            .Select(i => new PendingNotification(
                $"TITLE_{i}",
                $"SUBTITLE_{i}",
                $"TEST_{i}",
                clock.LocalNow.AddSeconds((i + 1) * 5)
            )
            {
                TickerText = $"DESCRIPTION_{i}",
                ImageUrl = $"IMAGEURL_{i}",
            });
}
