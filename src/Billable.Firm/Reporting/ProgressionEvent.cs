/*
 * Builds a design event about progress, all within the constructor: the base gets an empty name
 * and the hours as its value, then Name and Categories are filled in by case. A blocked event is
 * one case, any other event with an item the second. With neither, both stay as the base set them.
 */
using System.Globalization;
using Billable.Framework.Core.Utilities;
using Billable.Framework.Services.Analytics;

namespace Billable.Firm.Reporting;

/// <summary>A room, an improvement or an investigation has started, finished, been hurried or found nobody to do it.</summary>
public sealed class ProgressionEvent : DesignEvent
{
    public ProgressionEvent(
        eProgressionItem item,
        string itemId,
        float hours,
        eProgressionEvent state = eProgressionEvent.NONE,
        int counter = 0
    )
        : base("", value: hours)
    {
        var kind = $"{item}".ToPascalCase();
        if (state == eProgressionEvent.BLOCKED)
        {
            // A blocked event is named by its counter, in digits that no locale alters; the item
            // id appears among the categories instead, except for NONE and IMPROVEMENT, which
            // report only "Progress:Blocked".
            Name = counter.ToString(CultureInfo.InvariantCulture);
            Categories = item is eProgressionItem.NONE or eProgressionItem.IMPROVEMENT
                ? ["Progress:Blocked"]
                : ["Progress:Blocked", kind, itemId];
        }
        else if (item != eProgressionItem.NONE)
        {
            Name = itemId;
            Categories = state == eProgressionEvent.NONE ? [$"Progress:{kind}"] : [$"Progress:{kind}", $"{state}".ToPascalCase()];
        }
    }

    public enum eProgressionItem
    {
        NONE,
        ZONE,
        SUBZONE,
        IMPROVEMENT,
        INVESTIGATION,
    }

    public enum eProgressionEvent
    {
        NONE,
        START,
        ACCELERATE,
        COMPLETE,
        BLOCKED,
    }
}
