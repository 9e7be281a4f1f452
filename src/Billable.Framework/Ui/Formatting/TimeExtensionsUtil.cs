using Billable.Engine.Localisation;

namespace Billable.Framework.Ui.Formatting;

/// <summary>The lengths and names of the units of time.</summary>
public static class TimeExtensionsUtil
{
    private const string Sheet = TextSheets.Common;

    private static readonly (int Seconds, string ShortKey, string SingularKey, string PluralKey)[] Units =
    [
        (1, "CM_SECOND_SHORT", "CM_SECOND", "CM_SECONDS"),
        (60, "CM_MINUTE_SHORT", "CM_MINUTE", "CM_MINUTES"),
        (3_600, "CM_HOUR_SHORT", "CM_HOUR", "CM_HOURS"),
        (86_400, "CM_DAY_SHORT", "CM_DAY", "CM_DAYS"),
    ];

    public static int GetTimeUnitDuration(TIME_UNIT timeUnit) => Units[(int)timeUnit].Seconds;

    public static string GetTimeUnitShortName(TIME_UNIT timeUnit, Localizer texts) =>
        texts.Get(Units[(int)timeUnit].ShortKey, Sheet);

    /// <summary>With a leading blank, ready to follow the amount.</summary>
    public static string GetTimeUnitLongName(int timeLapsed, TIME_UNIT timeUnit, Localizer texts) =>
        " " + texts.Get(timeLapsed == 1 ? Units[(int)timeUnit].SingularKey : Units[(int)timeUnit].PluralKey, Sheet);

    public static double GetTotalTimeLapsed(TimeSpan timeSpan, TIME_UNIT timeUnit) =>
        timeUnit < TIME_UNIT.MAX_TIME_UNIT ? timeSpan.TotalSeconds / GetTimeUnitDuration(timeUnit) : 0;

    public static int GetTimeLapsed(TimeSpan timeSpan, TIME_UNIT timeUnit) =>
        timeUnit switch
        {
            TIME_UNIT.SECOND => timeSpan.Seconds,
            TIME_UNIT.MINUTE => timeSpan.Minutes,
            TIME_UNIT.HOUR => timeSpan.Hours,
            TIME_UNIT.DAY => timeSpan.Days,
            _ => 0,
        };
}
