/*
 * Brings in couriers one after another, each tied to a booth of its own in the delivery room. Call
 * queues the arrivals as timed routines, and each runs Hire, which gets a booth from CreateBooth,
 * hires a worker for it and adjusts its capacity to the requested load. The view that the booths
 * are bound to is looked up once and kept until Dispose.
 */
using Billable.Engine.Injection;
using Billable.Engine.Routines;
using Billable.Engine.Tree;
using Billable.Firm.People.Staff;
using Billable.Firm.Rooms;
using Billable.Firm.Rooms.Deliveries;
using Billable.Firm.Rooms.DocumentStock;
using Billable.Firm.Rooms.Views;
using Billable.Firm.World.Buildings;
using Billable.Modules.Zones;

namespace Billable.Firm.Progression.Skills;

/// <summary>Calls in temporary couriers, each with a temporary booth. All such booths share one hidden view.</summary>
public sealed class GhostSquad
{
    private const string BoothTemplate = DeliveryBoothController.GHOST_BOOTH_TEMPLATE;
    private const string WorkerTemplate = "GHOST_DELIVERY";
    private const float SecondsApart = 0.5f;

    [Inject]
    private readonly IZonesSystem _zones = null!;

    [Inject]
    private readonly EmployeesSystem _employees = null!;

    [Inject]
    private readonly IVendrelDependantDataProvider _ids = null!;

    [Inject]
    private readonly RoutineRunner _routines = null!;

    private readonly List<Routine> _arrivals = [];
    private ZodZoneView? _boothView;
    private int _boothCount;

    public void Dispose()
    {
        // Arrivals still waiting must be stopped, or they would go on to hire couriers after
        // disposal.
        _arrivals.ForEach(arrival => arrival.Stop());
        _arrivals.Clear();
        _boothView = null;
    }

    public void Call(int workers, int load)
    {
        // Finished routines are dropped here, so the list does not grow with each call.
        _arrivals.RemoveAll(arrival => !arrival.IsRunning);
        // Three workers are due after 0, 0.5 and 1 second; zero workers queue nothing.
        for (var i = 0; i < workers; i++)
            _arrivals.Add(_routines.After(i * SecondsApart, () => Hire(load)));
    }

    private void Hire(int load)
    {
        // The booth comes first because the hire needs it; without one, no hire is tried.
        if (CreateBooth() is not { } booth || _employees.HireTemporaryEmployee(WorkerTemplate, booth, 0) is null)
            return;
        // The bonus is the gap between the load and the booth's own capacity: 50 against 20 gives
        // 30.
        booth.Storage.SetTemporaryCapacityProvider(
            new GhostWorkerCapacityBonusProvider(load - booth.ZodModel.GetCapacity(booth.Model.Level))
        );
    }

    private DeliveryBoothController? CreateBooth()
    {
        var roomId = _ids.GetIdByCurrentVendrel(ZodZonesConstants.DELIVERY_ROOM_ID);
        if (_zones.Find(roomId) is not ZodZoneController { View: { } roomView } room)
            return null;
        if (_boothView is null)
        {
            _boothView = roomView
                .Node.FindAll<ZodZoneView>(includeInactive: true)
                .FirstOrDefault(view => view.TemplateId == BoothTemplate);
            _boothView?.Initialize();
        }

        // Dispose does not reset the count, so the ids made by this object do not repeat.
        if (
            _boothView is null
            || _zones.Create($"GHOST_BOOTH_{_boothCount++}", BoothTemplate) is not DeliveryBoothController booth
        )
            return null;
        booth.ZodModel.Temporary = true;
        // Hire later reads the booth's capacity at this level.
        booth.Model.Level = 1;
        booth.BindView(_boothView);
        booth.RefreshZoneLogic();
        room.Hierarchy.Add(booth);
        return booth;
    }

    private sealed class GhostWorkerCapacityBonusProvider(int bonusCapacity) : ITemporaryCapacityProvider
    {
        public int GetTemporaryCapacity() => bonusCapacity;
    }
}
