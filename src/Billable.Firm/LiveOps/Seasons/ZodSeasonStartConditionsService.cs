using Billable.Engine.Injection;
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
public sealed class ZodSeasonStartConditionsService : ISeasonStartConditionsService
{
    private const int ONE_DAY_IN_SECONDS = SessionService.ONE_DAY_IN_SECONDS;

    [Inject]
    private readonly ISeasonsSystem _seasons = null!;

    [Inject]
    private readonly ISessionService _sessions = null!;

    [Inject]
    private readonly ICityProgressService _buildings = null!;

    [Inject]
    private readonly IZonesSystem _zones = null!;

    [Inject]
    private readonly ITimeProvider _clock = null!;

    [Inject]
    private readonly SeasonSettings _settings = null!;

    public bool CanStartSeason(SeasonController season)
    {
        if (_settings.ForceSeasonStart)
            return !season.HasStarted;

        var design = season.Model.StaticModel;
        return !season.HasStarted
            && _sessions.GetDaysSinceFirstSession() >= design.RequiredDaysPlayed
            && _buildings.IsCityUnlocked(design.VendrelRelatedLevel)
            && HasRequiredZone(design)
            && HasPausedLongEnough(design);
    }

    private bool HasRequiredZone(SeasonStaticModel design) =>
        string.IsNullOrEmpty(design.RequiredZone) || _zones.Find(design.RequiredZone)?.Model.Level >= design.RequiredZoneLevel;

    private bool HasPausedLongEnough(SeasonStaticModel design) =>
        _seasons.LastCompletedSeason is not { } last
        || _clock.Time / ONE_DAY_IN_SECONDS >= (last.EndTimestamp / ONE_DAY_IN_SECONDS) + design.RequiredDaysSinceLastSeason;
}
