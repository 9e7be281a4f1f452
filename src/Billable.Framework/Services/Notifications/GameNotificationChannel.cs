/*
 * Describes one notification channel in three required texts and a set of options fixed at
 * creation, for the manager to register with the platform.
 */
namespace Billable.Framework.Services.Notifications;

/// <summary>A kind of notification, as the platform lists it in its settings.</summary>
public sealed record GameNotificationChannel(string Id, string Name, string Description)
{
    public enum NotificationStyle
    {
        None = 0,
        NoSound = 2,
        Default = 3,
        Popup = 4,
    }

    public enum PrivacyMode
    {
        Secret = -1,
        Private = 0,
        Public = 1,
    }

    public bool ShowsBadge { get; init; } = true;

    public bool ShowLights { get; init; }

    public bool Vibrates { get; init; } = true;

    public bool HighPriority { get; init; }

    public NotificationStyle Style { get; init; } = NotificationStyle.Popup;

    public PrivacyMode Privacy { get; init; } = PrivacyMode.Public;

    /// <summary>
    /// Null when no pattern is given. Record equality compares this list by reference, so equal
    /// patterns in separate lists make channels unequal.
    /// </summary>
    public IReadOnlyList<int>? VibrationPattern { get; init; }
}
