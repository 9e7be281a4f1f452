using System.Globalization;
using System.Numerics;
using System.Text;
using Billable.Engine.Localisation;
using Billable.Framework.Core.Utilities;
using static Billable.Framework.Ui.Formatting.TIME_UNIT;
using static Billable.Framework.Ui.Formatting.TimeExtensionsUtil;

namespace Billable.Framework.Ui.Formatting;

/// <summary>Writes durations, rounded down to whole seconds. Time beyond the highest unit stays in that unit.</summary>
public static class TimeExtensions
{
    public static DateTime ToDate(this int timestamp) => timestamp.ToDateTime();

    extension<T>(T seconds)
        where T : INumber<T>
    {
        /// <summary>Such as "1h 2m 5s". Units that would read zero are left out, and do not count towards the maximum.</summary>
        public string ToShortReadableTime(
            Localizer texts,
            int maxTimeUnits = -1,
            TIME_UNIT lowestTimeUnit = SECOND,
            TIME_UNIT highestTimeUnit = DAY
        ) => Readable(Floor(seconds), texts, longNames: false, maxTimeUnits, lowestTimeUnit, highestTimeUnit);

        /// <summary>Such as "1 hour 2 minutes 5 seconds".</summary>
        public string ToLongReadableTime(
            Localizer texts,
            int maxTimeUnits = -1,
            TIME_UNIT lowestTimeUnit = SECOND,
            TIME_UNIT highestTimeUnit = DAY
        ) => Readable(Floor(seconds), texts, longNames: true, maxTimeUnits, lowestTimeUnit, highestTimeUnit);

        /// <summary>Such as "62:05".</summary>
        public string ToCronometer(TIME_UNIT lowestTimeUnit = SECOND, TIME_UNIT highestTimeUnit = MINUTE) =>
            string.Join(
                ':',
                ProcessTime(Floor(seconds), lowestTimeUnit, highestTimeUnit)
                    .Select(part =>
                        part.Amount.ToString(part.Unit == highestTimeUnit ? "#0" : "00", CultureInfo.InvariantCulture)
                    )
            );
    }

    extension(TimeSpan span)
    {
        public string ToShortReadableTime(
            Localizer texts,
            int maxTimeUnits = -1,
            TIME_UNIT lowestTimeUnit = SECOND,
            TIME_UNIT highestTimeUnit = DAY
        ) => span.TotalSeconds.ToShortReadableTime(texts, maxTimeUnits, lowestTimeUnit, highestTimeUnit);

        public string ToLongReadableTime(
            Localizer texts,
            int maxTimeUnits = -1,
            TIME_UNIT lowestTimeUnit = SECOND,
            TIME_UNIT highestTimeUnit = DAY
        ) => span.TotalSeconds.ToLongReadableTime(texts, maxTimeUnits, lowestTimeUnit, highestTimeUnit);

        public string ToCronometer(TIME_UNIT lowestTimeUnit = SECOND, TIME_UNIT highestTimeUnit = MINUTE) =>
            span.TotalSeconds.ToCronometer(lowestTimeUnit, highestTimeUnit);
    }

    private static int Floor<T>(T seconds)
        where T : INumber<T> => int.CreateSaturating(Math.Floor(double.CreateChecked(seconds)));

    private static IEnumerable<(int Amount, TIME_UNIT Unit)> ProcessTime(int remaining, TIME_UNIT lowest, TIME_UNIT highest)
    {
        for (var unit = highest; unit >= lowest; unit--)
            yield return (Math.DivRem(remaining, GetTimeUnitDuration(unit), out remaining), unit);
    }

    private static string Readable(
        int seconds,
        Localizer texts,
        bool longNames,
        int maxUnits,
        TIME_UNIT lowest,
        TIME_UNIT highest
    )
    {
        var text = new StringBuilder();
        var count = 0;
        foreach (var (amount, unit) in ProcessTime(seconds, lowest, highest))
        {
            if (amount <= 0 && (unit != lowest || count > 0))
                continue;
            var name = longNames ? GetTimeUnitLongName(amount, unit, texts) : GetTimeUnitShortName(unit, texts);
            text.Append(CultureInfo.InvariantCulture, $"{(count > 0 ? " " : "")}{amount}{name}");
            count++;
            if (count >= maxUnits && maxUnits >= 0)
                break;
        }

        return text.ToString();
    }
}
