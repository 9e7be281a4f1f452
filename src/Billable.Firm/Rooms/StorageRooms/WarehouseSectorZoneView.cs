/*
 * Gives the supplies boxes their place on the belt and the two animators that move with them, the
 * door and the trapdoor.
 */
using Billable.Engine.Animation;
using Billable.Engine.Content;
using Billable.Engine.Injection;
using Billable.Engine.Tree;
using Billable.Firm.Rooms.Views;
using Billable.Firm.World.Scenery.Plans;

namespace Billable.Firm.Rooms.StorageRooms;

/// <summary>A storage room, with the belt that carries its supplies boxes.</summary>
public sealed class WarehouseSectorZoneView : ZodZoneView
{
    [Inject]
    private readonly ContentFolder _content = null!;

    public Transform BeltTransform => Rig.Anchors[ZoneAnchor.Belt].Transform;

    /// <summary>
    /// Made at first use and then kept; without the backing field, each read would add another
    /// Animator to the rig.
    /// </summary>
    public Animator BeltDoorAnimator => field ??= Rig.Node.Add(new Animator(AnimationLibrary.Of(_content).Get("supplies/door")));

    public Animator BeltTrapdoorAnimator =>
        field ??= Rig.Node.Add(new Animator(AnimationLibrary.Of(_content).Get("supplies/trapdoor")));
}
