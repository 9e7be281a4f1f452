/*
 * Builds the node tree of one zone from its plan and returns a ZoneRig that points at the parts.
 * Rig puts the zone's own node in place first, then hangs slots, anchors, doors, signs and
 * furniture on it, leaving optional parts null where the kit has none. Waiting seats are noted in
 * a shared list as slots are made, and AddQueue turns that list into places to stand, so it has to
 * come after them. The seats are kept as world matrices, so a parent must be in its final place
 * before its slots are added.
 */
using System.Numerics;
using Billable.Engine.Animation;
using Billable.Engine.Collision;
using Billable.Engine.Content;
using Billable.Engine.Graphics;
using Billable.Engine.Paths;
using Billable.Engine.Tree;
using Billable.Firm.Rooms;
using Billable.Firm.World.Scenery.Drawing;
using Billable.Firm.World.Scenery.Plans;
using Billable.Modules.Zones;

namespace Billable.Firm.World.Scenery;

/// <summary>Makes the nodes of one zone.</summary>
internal sealed class ZoneRigger(ZonePlan plan, ZoneArt art, ISceneryDresser dresser, AnimationLibrary animations)
{
    private const string TappableLayer = "Gameplay";
    private const float TappableHeight = 1.2f;
    private const float QueueStandOff = 0.85f;
    private const float TakenPlaceCost = 6f;

    /// <summary>
    /// Filled by AddSlot and read by AddQueue. Nothing empties it, so a second Rig call on the same
    /// rigger would queue people at the first call's seats too.
    /// </summary>
    private readonly List<Matrix4x4> _waitingSeats = [];

    public ZoneRig Rig(Node parent)
    {
        var node = parent.AddChild(plan.Id);
        node.Transform.Position = plan.Origin.AtHeight();
        node.Active = !plan.IsSpare;
        // A tap anywhere in a room, its stations included, is for the room.
        if (plan.Parent is null)
        {
            node.Layer = TappableLayer;
            // The centre is at half the height, 0.6, so that the box reaches from the floor up to
            // 1.2.
            node.Add(new BoxCollider { Center = Middle(TappableHeight / 2), Size = plan.Kit.Size.AtHeight(TappableHeight) });
        }

        AddSlots(node, plan.Kit.Slots);
        var points = node.AddChild("Anchors");
        // Each anchor value gets a point, from the kit or from the fallback in PlaceOf, so the
        // lookups of Zoom and Ambulance below find one even if the kit names neither.
        var anchors = Enum.GetValues<ZoneAnchor>()
            .ToDictionary(anchor => anchor, anchor => points.AddPoint($"{anchor}Anchor", PlaceOf(anchor)));
        var hasBelt = plan.Kit.Anchors.ContainsKey(ZoneAnchor.Belt);
        // These initialisers run from top to bottom, and Chairs must stay above Queue: the seats
        // on chairs are noted while the chairs are made, and the queue would otherwise lack their
        // places.
        var rig = new ZoneRig
        {
            Plan = plan,
            Node = node,
            Anchors = anchors,
            Doors = [.. plan.Kit.DoorLeaves.Select(door => node.AddDoor(door, art.Prop(door.Leaf), animations))],
            Fittings = [.. plan.Kit.Fittings.Select(fitting => node.AddFitting(fitting, art, animations))],
            Roof = AddRoof(node),
            BuildSign = AddHiddenPoint(node, "BuildSign", Middle(0.3f)),
            StalledFloor = plan.Kit.StalledFloor is { } glow ? AddHiddenPart(node, "StalledFloor", glow.Name, Middle(0)) : null,
            SkillMarker = AddSign(node, "SkillMarker", "skillMarker", Middle(2.2f)),
            ZoomPoint = anchors[ZoneAnchor.Zoom].Add(new ZoneZoomPoint { Zoom = plan.Kit.Size.X > 9 ? 0.3f : 0.1f }),
            Chairs = plan.Kit.Chairs is { } chairs ? AddChairs(node, chairs) : null,
            Queue = plan.Kit.QueueEntry is { } entry ? AddQueue(node, entry) : null,
            Vehicle = plan.Kit.Vehicle is { } vehicle ? AddVehicle(anchors[ZoneAnchor.Ambulance], vehicle) : null,
            BeltDoor = hasBelt
                ? AddHiddenPart(node, "BeltDoor", "beltFlap", PlaceOf(ZoneAnchor.Belt) + new Vector3(0.4f, 0.6f, 0))
                : null,
            Trapdoor = hasBelt
                ? AddHiddenPart(node, "Trapdoor", "beltLid", PlaceOf(ZoneAnchor.BeltEnd) + new Vector3(0.35f, 0, 0))
                : null,
        };
        // Has to wait until the rig is complete, because StaticObjects keeps the list that it
        // makes on first reading.
        foreach (var part in rig.StaticObjects)
            part.Active = false;

        return rig;
    }

    private Vector3 Middle(float height) => plan.LocalArea.Center.AtHeight(height);

    /// <summary>
    /// The kit's own place wins. Otherwise the point is derived from the zone's area: with a far
    /// corner at x 6 and z 8, Upgrade lands at (5.4, 1.3, 6.6). Anchors without a rule of their own
    /// float over the middle, higher for a room than for a zone inside one.
    /// </summary>
    private Vector3 PlaceOf(ZoneAnchor anchor) =>
        plan.Kit.Anchors.TryGetValue(anchor, out var place)
            ? place
            : anchor switch
            {
                ZoneAnchor.Zoom => Middle(0),
                ZoneAnchor.Upgrade => plan.LocalArea.Max.AtHeight(1.3f) - new Vector3(0.6f, 0, 1.4f),
                _ => Middle(plan.Parent is null ? 2.3f : 1.9f),
            };

    private Mesh Prop(string model) => art.Prop(new Reference(model, default));

    private Node AddRoof(Node zone)
    {
        var roof = zone.AddChild(new Node("Roof") { Active = false });
        roof.Add(new MeshView(art.Roof) { IsStatic = true });
        return roof;
    }

    private static Node AddHiddenPoint(Node zone, string name, Vector3 at)
    {
        var point = zone.AddPoint(name, at);
        point.Active = false;
        return point;
    }

    private Node AddSign(Node zone, string name, string model, Vector3 at)
    {
        // Half a turn from the camera's yaw, 212 - 180 = 32, so that the sign looks back at the
        // camera.
        var sign = zone.AddPoint(name, at, Viewpoint.Yaw - 180);
        sign.Active = false;
        var face = sign.AddChild("Face");
        // Scaled on the child, which leaves the sign's own node at full size; a zone inside a room
        // gets half the size.
        face.Transform.LocalScale = new Vector3(plan.Parent is null ? 1 : 0.5f);
        face.Add(new MeshView(Prop(model)));
        face.Add<Hover>();
        return sign;
    }

    private Node AddHiddenPart(Node zone, string name, string model, Vector3 at)
    {
        var part = AddHiddenPoint(zone, name, at);
        part.Add(new MeshView(Prop(model)));
        return part;
    }

    private Vehicle AddVehicle(Node bay, VehiclePlan vehiclePlan)
    {
        var vehicle = new Vehicle(vehiclePlan, art, animations.Get(vehiclePlan.Moves));
        bay.AddChild(vehicle.Node);
        return vehicle;
    }

    private Node AddChairs(Node zone, ChairSet set)
    {
        var chairs = zone.AddChild("Chairs");
        var solids = art.SolidsOf(set.Model);
        foreach (var place in set.At)
        {
            // The count is read before the chair is added, so names start at Chair01. In a place,
            // X and Y are the spot on the floor and Z is the yaw.
            var chair = chairs.AddPoint($"Chair{chairs.Children.Count + 1:00}", new Vector3(place.X, 0, place.Y), place.Z);
            chair.Active = false;
            chair.Add(new MeshView(art.Prop(set.Model)) { IsStatic = true });
            foreach (var solid in solids)
                chair.Add(new Obstacle { Center = solid.Center.AtHeight(), Size = solid.Size.AtHeight(1) });
            // Seats are noted although the chair is still inactive, so the queue has places for
            // chairs that are yet to be shown.
            AddSlots(chair, set.Slots);
        }

        return chairs;
    }

    private Node AddQueue(Node zone, Vector2 entry)
    {
        var queue = zone.AddChild("Queue");
        // Each place is 0.85 along the seat's own z axis: an unturned, unscaled seat at (2, 0, 3)
        // gives (2, 0, 3.85).
        foreach (var seat in _waitingSeats)
            queue.AddChild("Place").Transform.Position = Vector3.Transform(Vector3.UnitZ * QueueStandOff, seat);
        queue.AddPoint("Entry", entry.AtHeight(), 180);
        return queue;
    }

    /// <summary>
    /// Works in two passes, so that a slot can name a partner further down the list. Names count
    /// within one call: a chair's slots find partners on the same chair, and a name used twice
    /// there throws.
    /// </summary>
    private void AddSlots(Node parent, IEnumerable<Reference> lines)
    {
        // The list is needed, as a lazy query would run again on the second pass and make each
        // slot's node twice.
        var slots = lines.Select(SlotPlan.Parse).Select(slot => (Plan: slot, View: AddSlot(parent, slot))).ToList();
        var named = slots.Where(slot => slot.Plan.Name is not null).ToDictionary(slot => slot.Plan.Name!, slot => slot.View);
        foreach (var (slot, view) in slots)
            view.SlotDependency = slot.Partner?.Resolve(named, "slot");
    }

    private BaseSlotView AddSlot(Node parent, SlotPlan slot)
    {
        var node = parent.AddPoint($"{slot.Type}Slot", slot.At.AtHeight(), slot.Yaw);
        var view = node.Add(dresser.CreateSlotView(slot));
        view.HasAnimationAssociated = slot.Animation is not null;
        // Without an animation in the plan, the view keeps the name it was created with.
        view.AnimationName = slot.Animation?.Name ?? view.AnimationName;
        // Taken as it stands now; moving the parent afterwards would leave the queue's place
        // behind.
        if (slot.IsWaitingSeat)
            _waitingSeats.Add(node.Transform.WorldMatrix);
        // Passers-by step round seats and whoever is at work.
        if (slot.Animation is not null && slot.Type != eSlotType.Builder)
            node.Add(new CostArea { Size = new Vector3(0.8f), Cost = TakenPlaceCost });
        return view;
    }
}
