namespace Billable.Framework.Ui.Formatting;

/// <summary>The units that durations are written in, shortest first.</summary>
public enum TIME_UNIT
{
    SECOND,
    MINUTE,
    HOUR,
    DAY,
    MAX_TIME_UNIT,
}
