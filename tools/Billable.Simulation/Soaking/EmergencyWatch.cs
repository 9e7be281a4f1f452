using System.Runtime.CompilerServices;
using Billable.Firm.LiveOps.Ambulances;
using Billable.Firm.LiveOps.Emergencies;
using Billable.Firm.People;
using Billable.Firm.People.Paramedics;
using Billable.Firm.Rooms.Offices;
using Billable.Modules.Zones;
using static Billable.Simulation.Soaking.BrokenRuleException;

namespace Billable.Simulation.Soaking;

/// <summary>Looks over the emergencies for vehicles that never come back, and for leaked places in their queues.</summary>
public sealed class EmergencyWatch(FirmDriver firm)
{
    // Longer than the slowest boarding and trip.
    private const float TripSeconds = 90;

    private readonly ConditionalWeakTable<AmbulanceController, Trip> _trips = [];
    private readonly List<ParamedicController> _queuing = [];

    /// <summary>Whether somebody waits for an office in an emergency's queue, which may last for all of its run.</summary>
    public bool IsQueuing(ZodPeopleController person) =>
        _queuing.Exists(paramedic => paramedic == person || paramedic.AssignedPatient == person);

    /// <exception cref="BrokenRuleException">Something is wrong.</exception>
    public void Look(float now, List<ZodPeopleController> people)
    {
        var crews = people.OfType<ParamedicController>().ToList();
        var isRunning = firm.Get<IEmergenciesSystem>().CurrentEmergency is { Running: true };
        _queuing.Clear();
        foreach (var office in firm.Get<IZonesSystem>().Find<OfficeRoomController>(static _ => true))
        {
            var queue = office.EmergencyQueue;
            _queuing.AddRange(crews.Where(queue.IsEnqueued));
            Require(
                crews.Count(queue.IsEnqueued) == queue.Length,
                $"A place in the emergency queue of {office.Model.Id} has leaked."
            );
            Require(isRunning || !queue.IsOpen, $"The emergency queue of {office.Model.Id} was left open.");
        }

        foreach (var vehicle in firm.Get<IAmbulancesSystem>().Ambulances)
            CheckVehicle(vehicle, crews, now);
    }

    private void CheckVehicle(AmbulanceController vehicle, List<ParamedicController> crews, float now)
    {
        // A vehicle is sent out again at once, so a trip is told from the next by the last of its crew.
        var newest = vehicle.Model.IsDispatched ? crews.FindLast(paramedic => paramedic.Ambulance == vehicle) : null;
        if (!_trips.TryGetValue(vehicle, out var trip) || trip.Crew != newest)
        {
            trip = new Trip(newest, now);
            _trips.AddOrUpdate(vehicle, trip);
        }

        var bay = vehicle.Model.Parking.Model.Id;
        Require(
            !vehicle.Model.IsDispatched || (newest is not null && now - trip.Since < TripSeconds),
            $"The vehicle of {bay} is stuck."
        );
    }

    private sealed record Trip(ParamedicController? Crew, float Since);
}
