/*
 * Fans out the zone module's events to the systems that react to them. A click goes straight to
 * RoomTaps. A started build is announced, reported and saved, while a finished one also refreshes
 * menus and rooms, frees its workers, moves improvements on and may start a season or announce a
 * city. Both build handlers save last, so that the save holds what the earlier steps changed.
 */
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
public sealed class ZodZonesEventsListenerProxy(
    RoomTaps taps,
    RoomProgress progress,
    UIZonesAdapter menus,
    ZodUISystem ui,
    IZonesSystem zones,
    ICitySystem cities,
    ICityProgressEventListener cityProgress,
    IVendrelDependantDataProvider ids,
    IStatisticsSystem counters,
    IStatisticsProvider statistics,
    IGameplayEventsListener gameplayEvents,
    ISoundService sounds,
    GameSystem game,
    IBonusWorkersService bonusWorkers,
    IBuildersService builders,
    ZodQuestSystem quests,
    ISeasonsSystem seasons
) : IZonesEventsListenerProxy
{
    public void OnZoneClicked(ZoneController zone)
    {
        if (zone is ZodZoneController room)
            taps.OnRoomTapped(room);
    }

    public void OnZoneBuildStarted(ZoneController zone)
    {
        gameplayEvents.OnZoneBuildStarted(zone);
        sounds.PlaySound(ZodSounds.BUILDING_START);
        // The level has not risen yet here, so it is the one the build starts from.
        progress.Report(zone, zone.Model.Level, eProgressionEvent.START);
        game.SaveGame(false);
    }

    public void OnZoneBuildFinished(ZoneController zone)
    {
        menus.RefreshMenusOnBuildFinished(zone);
        OpenWhatItAllows(zone);
        // Both the bonus worker and the builder are let go before the gameplay listeners hear of
        // the finished build.
        bonusWorkers.TryPutBonusWorkerToRest(BonusWorkerModuleConstants.BONUS_TYPE_BUILDER, zone.Model.Id);
        builders.ReleaseFromZone(zone);
        gameplayEvents.OnZoneBuildFinished(zone);
        quests.RefreshActiveQuestGroup();
        sounds.PlaySound(ZodSounds.BUILDING_FINISH);
        if (zone is IZodImprovementZone { Improvements: var improvements })
        {
            // The tier must move on before the open menu is told of the level-up, or the menu
            // would still read the completed tier.
            improvements.CheckGoNextTier();
            (ui.CurrentMenuInStack as IZoneLevelWidgetEventsListener)?.OnZoneLevelUp();
        }

        ((zone.Hierarchy.ParentZone ?? zone) as ZodZoneController)?.CheckUpgradableZoneView();
        // Only a season that exists and has not started is tried, so a running one is left alone.
        if (seasons.CurrentSeason is { HasStarted: false } season)
            season.TryStartSeason(false);
        // The check is for the city one level above the loaded one: in a city of level 2 it asks
        // about level 3.
        if (cities.CurrentLoadedCity is { } city && cities.CanUnlockCity(city.Model.Level + 1))
            cityProgress.OnCityReadyToUnlock();
        // The level has risen by now, so one is taken off to match the start event: a build from 2
        // to 3 reports both steps under tier 2.
        progress.Report(zone, zone.Model.Level - 1, eProgressionEvent.COMPLETE);
        game.SaveGame(false);
    }

    private void OpenWhatItAllows(ZoneController zone)
    {
        // All rooms are refreshed, not just this one, because a finished build can change what
        // others may do.
        foreach (var room in zones.Find<ZodZoneController>(static _ => true))
            room.RefreshRoofAndBuildIndicator();
        if (zone is CubicleController)
            zone.Hierarchy.ParentZone?.Hierarchy.FindAll<ZodZoneController>().ForEach(sibling => sibling.TryShowLevelZero());
        // True only for the first divorce office, at its first level. The sessions' progress at
        // that moment is stored under the current Vendrel's counter.
        if (IsDivorceOffice(zone) && zone.Model.Level == 1 && zones.Find(IsDivorceOffice).Count == 1)
        {
            var counter = ids.GetIdByCurrentVendrel(ZodZoneDependenciesService.DivorceOfficeSession);
            counters.SetInt(counter, statistics.GetProgressValue(ZodZoneDependenciesService.SessionsStatistic));
        }

        (zone as MeetingRoomController)?.Case.AssignedCase?.Client.SpawnInWorld();
    }

    private static bool IsDivorceOffice(ZoneController zone) =>
        zone is { IsBuilt: true, Model.Template.ZoneType: ZodZonesConstants.DIVORCE_TYPE };
}
