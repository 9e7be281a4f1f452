namespace Billable.Framework.Services.Notifications;

/// <summary>The desktop's stand-in: it keeps the schedule, for a developer to look at, and never shows anything.</summary>
public sealed class SilentNotificationsPlatform : IGameNotificationsPlatform
{
    private readonly List<GameNotification> _scheduled = [];

    public event Action<GameNotification>? NotificationReceived
    {
        add { }
        remove { }
    }

    public IReadOnlyList<GameNotification> Scheduled => _scheduled;

    /// <summary>Set it to act as if the player had opened the game from that notification.</summary>
    public GameNotification? Tapped { get; set; }

    public void RegisterChannels(IReadOnlyList<GameNotificationChannel> channels) { }

    public void ScheduleNotification(GameNotification notification) => _scheduled.Add(notification);

    public void CancelNotification(int id) => _scheduled.RemoveAll(notification => notification.Id == id);

    public void DismissNotification(int id) { }

    public void CancelAllScheduledNotifications() => _scheduled.Clear();

    public void DismissAllDisplayedNotifications() { }

    public GameNotification? GetLastNotification() => Tapped;
}
