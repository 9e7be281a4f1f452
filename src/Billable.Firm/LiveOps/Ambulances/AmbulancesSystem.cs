using Billable.Modules.TimedJobs;
using Billable.Modules.Zones;

namespace Billable.Firm.LiveOps.Ambulances;

/// <summary>What a parking spot tells its vehicle.</summary>
public interface IAmbulanceDataProvider
{
    int GetAmbulanceCapacity();

    float GetExtraPatientBonus();

    ITimedJobSpeedFactorService CreateTimedJobSpeedFactorService();
}

/// <summary>The vehicles that fetch the clients of an emergency, one for each parking spot.</summary>
public interface IAmbulancesSystem
{
    IReadOnlyList<AmbulanceController> Ambulances { get; }

    AmbulanceController CreateAmbulance(IAmbulanceDataProvider dataProvider, ZoneController parking);

    void RemoveAmbulance(AmbulanceController ambulance);

    void Initialize();

    void Dispose();

    void Tick(float deltaTime);
}

/// <inheritdoc/>
// TODO: choose the vehicle to dispatch.
public sealed class AmbulancesSystem : IAmbulancesSystem
{
    private readonly List<AmbulanceController> _ambulances = [];

    public IReadOnlyList<AmbulanceController> Ambulances => _ambulances;

    public AmbulanceController CreateAmbulance(IAmbulanceDataProvider dataProvider, ZoneController parking)
    {
        _ambulances.Add(new AmbulanceController(dataProvider, parking));
        return _ambulances[^1];
    }

    public void RemoveAmbulance(AmbulanceController ambulance) => _ambulances.Remove(ambulance);

    public void Initialize() => _ambulances.Clear();

    public void Dispose() => _ambulances.Clear();

    public void Tick(float deltaTime) { }
}
