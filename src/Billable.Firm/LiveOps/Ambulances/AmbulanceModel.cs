using Billable.Firm.Rooms;
using Billable.Modules.Zones;

namespace Billable.Firm.LiveOps.Ambulances;

/// <summary>The kinds of vehicle. Of two that are free, the later kind is sent.</summary>
public enum eDispatcherType
{
    UNKNOWN,
    AMBULANCE,
    HELICOPTER,
}

/// <summary>The live state of one bay's vehicle.</summary>
public sealed class AmbulanceModel(IAmbulanceDataProvider dataProvider, ZoneController parking)
{
    public ZoneController Parking => parking;

    public eDispatcherType DispatcherType { get; } =
        Enum.TryParse((parking.Model.Template as ZodZoneStaticModel)?.WorkerType, out eDispatcherType type)
            ? type
            : eDispatcherType.UNKNOWN;

    /// <summary>From its dispatch until it is back in its bay.</summary>
    public bool IsDispatched { get; set; }

    /// <summary>From the moment it pulls out until it is back in its bay.</summary>
    public bool Traveling { get; set; }

    /// <summary>The clients of its current or last trip.</summary>
    public int Load { get; set; }

    /// <summary>The run of its current or last trip.</summary>
    public int EmergencyId { get; set; }

    public int Capacity => dataProvider.GetAmbulanceCapacity();

    public bool IsBuilt => parking.IsBuilt;

    public bool IsAvailable => IsBuilt && !IsDispatched;

    /// <summary>The bay's place in its room, in the order of the ids.</summary>
    public int Index =>
        parking.Hierarchy.ParentZone?.Hierarchy.Children.Count(spot => string.CompareOrdinal(spot.Model.Id, parking.Model.Id) < 0)
        ?? 0;
}
