/*
 * Marks the spot where a station's documents land and shows its rack in the look that the
 * controller names by suffix.
 */
using Billable.Engine.Tree;
using Billable.Firm.Rooms.Views;
using Billable.Firm.World.Scenery;
using Billable.Firm.World.Scenery.Plans;
using Billable.Modules.SceneParts;

namespace Billable.Firm.Rooms.StorageRooms;

/// <summary>A station, with the rack behind it that fills up with the room.</summary>
public sealed class WarehouseStationZoneView : ZodZoneView
{
    private PrefabCollectionLoader? _shelves;

    public Transform SuppliesBoxDropTransform => Rig.Anchors[ZoneAnchor.Drop].Transform;

    public void LoadShelves(string lookSuffix)
    {
        // The loader is made at the first call and reused, so later calls only load another look.
        _shelves ??= new PrefabCollectionLoader(ZoneRig.PieceFolder, Rig.ShelvesPrefix, Rig.Anchors[ZoneAnchor.Shelves]);
        _shelves.Load(lookSuffix);
    }

    public override void Dispose()
    {
        base.Dispose();
        // Null when no look was ever loaded.
        _shelves?.Dispose();
    }
}
