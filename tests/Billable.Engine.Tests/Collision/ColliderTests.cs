/*
 * Checks rays and trigger probes against boxes placed by the Box helper, which puts a unit cube in
 * the Gameplay layer at a given z. Tests alter single boxes after that and query Colliders
 * directly, or tick the stage so that a TriggerProbe can notice the change.
 */
using System.Numerics;
using Billable.Engine.Collision;
using Billable.Engine.Graphics;
using Billable.Engine.Tree;
using Billable.Testing;

namespace Billable.Engine.Tests.Collision;

public sealed class ColliderTests : IDisposable
{
    private readonly TestStage _game = new();

    public void Dispose() => _game.Dispose();

    [Fact]
    public void ARayHitsTheNearestActiveSolidOfItsLayer()
    {
        Box("Far", 9);
        Box("Near", 7).Transform.LocalScale = new Vector3(2);
        Box("Behind", -3);
        Box("Hidden", 2).Active = false;
        Box("Wall", 3).Layer = "Scenery";
        Box("Doorway", 1).Require<BoxCollider>().IsTrigger = true;
        var colliders = _game.Get<Colliders>();
        var ray = new Ray(Vector3.Zero, Vector3.UnitZ);

        var hit = colliders.Raycast(ray, "Gameplay")!.Value;

        Assert.Equal("Near", hit.Node.Name);
        // The cube at 7 is scaled to 2, so its front face is at 7 - 1 = 6, beyond the limit of 5
        // used next.
        Assert.Equal(6f, hit.Distance);
        Assert.Null(colliders.Raycast(ray, "Gameplay", maxDistance: 5));
        // Without a layer the wall counts too, in order of distance; the box behind, the inactive
        // one and the trigger stay out.
        Assert.Equal(["Wall", "Near", "Far"], colliders.RaycastAll(ray).Select(each => each.Node.Name));
    }

    [Fact]
    public void ATurnedBoxIsHitWhereItIsAndNotWhereItsBoundsAre()
    {
        var plank = Box("Plank", 0);
        plank.Require<BoxCollider>().Size = new Vector3(0.2f, 1, 6);
        plank.Transform.Yaw = 45;

        Assert.NotNull(_game.Get<Colliders>().Raycast(new Ray(new(1.5f, 5, 1.5f), -Vector3.UnitY)));
        // The turned plank lies along the other diagonal; this point is inside its bounds, which
        // reach about 2.2 each way, but outside the box.
        Assert.Null(_game.Get<Colliders>().Raycast(new Ray(new(1.5f, 5, -1.5f), -Vector3.UnitY)));
    }

    [Fact]
    public void AProbeEntersOnceAndLeavesHoweverTheyPart()
    {
        var room = Box("Room", 0);
        room.Require<BoxCollider>().IsTrigger = true;
        var probe = _game.Root.AddChild("Person").Add<TriggerProbe>();
        var heard = "";
        probe.Entered += _ => heard += "+";
        probe.Exited += _ => heard += "-";

        Action[] steps =
        [
            () => { },
            () => probe.Transform.Position = new Vector3(5),
            () => probe.Transform.Position = Vector3.Zero,
            () => room.Active = false,
            () => room.Active = true,
            () => probe.Node.Destroy(),
        ];
        // Two ticks a step would expose an entry or exit reported twice.
        foreach (var step in steps)
        {
            step();
            _game.Tick(2);
        }

        Assert.Equal("+-+-+-", heard);
    }

    private Node Box(string name, float z)
    {
        var node = _game.Root.AddChild(new Node(name) { Layer = "Gameplay" });
        node.Transform.Position = new Vector3(0, 0, z);
        node.Add<BoxCollider>();
        return node;
    }
}
