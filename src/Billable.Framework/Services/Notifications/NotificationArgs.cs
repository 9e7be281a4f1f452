using Billable.Engine;

namespace Billable.Framework.Services.Notifications;

/// <summary>
/// All that a game may say about a notification, for passing one around before it is made. The game does not use it.
/// </summary>
public sealed record NotificationArgs(
    string Title,
    string SubTitle,
    string TickerText,
    string TrackingType,
    DateTime Date,
    int BadgeNumber,
    Rgba NotificationColor
);
