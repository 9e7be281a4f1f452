/*
 * Carries out the side effects of each step of an emergency. A start opens the emergency queues of
 * the offices that handle its procedure type, and a finish closes the queues of all offices.
 * Collecting pays the rewards first, then refreshes the widget, counts, reports and asks for a
 * save. The counters follow runs that are ready, finished and collected, while analytics events go
 * out for starts and collections.
 */
using System.Runtime.CompilerServices;
using Billable.Engine.Diagnostics;
using Billable.Firm.Boot;
using Billable.Firm.LiveOps.Sessions;
using Billable.Firm.Reporting;
using Billable.Firm.Rooms.Offices;
using Billable.Firm.Tutorials;
using Billable.Firm.Ui.Stack;
using Billable.Firm.World.Buildings;
using Billable.Framework.GameData.Statistics;
using Billable.Modules.Zones;

namespace Billable.Firm.LiveOps.Emergencies;

/// <summary>Hears what happens during an emergency.</summary>
public interface IEmergenciesEventsListener
{
    void OnEmergencyReady(EmergencyController emergency);

    void OnEmergencyStarted(EmergencyController emergency);

    void OnEmergencyFinished(EmergencyController emergency);

    void OnEmergencyRewardsCollected(EmergencyController emergency, bool isLeaving);

    void OnEmergencyPatientHealed();
}

/// <summary>Opens and closes the offices' emergency queues, has the rewards paid, and tells the screens and counters.</summary>
public sealed class EmergenciesEventsListener(
    ZodUISystem ui,
    IZonesSystem zones,
    IEmergenciesRewardsService rewards,
    IStatisticsSystem statistics,
    ZodTutorialsHelper tutorials,
    IZodAnalyticsService analytics,
    ISessionService sessions,
    IVendrelDependantDataProvider ids,
    GameSystem game
) : IEmergenciesEventsListener
{
    public const string GeneratedCounter = "GENERATED_EMERGENCIES_COUNT";
    public const string CompletedCounter = "COMPLETED_EMERGENCIES_COUNT";
    public const string CollectedCounter = "COLLECTED_EMERGENCIES_COUNT";

    public void OnEmergencyReady(EmergencyController emergency)
    {
        Trace();
        ui.EmergencyReadyPopupController.ShowMenu(emergency);
        statistics.AddInt(GeneratedCounter, 1);
    }

    public void OnEmergencyStarted(EmergencyController emergency)
    {
        Trace();
        // The disease carries the building's prefix and the offices' procedure types do not, so it
        // is stripped before the two are compared.
        var procedureType = ids.GetIdWithoutCityCode(emergency.Model.Disease);
        foreach (var office in zones.Find<OfficeRoomController>(office => office.ProcedureType == procedureType))
            office.EmergencyQueue.Open();
        ui.MainMenu.RefreshEmergencyWidget();
        Report("STARTED", emergency);
    }

    public void OnEmergencyFinished(EmergencyController emergency)
    {
        Trace();
        // The filter lets every office through, so closing does not depend on the emergency's
        // procedure type.
        foreach (var office in zones.Find<OfficeRoomController>(static _ => true))
            office.EmergencyQueue.Close();
        ui.RefreshMenus();
        ui.MainMenu.RefreshEmergencyWidget();
        tutorials.TryStartTutorial(eZodTutorial.FirstEmergencyCompleted);
        ui.EmergenciesBoosterPopupController.TryHide();
        statistics.AddInt(CompletedCounter, 1);
    }

    public void OnEmergencyRewardsCollected(EmergencyController emergency, bool isLeaving)
    {
        Trace();
        // Comes before the save, so that what is granted at once and the mark on a won one-off are
        // in place by then. Gems and tokens follow later, with their replies.
        rewards.ApplyRewards(emergency, isLeaving);
        ui.MainMenu.RefreshEmergencyWidget();
        statistics.AddInt(CollectedCounter, 1);
        // The number of unlocked rewards is part of the event's name, so two of them give
        // 2_REWARDS.
        Report($"{emergency.Model.UnlockedRewards.Count()}_REWARDS", emergency, "Finished");
        game.SaveGame(forceSave: false);
    }

    public void OnEmergencyPatientHealed() => ui.RefreshMenus();

    /// <summary>
    /// Called without an argument, it logs the name of the calling method, as in #Emergencies#
    /// OnEmergencyReady.
    /// </summary>
    private static void Trace([CallerMemberName] string operation = "") => Log.Info($"#Emergencies# {operation}");

    private void Report(string name, EmergencyController emergency, params string[] stage)
    {
        var days = sessions.GetDaysSinceFirstSession();
        // Each event goes out twice, under the emergency's own id and under Any, which gives a
        // total over all ids. With no stage given, the path ends at the id.
        analytics.SendZodEvent(name, [AnalyticsConstants.CAT_EMERGENCIES, emergency.Id, .. stage], days);
        analytics.SendZodEvent(name, [AnalyticsConstants.CAT_EMERGENCIES, "Any", .. stage], days);
    }
}
