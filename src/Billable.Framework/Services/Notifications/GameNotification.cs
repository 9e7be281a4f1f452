namespace Billable.Framework.Services.Notifications;

/// <summary>A notification as the platform takes it.</summary>
public sealed class GameNotification
{
    public int? Id { get; set; }

    public string? Title { get; set; }

    public string? Body { get; set; }

    public string? Subtitle { get; set; }

    /// <summary>Comes back when the notification opens the game.</summary>
    public string? Data { get; set; }

    public string? Group { get; set; }

    public int? BadgeNumber { get; set; }

    public bool ShouldAutoCancel { get; set; }

    /// <summary>In local time. With none, it is shown at once.</summary>
    public DateTime? DeliveryTime { get; set; }

    /// <summary>Whether the platform has it.</summary>
    public bool Scheduled { get; internal set; }

    public string? SmallIcon { get; set; }

    public string? LargeIcon { get; set; }
}

/// <summary>A notification in the manager's queue.</summary>
public sealed class QueuedNotification(GameNotification notification)
{
    public GameNotification Notification => notification;

    /// <summary>Whether it outlives the player's return to the game.</summary>
    public bool Reschedule { get; set; }
}
