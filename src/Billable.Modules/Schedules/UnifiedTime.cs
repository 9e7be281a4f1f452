/*
 * Packs hours and minutes into one readable integer, so 13:30 is 1330. Such numbers can be
 * compared directly while their minute part stays below 60, but not added or subtracted, because
 * an hour is 100 apart and holds only 60 minutes. Sums and differences therefore go through
 * ToMinutes and come back through FromMinutes, and the methods that return a time then take the
 * remainder by UNIFIED_DAY.
 */
using Billable.Framework.Core.Utilities;

namespace Billable.Modules.Schedules;

/// <summary>
/// Arithmetic and text for times and durations written as hour × 100 + minute. Only times wrap at midnight.
/// The game does not use it.
/// </summary>
public static class UnifiedTime
{
    public const int UNIFIED_MINUTE = 1;
    public const int UNIFIED_HOUR = 100;
    public const int UNIFIED_DAY = TimeSchedule.UnifiedDay;
    public const int MINUTES_IN_HOUR = 60;

    public static int ConvertToUnifiedTime(int hour, int minute) => ConvertToUnifiedDuration(hour, minute) % UNIFIED_DAY;

    /// <summary>
    /// Minutes are not carried into hours: 1 and 75 give 175. FromMinutes does carry, and turns 75
    /// into 115.
    /// </summary>
    public static int ConvertToUnifiedDuration(int hour, int minute) => (hour * UNIFIED_HOUR) + minute;

    public static (int Hour, int Minute) ConvertFromUnifiedTime(int unified) => Math.DivRem(unified, UNIFIED_HOUR);

    public static (int Hours, int Minutes) ConvertFromUnifiedDurationToSeparateUnits(int unifiedDuration) =>
        ConvertFromUnifiedTime(unifiedDuration);

    /// <summary>Whole days.</summary>
    public static int ConvertToDays(int seconds) => seconds / TimeUtils.SECONDS_IN_DAY;

    public static int ToMinutes(int unified) => (unified / UNIFIED_HOUR * MINUTES_IN_HOUR) + (unified % UNIFIED_HOUR);

    public static int FromMinutes(int minutes) => ConvertToUnifiedDuration(minutes / MINUTES_IN_HOUR, minutes % MINUTES_IN_HOUR);

    /// <summary>An end earlier than the start is on the next day.</summary>
    public static int CalculateDuration(int fromUnifiedTime, int toUnifiedTime) =>
        SubstractDurationToDuration(toUnifiedTime + (toUnifiedTime < fromUnifiedTime ? UNIFIED_DAY : 0), fromUnifiedTime);

    /// <summary>
    /// 2350 plus 20 is 1430 + 20 = 1450 minutes, or 2410, which wraps to 10, ten past midnight.
    /// </summary>
    public static int AddUnifiedDurationToTime(int unifiedTime, int unifiedDuration) =>
        AddDurationToDuration(unifiedTime, unifiedDuration) % UNIFIED_DAY;

    /// <summary>
    /// 150 plus 20 is 110 + 20 = 130 minutes, so 210 and not 170. The result may exceed a day.
    /// </summary>
    public static int AddDurationToDuration(int durationA, int durationB) =>
        FromMinutes(ToMinutes(durationA) + ToMinutes(durationB));

    /// <summary>Never less than 0.</summary>
    public static int SubstractDurationToDuration(int durationA, int durationB) =>
        durationA < durationB ? 0 : FromMinutes(ToMinutes(durationA) - ToMinutes(durationB));

    /// <summary>
    /// Nothing wraps here, so a duration of 2530 reads 25:30.
    /// </summary>
    public static string ToReadable24HoursFormat(int unifiedTime) =>
        $"{unifiedTime / UNIFIED_HOUR:00}:{unifiedTime % UNIFIED_HOUR:00}";

    public static string ToReadableAMPMFormat(int unifiedTime) =>
        HourToAMPM(unifiedTime / UNIFIED_HOUR, unifiedTime % UNIFIED_HOUR);

    /// <summary>Minutes of -1 are left out.</summary>
    public static string HourToAMPM(int hour, int minutes = -1)
    {
        // Expects hours from 0 to 23. Hour 0 shows as 12 AM, 12 stays 12 PM and 13 becomes 01 PM.
        var shown = hour switch
        {
            0 => 12,
            > 12 => hour - 12,
            _ => hour,
        };
        var half = hour > 11 ? "PM" : "AM";
        return minutes == -1 ? $"{shown:00} {half}" : $"{shown:00}:{minutes:00} {half}";
    }
}
