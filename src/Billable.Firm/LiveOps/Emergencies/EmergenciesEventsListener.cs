using System.Runtime.CompilerServices;
using Billable.Engine.Diagnostics;
using Billable.Engine.Injection;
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

    void OnEmergencyRewardsCollected(EmergencyController emergency);

    void OnEmergencyPatientHealed();
}

/// <summary>Opens and closes the offices' emergency queues, has the rewards paid, and tells the screens and counters.</summary>
public sealed class EmergenciesEventsListener : IEmergenciesEventsListener
{
    public const string GeneratedCounter = "GENERATED_EMERGENCIES_COUNT";
    public const string CompletedCounter = "COMPLETED_EMERGENCIES_COUNT";
    public const string CollectedCounter = "COLLECTED_EMERGENCIES_COUNT";

    [Inject]
    private readonly ZodUISystem _ui = null!;

    [Inject]
    private readonly IZonesSystem _zones = null!;

    [Inject]
    private readonly IEmergenciesRewardsService _rewards = null!;

    [Inject]
    private readonly IStatisticsSystem _statistics = null!;

    [Inject]
    private readonly ZodTutorialsHelper _tutorials = null!;

    [Inject]
    private readonly IZodAnalyticsService _analytics = null!;

    [Inject]
    private readonly ISessionService _sessions = null!;

    [Inject]
    private readonly IVendrelDependantDataProvider _ids = null!;

    [Inject]
    private readonly GameSystem _game = null!;

    public void OnEmergencyReady(EmergencyController emergency)
    {
        Trace();
        _ui.EmergencyReadyPopupController.ShowMenu(emergency);
        _statistics.AddInt(GeneratedCounter, 1);
    }

    public void OnEmergencyStarted(EmergencyController emergency)
    {
        Trace();
        var procedureType = _ids.GetIdWithoutCityCode(emergency.Model.Disease);
        foreach (var office in _zones.Find<OfficeRoomController>(office => office.ProcedureType == procedureType))
            office.EmergencyQueue.Open();
        _ui.MainMenu.RefreshEmergencyWidget();
        Report("STARTED", emergency);
    }

    public void OnEmergencyFinished(EmergencyController emergency)
    {
        Trace();
        foreach (var office in _zones.Find<OfficeRoomController>(static _ => true))
            office.EmergencyQueue.Close();
        _ui.RefreshMenus();
        _ui.MainMenu.RefreshEmergencyWidget();
        _tutorials.TryStartTutorial(eZodTutorial.FirstEmergencyCompleted);
        _ui.EmergenciesBoosterPopupController.TryHide();
        _statistics.AddInt(CompletedCounter, 1);
    }

    public void OnEmergencyRewardsCollected(EmergencyController emergency)
    {
        Trace();
        _rewards.ApplyRewards(emergency);
        _ui.MainMenu.RefreshEmergencyWidget();
        _statistics.AddInt(CollectedCounter, 1);
        Report($"{emergency.Model.UnlockedRewards.Count()}_REWARDS", emergency, "Finished");
        _game.SaveGame(forceSave: false);
    }

    public void OnEmergencyPatientHealed() => _ui.RefreshMenus();

    private static void Trace([CallerMemberName] string operation = "") => Log.Info($"#Emergencies# {operation}");

    private void Report(string name, EmergencyController emergency, params string[] stage)
    {
        var days = _sessions.GetDaysSinceFirstSession();
        _analytics.SendZodEvent(name, [AnalyticsConstants.CAT_EMERGENCIES, emergency.Id, .. stage], days);
        _analytics.SendZodEvent(name, [AnalyticsConstants.CAT_EMERGENCIES, "Any", .. stage], days);
    }
}
