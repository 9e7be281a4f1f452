/*
 * Ties one vehicle to a bay: initialising the zone creates the vehicle, binding a view hands it
 * that same view, and disposing the zone removes it. The vehicle system receives the bay itself,
 * which answers for capacity and bonuses from its storage and the bonus service at the moment of
 * asking. Ambulance holds null until Initialize has run, so a view must not be bound before that.
 */
using Billable.Engine.Diagnostics;
using Billable.Engine.Injection;
using Billable.Firm.LiveOps.Ambulances;
using Billable.Firm.LiveOps.Emergencies;
using Billable.Firm.Progression.Bonuses;
using Billable.Firm.Rooms.StaffedRooms;
using Billable.Modules.TimedJobs;
using Billable.Modules.Zones;

namespace Billable.Firm.Rooms.Emergencies;

/// <summary>The bay of one ambulance or helicopter, whose level and improvements set its load and speed.</summary>
public sealed class EmergenciesParkingSpotController : VendrelEmployeeZoneController, IAmbulanceDataProvider, IZodJobDurationZone
{
    [Inject]
    private readonly IAmbulancesSystem _ambulances = null!;

    [Inject]
    private readonly IEmergenciesSystem _emergencies = null!;

    [Inject]
    private readonly ZodBonusesService _bonuses = null!;

    public AmbulanceController Ambulance { get; private set; } = null!;

    /// <summary>The crew comes with the vehicle, and nobody can be hired for it.</summary>
    protected override bool NeedsEmployee => false;

    public override void Initialize()
    {
        base.Initialize();
        Ambulance = _ambulances.CreateAmbulance(this, this);
        Ambulance.Initialize();
    }

    public override void Dispose()
    {
        base.Dispose();
        Ambulance.Dispose();
        _ambulances.RemoveAmbulance(Ambulance);
    }

    public int GetAmbulanceCapacity() => Storage.Capacity;

    public float GetAmbulanceSpeedBonus() => _bonuses.GetTotalAmbulanceSpeedBonus(Model.Id);

    public float GetExtraPatientBonus() => _bonuses.GetAmbulanceExtraPatientBonus(Model.Id);

    public ITimedJobSpeedFactorService CreateTimedJobSpeedFactorService() =>
        Injector.Inject(new EmergenciesTimedJobSpeedFactorService(this));

    /// <summary>Seconds of one trip to the current emergency.</summary>
    public float GetJobDuration()
    {
        // Without a current emergency there is no trip to time, and the vehicle's type is not
        // looked at.
        if (_emergencies.CurrentEmergency?.Model.StaticModel is not { } emergency)
            return 0;

        if (Ambulance.DispatcherType == nameof(eDispatcherType.HELICOPTER))
            return emergency.AirTravelTime;

        // An unexpected type is only logged and then gets the road time, so the trip still has a
        // duration.
        if (Ambulance.DispatcherType != nameof(eDispatcherType.AMBULANCE))
            Log.Error($"Unexpected dispather type: {Ambulance.DispatcherType}");
        return emergency.TravelTime;
    }

    protected override void BindViewInternal(IZoneView baseView)
    {
        base.BindViewInternal(baseView);
        Ambulance.BindView(baseView);
    }
}
