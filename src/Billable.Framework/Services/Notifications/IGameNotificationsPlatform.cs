namespace Billable.Framework.Services.Notifications;

/// <summary>The platform's service for showing notifications at a later time.</summary>
public interface IGameNotificationsPlatform
{
    /// <summary>One was delivered while the game ran.</summary>
    event Action<GameNotification>? NotificationReceived;

    /// <summary>Notifications go out on the first of them.</summary>
    void RegisterChannels(IReadOnlyList<GameNotificationChannel> channels);

    /// <summary>The notification has its id by now.</summary>
    void ScheduleNotification(GameNotification notification);

    void CancelNotification(int id);

    void DismissNotification(int id);

    void CancelAllScheduledNotifications();

    void DismissAllDisplayedNotifications();

    /// <summary>The one that the player tapped to open the game.</summary>
    GameNotification? GetLastNotification();

    void OnForeground() { }

    void OnBackground() { }
}
