namespace Billable.Framework.Services.Notifications;

/// <summary>Works out reminders from the state of the game, each time that the player leaves it.</summary>
public interface ILocalPushNotificationGenerator
{
    IEnumerable<PendingNotification> GenerateNotifications();
}

/// <summary>A reminder from a generator. One that would come between 23:00 and 08:00 waits for the morning.</summary>
public sealed record PendingNotification(string Title, string SubTitle, string TrackingType, DateTime Date)
{
    private const int MorningHour = 8;
    private const int NightHour = 23;

    /// <summary>In local time.</summary>
    public DateTime Date { get; } =
        Date.AddHours(
            Date.Hour switch
            {
                < MorningHour => MorningHour - Date.Hour,
                >= NightHour => 24 + MorningHour - Date.Hour,
                _ => 0,
            }
        );

    public string TickerText { get; init; } = "";

    public string ImageUrl { get; init; } = "";

    /// <summary>Its number in a list that the generator keeps; -1 for none.</summary>
    public int DictionaryId { get; init; } = -1;

    public bool IsInDictionary { get; init; }

    /// <summary>One line for the log. It looks like JSON, but nothing in it is escaped.</summary>
    public override string ToString() =>
        FormattableString.Invariant(
            $$"""{"title":"{{Title}}","subTitle":"{{SubTitle}}","tickerText":"{{TickerText}}","date":"{{Date:s}}","dictionaryId":"{{DictionaryId}}"}"""
        );
}

/// <summary>A reminder for a player who has stayed away that long.</summary>
public sealed record PlayNotification(int DaysWithoutPlaying, string TitleKey, string TickerKey);

/// <summary>A reminder at a local hour, some days after the player registered.</summary>
public sealed record WakeUpNotification(int DaysFromRegister, int Hour, string TitleKey, string TickerKey);

/// <summary>The reminders that do not depend on the state of the game.</summary>
public sealed class ReminderSettings
{
    /// <summary>The sheet of every reminder's texts.</summary>
    public const string Sheet = "NATIVE";

    public IReadOnlyList<PlayNotification> PlayNotifications { get; init; } = [];

    public IReadOnlyList<WakeUpNotification> WakeUpNotifications { get; init; } = [];
}
