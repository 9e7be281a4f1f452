/*
 * Keeps the list of vehicles and picks from it for the current emergency. Bays add their vehicle
 * through CreateAmbulance and take it out through RemoveAmbulance. Whether an emergency can be
 * served at all and which vehicle goes now are separate questions: the first looks only at built
 * bays, the second also needs a vehicle that is not out.
 */
using Billable.Engine.Diagnostics;
using Billable.Engine.Injection;
using Billable.Firm.LiveOps.Emergencies;
using Billable.Modules.Zones;

namespace Billable.Firm.LiveOps.Ambulances;

/// <summary>The vehicles that fetch the clients of an emergency, one for each bay.</summary>
public interface IAmbulancesSystem : IEmergencyDispatchService
{
    IReadOnlyList<AmbulanceController> Ambulances { get; }

    AmbulanceController CreateAmbulance(IAmbulanceDataProvider dataProvider, ZoneController parking);

    void RemoveAmbulance(AmbulanceController ambulance);

    void Initialize();

    void Dispose();

    void Tick(float deltaTime);
}

/// <inheritdoc/>
public sealed class AmbulancesSystem : IAmbulancesSystem
{
    [Inject]
    private readonly Injector _injector = null!;

    [Inject]
    private readonly IEmergenciesSystem _emergencies = null!;

    private readonly List<AmbulanceController> _ambulances = [];

    public IReadOnlyList<AmbulanceController> Ambulances => _ambulances;

    public AmbulanceController CreateAmbulance(IAmbulanceDataProvider dataProvider, ZoneController parking)
    {
        var ambulance = _injector.Inject(new AmbulanceController(dataProvider, parking, _injector));
        _ambulances.Add(ambulance);
        return ambulance;
    }

    public void RemoveAmbulance(AmbulanceController ambulance) => _ambulances.Remove(ambulance);

    /// <summary>
    /// Empties the list, so vehicles have to be created after this call to be found.
    /// </summary>
    public void Initialize() => _ambulances.Clear();

    public void Dispose() => _ambulances.Clear();

    public void Tick(float deltaTime) { }

    /// <summary>
    /// Null means either that no emergency is running, which is also logged, or that no suitable
    /// vehicle is free.
    /// </summary>
    public IDispatcherController? GetFirstAvailableDispatcher()
    {
        if (_emergencies.CurrentEmergency is not { } emergency)
        {
            Log.Error("There's no current emergengy, why are you requesting a dispatcher?");
            return null;
        }

        AmbulanceController? best = null;
        foreach (var ambulance in _ambulances)
        {
            var canGo = ambulance.IsAvailable && emergency.Model.StaticModel.CanBeServedBy(ambulance.DispatcherType);
            // Only a strictly later kind replaces the best so far. Of two free ambulances the one
            // created first goes, but a free helicopter that suits beats both.
            if (canGo && (best is null || ambulance.Model.DispatcherType > best.Model.DispatcherType))
                best = ambulance;
        }

        return best;
    }

    /// <summary>
    /// An emergency that needs no particular kind passes, as TrueForAll holds for an empty list.
    /// </summary>
    public bool CanDispatchEmergency(EmergencyController emergency) =>
        emergency.Model.StaticModel.DispatchersNeeded.TrueForAll(HasBayFor);

    private bool HasBayFor(string type) =>
        _ambulances.Exists(ambulance => ambulance.Model.IsBuilt && ambulance.DispatcherType == type);
}
