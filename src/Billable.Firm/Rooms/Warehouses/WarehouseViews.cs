/*
 * Adds warehouse parts to the common zone view. A station loads its shelves separately from the
 * look of its level, so the two can change independently; a storage room gives access to its belt
 * and creates the animators for the belt's door and trapdoor.
 */
using Billable.Engine.Animation;
using Billable.Engine.Content;
using Billable.Engine.Injection;
using Billable.Engine.Tree;
using Billable.Firm.Rooms.Views;
using Billable.Firm.Scenery;
using Billable.Firm.Scenery.Plans;
using Billable.Modules.SceneParts;

namespace Billable.Firm.Rooms.Warehouses;

/// <summary>A station, with the rack behind it that fills up with the room.</summary>
public sealed class WarehouseStationZoneView : ZodZoneView
{
    private PrefabCollectionLoader? _shelves;

    public Transform SuppliesBoxDropTransform => Rig.Anchors[ZoneAnchor.Drop].Transform;

    public void LoadShelves(string lookSuffix)
    {
        // The loader is made on the first call and reused, so later calls change the look at the
        // same anchor.
        _shelves ??= new PrefabCollectionLoader(ZoneRig.PieceFolder, Rig.ShelvesPrefix, Rig.Anchors[ZoneAnchor.Shelves]);
        _shelves.Load(lookSuffix);
    }

    public override void Dispose()
    {
        base.Dispose();
        // Null if no shelves were ever loaded.
        _shelves?.Dispose();
    }
}

/// <summary>A storage room, with the belt that carries its supplies boxes.</summary>
public sealed class WarehouseSectorZoneView : ZodZoneView
{
    [Inject] private readonly ContentFolder _content = null!;

    public Transform BeltTransform => Rig.Anchors[ZoneAnchor.Belt].Transform;

    /// <summary>
    /// Created and attached to the rig's node on first read, then cached; reading it needs the
    /// injected content folder.
    /// </summary>
    public Animator BeltDoorAnimator => field ??= Rig.Node.Add(new Animator(AnimationLibrary.Of(_content).Get("supplies/door")));

    public Animator BeltTrapdoorAnimator =>
        field ??= Rig.Node.Add(new Animator(AnimationLibrary.Of(_content).Get("supplies/trapdoor")));
}
