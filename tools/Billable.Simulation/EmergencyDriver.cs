using Billable.Firm.LiveOps.Ambulances;
using Billable.Firm.LiveOps.Emergencies;
using Billable.Firm.People.Paramedics;
using Billable.Firm.Rooms;
using Billable.Firm.Rooms.Emergencies;
using Billable.Firm.World.Buildings;
using Billable.Modules.People;

namespace Billable.Simulation;

/// <summary>Short cuts through an emergency, for tests and pictures.</summary>
public sealed class EmergencyDriver(FirmDriver firm)
{
    public const string VanBay = "EMERGENCIES_SPOT_01";
    public const string Helipad = "HELIPORT_SPOT_01";

    public EmergenciesSystem System => firm.Get<EmergenciesSystem>();

    /// <summary>The emergency that runs or waits to be collected.</summary>
    public EmergencyController Current =>
        System.CurrentEmergency ?? throw new InvalidOperationException("No emergency has started.");

    public List<ParamedicController> Crews => [.. firm.Get<IPeopleSystem>().Find(static _ => true).OfType<ParamedicController>()];

    /// <summary>Builds a bay and its yard, and answers with its vehicle. From then on emergencies also come by themselves.</summary>
    public AmbulanceController Open(string bay = VanBay, int level = 1)
    {
        firm.Build(ZodZonesConstants.EMERGENCIES_ID);
        return ((EmergenciesParkingSpotController)firm.Build(bay, level)).Ambulance;
    }

    /// <summary>Plays until the emergency is announced, and leaves its popup open. The id may lack the building's prefix.</summary>
    public EmergencyController Announce(string id)
    {
        var emergency =
            System.Find(firm.Get<IVendrelDependantDataProvider>().GetIdByCurrentVendrel(id))
            ?? System.Find(id)
            ?? throw new ArgumentException($"There is no emergency '{id}'.", nameof(id));
        System.StartEmergency(emergency.Id);
        firm.PlayUntil(() => emergency.State is eEmergencyState.READY or eEmergencyState.RUNNING, limitSeconds: 30);
        return emergency;
    }

    /// <summary>Announces the emergency and closes its popup, which starts the run.</summary>
    public EmergencyController Start(string id)
    {
        var emergency = Announce(id);
        firm.Play(1);
        if (!emergency.Running)
            firm.Game.Back();
        firm.PlayUntil(() => emergency.Running, limitSeconds: 5);
        firm.Play(0.5);
        return emergency;
    }

    /// <summary>Counts so many more clients as fetched and served, without anybody coming.</summary>
    public void Heal(int clients)
    {
        var model = Current.Model;
        model.HealedPatients += clients;
        model.FetchedPatients = Math.Max(model.FetchedPatients, model.HealedPatients);
        firm.Get<IEmergenciesEventsListener>().OnEmergencyPatientHealed();
    }

    /// <summary>Runs the clock out.</summary>
    public void Finish()
    {
        var emergency = Current;
        emergency.Model.RemainingDuration = 0;
        firm.PlayUntil(() => emergency.RewardsPending, limitSeconds: 5);
    }

    /// <summary>Starts an emergency and wins all its rewards, which then wait to be collected.</summary>
    public EmergencyController Win(string id)
    {
        var emergency = Start(id);
        Heal(emergency.RemainingPatientsToHeal);
        Finish();
        return emergency;
    }

    /// <summary>Collects past the menu, and waits for the server's replies and for the money to land.</summary>
    public void Collect()
    {
        Current.CollectRewards();
        firm.PlayUntil(() => !firm.Get<IEmergenciesRewardsService>().IsClaiming, limitSeconds: 60);
        firm.Play(3);
    }

    /// <summary>Plays until the run offers a booster.</summary>
    public EmergenciesBoosterController OfferBooster()
    {
        var boosters = firm.Get<IEmergenciesBoosterSystem>();
        firm.PlayUntil(() => boosters.CurrentBooster is { State: eEmergenciesBoosterState.READY }, limitSeconds: 130);
        return boosters.CurrentBooster!;
    }
}
