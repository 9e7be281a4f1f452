using Billable.Engine.Injection;
using Billable.Firm.Boot;
using Billable.Firm.LiveOps.Quests;
using Billable.Firm.LiveOps.Seasons;
using Billable.Firm.Progression.BonusWorkers;
using Billable.Firm.Progression.Builders;
using Billable.Firm.Rooms.Construction;
using Billable.Firm.Rooms.Improvements;
using Billable.Firm.Rooms.Meetings;
using Billable.Firm.Rooms.WorkTables;
using Billable.Firm.Tutorials;
using Billable.Firm.Ui.Menus.Construction;
using Billable.Firm.Ui.Stack;
using Billable.Firm.World.Buildings;
using Billable.Firm.World.Sound;
using Billable.Framework.GameData.Statistics;
using Billable.Framework.Services.Audio;
using Billable.Framework.Services.ServerStatistics;
using Billable.Modules.Cities;
using Billable.Modules.Zones;
using static Billable.Firm.Reporting.ProgressionEvent;

namespace Billable.Firm.Rooms.Events;

/// <summary>Tells the rest of the game that a build has started or finished.</summary>
public sealed class ZodZonesEventsListenerProxy : IZonesEventsListenerProxy
{
    [Inject]
    private readonly RoomTaps _taps = null!;

    [Inject]
    private readonly RoomProgress _progress = null!;

    [Inject]
    private readonly UIZonesAdapter _menus = null!;

    [Inject]
    private readonly ZodUISystem _ui = null!;

    [Inject]
    private readonly IZonesSystem _zones = null!;

    [Inject]
    private readonly ICitySystem _cities = null!;

    [Inject]
    private readonly ICityProgressEventListener _cityProgress = null!;

    [Inject]
    private readonly IVendrelDependantDataProvider _ids = null!;

    [Inject]
    private readonly IStatisticsSystem _counters = null!;

    [Inject]
    private readonly IStatisticsProvider _statistics = null!;

    [Inject]
    private readonly IGameplayEventsListener _gameplayEvents = null!;

    [Inject]
    private readonly ISoundService _sounds = null!;

    [Inject]
    private readonly GameSystem _game = null!;

    [Inject]
    private readonly IBonusWorkersService _bonusWorkers = null!;

    [Inject]
    private readonly IBuildersService _builders = null!;

    [Inject]
    private readonly ZodQuestSystem _quests = null!;

    [Inject]
    private readonly ISeasonsSystem _seasons = null!;

    public void OnZoneClicked(ZoneController zone)
    {
        if (zone is ZodZoneController room)
            _taps.OnRoomTapped(room);
    }

    public void OnZoneBuildStarted(ZoneController zone)
    {
        _gameplayEvents.OnZoneBuildStarted(zone);
        _sounds.PlaySound(ZodSounds.BUILDING_START);
        _progress.Report(zone, zone.Model.Level, eProgressionEvent.START);
        _game.SaveGame(false);
    }

    public void OnZoneBuildFinished(ZoneController zone)
    {
        _menus.RefreshMenusOnBuildFinished(zone);
        OpenWhatItAllows(zone);
        _bonusWorkers.TryPutBonusWorkerToRest(BonusWorkerModuleConstants.BONUS_TYPE_BUILDER, zone.Model.Id);
        _builders.ReleaseFromZone(zone);
        _gameplayEvents.OnZoneBuildFinished(zone);
        _quests.RefreshActiveQuestGroup();
        _sounds.PlaySound(ZodSounds.BUILDING_FINISH);
        if (zone is IZodImprovementZone { Improvements: var improvements })
        {
            improvements.CheckGoNextTier();
            (_ui.CurrentMenuInStack as IZoneLevelWidgetEventsListener)?.OnZoneLevelUp();
        }

        ((zone.Hierarchy.ParentZone ?? zone) as ZodZoneController)?.CheckUpgradableZoneView();
        if (_seasons.CurrentSeason is { HasStarted: false } season)
            season.TryStartSeason(false);
        if (_cities.CurrentLoadedCity is { } city && _cities.CanUnlockCity(city.Model.Level + 1))
            _cityProgress.OnCityReadyToUnlock();
        _progress.Report(zone, zone.Model.Level - 1, eProgressionEvent.COMPLETE);
        _game.SaveGame(false);
    }

    private void OpenWhatItAllows(ZoneController zone)
    {
        foreach (var room in _zones.Find<ZodZoneController>(static _ => true))
            room.RefreshRoofAndBuildIndicator();
        if (zone is CubicleController)
            zone.Hierarchy.ParentZone?.Hierarchy.FindAll<ZodZoneController>().ForEach(sibling => sibling.TryShowLevelZero());
        if (IsDivorceOffice(zone) && zone.Model.Level == 1 && _zones.Find(IsDivorceOffice).Count == 1)
        {
            var counter = _ids.GetIdByCurrentVendrel(ZodZoneDependenciesService.DivorceOfficeSession);
            _counters.SetInt(counter, _statistics.GetProgressValue(ZodZoneDependenciesService.SessionsStatistic));
        }

        (zone as MeetingRoomController)?.Case.AssignedCase?.Client.SpawnInWorld();
    }

    private static bool IsDivorceOffice(ZoneController zone) =>
        zone is { IsBuilt: true, Model.Template.ZoneType: ZodZonesConstants.DIVORCE_TYPE };
}
