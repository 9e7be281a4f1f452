using Billable.Firm.Rooms;
using Billable.Modules.Zones;

namespace Billable.Firm.LiveOps.Ambulances;

/// <summary>The kinds of vehicle.</summary>
public enum eDispatcherType
{
    UNKNOWN,
    AMBULANCE,
    HELICOPTER,
}

/// <summary>The vehicle of one parking spot.</summary>
// TODO: its crew, its trips and its animations. Until then it stays parked.
public sealed class AmbulanceController(IAmbulanceDataProvider dataProvider, ZoneController parking)
{
    public IZoneView? View { get; private set; }
    public int Capacity => dataProvider.GetAmbulanceCapacity();
    public bool IsAvailable => parking.IsBuilt;

    /// <summary>The spot's place in its room, in the order of the ids.</summary>
    public int Index =>
        parking.Hierarchy.ParentZone?.Hierarchy.Children.Count(spot => string.CompareOrdinal(spot.Model.Id, parking.Model.Id) < 0)
        ?? 0;

    public string DispatcherType =>
        Enum.TryParse<eDispatcherType>((parking.Model.Template as ZodZoneStaticModel)?.WorkerType, out var type)
            ? type.ToString()
            : nameof(eDispatcherType.UNKNOWN);

    public void Initialize() { }

    public void Dispose() { }

    public void BindView(IZoneView view) => View = view;
}
