using Billable.Engine.Tree;
using Billable.Firm.Rooms.Views;
using Billable.Firm.World.Scenery.Plans;

namespace Billable.Firm.Rooms.Emergencies;

/// <summary>A bay, with the points that its vehicle and crew move between.</summary>
public sealed class EmergenciesParkingSpotZoneView : ZodZoneView
{
    public Transform ParamedicsSpawnPoint => Rig.Anchors[ZoneAnchor.ParamedicsSpawn].Transform;

    public Transform AmbulanceEntryPoint => Rig.Anchors[ZoneAnchor.AmbulanceEntry].Transform;

    public Transform TimedJobPoint => Rig.Anchors[ZoneAnchor.TimedJob].Transform;

    public Node AmbulanceContainer => Rig.Anchors[ZoneAnchor.Ambulance];
}
