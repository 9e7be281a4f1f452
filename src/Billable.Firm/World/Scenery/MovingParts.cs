/*
 * Builds the node trees of doors and fittings from their plans. Both put an Animator, looked up by
 * the plan's Moves, on the top node and the meshes on named nodes beneath it, so those names must
 * agree with the animations. A door also gets a trigger and a sensor, while a fitting hands its
 * animator back to the caller.
 */
using System.Numerics;
using Billable.Engine.Animation;
using Billable.Engine.Collision;
using Billable.Engine.Graphics;
using Billable.Engine.Tree;
using Billable.Firm.World.Scenery.Drawing;
using Billable.Firm.World.Scenery.Plans;
using Billable.Firm.World.Visuals;

namespace Billable.Firm.World.Scenery;

/// <summary>Makes the nodes of doors and fittings.</summary>
internal static class MovingParts
{
    private const string PartName = "Part";
    private const float LongestStagger = 2f;

    // In metres before and behind a door: far enough for it to be open when a hurrying courier gets there.
    private const float SensorReach = 1.1f;

    public static Node AddDoor(this Node parent, DoorPlan plan, Mesh leaf, AnimationLibrary animations)
    {
        // Each leaf is one unit wide and the two meet in the middle, so a gap of 3 metres scales x
        // and z by 1.5.
        var scale = plan.Width / 2;
        var door = parent.AddPoint("Door", new Vector3(plan.At.X, 0, plan.At.Y), plan.At.Z);
        door.Transform.LocalScale = new Vector3(scale, 1, scale);
        door.AddPoint("LeftLeaf", -Vector3.UnitX).Add(new MeshView(leaf));
        door.AddPoint("RightLeaf", Vector3.UnitX).AddPoint("Turned", Vector3.Zero, 180).Add(new MeshView(leaf));
        // The door's own scale applies here too: 2 becomes the full width, and the division keeps
        // the depth at 2.2 metres.
        door.Add(new BoxCollider { IsTrigger = true, Size = new Vector3(2, 2, 2 * SensorReach / scale) });
        door.Add(new Animator(animations.Get(plan.Moves)));
        door.Add<DoorView>();
        door.Add<DoorSensor>();
        return door;
    }

    public static Animator AddFitting(this Node parent, Fitting plan, ZoneArt art, AnimationLibrary animations)
    {
        var fitting = parent.AddPoint(plan.Model.Name, plan.At);
        fitting.AddChild(PartName).Add(new MeshView(art.Prop(plan.Model)));
        var animator = fitting.Add(new Animator(animations.Get(plan.Moves)));
        if (plan.Staggered is { } staggered)
            fitting.Add(new AnimatorPlayRandomTime(maxTimeWait: LongestStagger) { State = staggered });

        foreach (var (state, model) in plan.Effects)
        {
            // Starts hidden, and shares its name with the component below, which finds it by that.
            fitting.AddChild(new Node(model.Name) { Active = false }).Add(new MeshView(art.Prop(model)));
            fitting.Add(new ShowChildObjects(model.Name) { State = state });
        }

        return animator;
    }
}
