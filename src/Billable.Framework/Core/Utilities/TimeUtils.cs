/*
 * Converts between units by plain multiplication and division, taking a timestamp as int seconds
 * since the Unix epoch and a day number as whole days since then.
 */
namespace Billable.Framework.Core.Utilities;

/// <summary>Units of time, Unix timestamps and day numbers. No time zone is ever applied.</summary>
public static class TimeUtils
{
    public const int SECONDS_IN_MINUTE = 60;
    public const int SECONDS_IN_HOUR = 3600;
    public const int SECONDS_IN_DAY = 86400;

    public static int MinutesToSeconds(int timeInMinutes) => timeInMinutes * SECONDS_IN_MINUTE;

    public static int HoursToSeconds(int timeInHours) => timeInHours * SECONDS_IN_HOUR;

    public static int DaysToSeconds(int timeInDays) => timeInDays * SECONDS_IN_DAY;

    public static float SecondsToMinutes(float timeInSeconds) => timeInSeconds / SECONDS_IN_MINUTE;

    public static float SecondsToHours(float timeInSeconds) => timeInSeconds / SECONDS_IN_HOUR;

    public static float SecondsToDays(float timeInSeconds) => timeInSeconds / SECONDS_IN_DAY;

    /// <summary>
    /// Integer division drops the time of day: 86399 gives day 0 and 86400 gives day 1. It rounds
    /// towards zero, so -1 also gives 0.
    /// </summary>
    public static int ConvertToDayTimestamp(int timestamp) => timestamp / SECONDS_IN_DAY;

    /// <summary>
    /// Gives the day's midnight; beyond day 24855 the product no longer fits an int.
    /// </summary>
    public static int ConvertDayToTimestamp(int dayTimestamp) => dayTimestamp * SECONDS_IN_DAY;

    /// <summary>
    /// Fractions of a second are dropped, and the date's Kind is ignored.
    /// </summary>
    public static int ToTimestamp(this DateTime date) => (int)(date - DateTime.UnixEpoch).TotalSeconds;

    public static DateTime ToDateTime(this int value) => DateTime.UnixEpoch.AddSeconds(value);

    /// <summary>Midnight of the latest such weekday that is not after the date.</summary>
    public static DateTime StartOfWeek(this DateTime dateTime, DayOfWeek startOfWeek) =>
        dateTime.Date.AddDays(-((dateTime.DayOfWeek - startOfWeek + 7) % 7));
}
