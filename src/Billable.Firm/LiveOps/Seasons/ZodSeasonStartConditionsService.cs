/*
 * Decides whether a season may begin by holding its design's requirements against days played,
 * unlocked buildings, zone levels and the last completed season. A forced start in the settings
 * skips all of these and asks only that the season has not started yet.
 */
using Billable.Firm.LiveOps.Sessions;
using Billable.Framework.Server;
using Billable.Modules.Cities;
using Billable.Modules.Zones;

namespace Billable.Firm.LiveOps.Seasons;

/// <summary>Says when a season is due.</summary>
public interface ISeasonStartConditionsService
{
    bool CanStartSeason(SeasonController season);
}

/// <inheritdoc/>
public sealed class ZodSeasonStartConditionsService(
    ISeasonsSystem seasons,
    ISessionService sessions,
    ICityProgressService buildings,
    IZonesSystem zones,
    ITimeProvider clock,
    SeasonSettings settings
) : ISeasonStartConditionsService
{
    private const int ONE_DAY_IN_SECONDS = SessionService.ONE_DAY_IN_SECONDS;

    public bool CanStartSeason(SeasonController season)
    {
        if (settings.ForceSeasonStart)
            return !season.HasStarted;

        var design = season.Model.StaticModel;
        return !season.HasStarted
            && sessions.GetDaysSinceFirstSession() >= design.RequiredDaysPlayed
            && buildings.IsCityUnlocked(design.VendrelRelatedLevel)
            && HasRequiredZone(design)
            && HasPausedLongEnough(design);
    }

    /// <summary>
    /// A zone that is not found gives a null level, and the comparison is then false, so the season
    /// waits.
    /// </summary>
    private bool HasRequiredZone(SeasonStaticModel design) =>
        string.IsNullOrEmpty(design.RequiredZone) || zones.Find(design.RequiredZone)?.Model.Level >= design.RequiredZoneLevel;

    /// <summary>
    /// Compares day numbers, not elapsed seconds. If the last season ended at 172799, on day 1, and
    /// one day is required, the next may start at 172800, the first second of day 2.
    /// </summary>
    private bool HasPausedLongEnough(SeasonStaticModel design) =>
        seasons.LastCompletedSeason is not { } last
        || clock.Time / ONE_DAY_IN_SECONDS >= (last.EndTimestamp / ONE_DAY_IN_SECONDS) + design.RequiredDaysSinceLastSeason;
}
