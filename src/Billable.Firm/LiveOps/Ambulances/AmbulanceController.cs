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

    public string DispatcherType =>
        Enum.TryParse<eDispatcherType>((parking.Model.Template as ZodZoneStaticModel)?.WorkerType, out var type)
            ? type.ToString()
            : nameof(eDispatcherType.UNKNOWN);

    public void Initialize() { }

    public void Dispose() { }

    public void BindView(IZoneView view) => View = view;
}
