/*
 * Runs a vehicle's trip as a chain of callbacks. Dispatch sets the load and calls the crew, and
 * the last of them to board calls Leave. The end of the leave animation starts the travel job,
 * whose end calls Comeback, and the end of that animation lets the crew out and parks the vehicle.
 * The model holds the state of the trip, and the listener hears of its steps.
 */
using Billable.Engine.Injection;
using Billable.Engine.Timing;
using Billable.Firm.LiveOps.Emergencies;
using Billable.Firm.Rooms.Emergencies;
using Billable.Modules.Zones;

namespace Billable.Firm.LiveOps.Ambulances;

/// <summary>The van or helicopter of one bay: it takes on a crew, leaves, and comes back with a client for each of them.</summary>
public sealed class AmbulanceController : IDispatcherController
{
    private const float TimeBetweenSpawns = 1;

    [Inject]
    private readonly IAmbulancesEventsListener _listener = null!;

    [Inject]
    private readonly Dice _dice = null!;

    public AmbulanceController(IAmbulanceDataProvider dataProvider, ZoneController parking, Injector injector)
    {
        DataProvider = dataProvider;
        Model = new AmbulanceModel(dataProvider, parking);
        Travel = injector.Inject(new AmbulanceTravelSubController(this));
        Employees = injector.Inject(new AmbulanceEmployeesSubController(this));
        Animation = new AmbulanceAnimationSubController(this);
    }

    public AmbulanceModel Model { get; }

    public IAmbulanceDataProvider DataProvider { get; }

    public AmbulanceTravelSubController Travel { get; }

    public AmbulanceEmployeesSubController Employees { get; }

    public AmbulanceAnimationSubController Animation { get; }

    public EmergenciesParkingSpotZoneView? View { get; private set; }

    /// <summary>
    /// Kept after the first read, which is sound because the model's type is set once, when it is
    /// created.
    /// </summary>
    public string DispatcherType => field ??= Model.DispatcherType.ToString();

    public bool IsAvailable => Model.IsAvailable;

    public int Capacity => Model.Capacity;

    public int Load => Model.Load;

    public void Initialize() => Park();

    /// <summary>Animators go on while a building is taken down, and must not start another leg of the trip.</summary>
    public void Dispose()
    {
        Animation.Dispose();
        Travel.Dispose();
    }

    /// <summary>
    /// A view of another kind leaves View null. The trip then runs without animations or a dial.
    /// </summary>
    public void BindView(IZoneView view) => View = view as EmergenciesParkingSpotZoneView;

    public void Dispatch(int maxLoad, int emergencyId)
    {
        // The bonus is one extra seat at most. With a capacity of 3 and a lucky roll there are 4
        // seats, so a maxLoad of 10 loads 4 and a maxLoad of 2 loads 2.
        var seats = Capacity + (_dice.Chance(DataProvider.GetExtraPatientBonus()) ? 1 : 0);
        // Set before the crew is called, since boarding compares the number aboard with Load to
        // tell when to leave.
        Model.Load = Math.Clamp(maxLoad, 0, seats);
        Model.IsDispatched = true;
        Model.EmergencyId = emergencyId;
        for (var i = 0; i < Load; i++)
            Employees.SpawnParamedic(i * TimeBetweenSpawns);
    }

    public void Leave()
    {
        Model.Traveling = true;
        Animation.PlayAnimation(AmbulanceAnimationSubController.LeaveAnimation, OnLeft);
        _listener.OnAmbulanceStartLeaveAnimation(this);
    }

    public void Comeback()
    {
        Animation.PlayAnimation(AmbulanceAnimationSubController.ComebackAnimation, OnReturned);
        _listener.OnAmbulanceStartReturnAnimation(this);
    }

    private void OnLeft()
    {
        Travel.StartTraveling();
        _listener.OnAmbulanceLeft(this);
    }

    private void OnReturned()
    {
        Employees.DropAllParamedics();
        Park();
    }

    /// <summary>
    /// Load and EmergencyId stay as they are, because the listener reads them to credit the clients
    /// to the right emergency.
    /// </summary>
    private void Park()
    {
        Model.IsDispatched = false;
        Model.Traveling = false;
        _listener.OnAmbulanceReadyToUse(this);
    }
}
