/*
 * Turns a step of a build into one analytics event, marked as zone or subzone by whether the room
 * has a parent.
 */
using Billable.Firm.Reporting;
using Billable.Framework.Services.Analytics;
using Billable.Modules.Zones;
using static Billable.Firm.Reporting.ProgressionEvent;

namespace Billable.Firm.Rooms.Events;

/// <summary>Reports the steps of a room's builds to analytics, each under the level that the build started from.</summary>
public sealed class RoomProgress(IAnalyticsProvider analytics, AnalyticToolsService tools)
{
    /// <summary>
    /// A build from the unbuilt level is reported under the bare id. A room "A" that starts from
    /// level 2 gives "A_TIER_02", whatever the player's culture.
    /// </summary>
    public static string IdOf(ZoneController room, int fromLevel) =>
        fromLevel == ZoneModel.NOT_BUILT_LEVEL
            ? room.Model.Id
            : FormattableString.Invariant($"{room.Model.Id}_TIER_{fromLevel:00}");

    public void Report(ZoneController room, int fromLevel, eProgressionEvent state, int counter = 0)
    {
        var item = room.Hierarchy.ParentZone is null ? eProgressionItem.ZONE : eProgressionItem.SUBZONE;
        analytics.SendEvent(
            new ProgressionEvent(item, IdOf(room, fromLevel), tools.GetTimeInHoursFromRegister(), state, counter)
        );
    }
}
