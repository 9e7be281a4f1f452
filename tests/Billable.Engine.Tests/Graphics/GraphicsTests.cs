/*
 * Tests cameras, mesh building, render registration and particles without looking at a drawn
 * picture. A shared static Cube, painted white in slot 2, feeds the mesh and view tests, while
 * each test gets its own TestStage for nodes, services and time. Expected values come from
 * independent arithmetic, such as projecting a point by hand or recomputing a triangle's normal
 * from its corners.
 */
using System.Numerics;
using Billable.Engine.Graphics;
using Billable.Engine.Input;
using Billable.Engine.Timing;
using Billable.Testing;

namespace Billable.Engine.Tests.Graphics;

public sealed class GraphicsTests : IDisposable
{
    private static readonly Mesh Cube = new MeshBuilder()
        .AddBox(Bounds.Around(Vector3.Zero, Vector3.One), Rgba.White, slot: 2)
        .Build();

    private readonly TestStage _game = new();

    public void Dispose() => _game.Dispose();

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void PickingDrawingAndCullingAgreeOnWhereAPointIs(bool orthographic)
    {
        _game.Get<Screen>().Resize(900, 500);
        var camera = _game.Root.AddChild("Camera").Add(new Camera { IsOrthographic = orthographic });
        camera.Aim(new Vector3(3, 0, 4), pitch: 46, yaw: 225, distance: 30);
        var point = new Vector3(6, 0, 2);

        var onScreen = camera.WorldToScreen(point).AsVector2();
        var clip = Vector4.Transform(point, camera.ViewProjection);
        var ray = camera.ScreenPointToRay(onScreen);

        // Half of the 900 pixel width is 450, so the point must appear right of centre; a mirrored
        // picture would fail here.
        Assert.True(onScreen.X > 450);
        // Dividing by W gives -1 to 1, and adding one and scaling by half the screen gives pixels:
        // 0 becomes (450, 250). Y is not flipped, so screen Y grows upwards.
        Assert.Equal(
            0,
            Vector2.Distance(onScreen, ((clip.AsVector2() / clip.W) + Vector2.One) * new Vector2(450, 250)),
            tolerance: 0.05
        );
        // The point has Y = 0, so the ray back through its pixel must meet the ground plane at
        // that point.
        Assert.Equal(0, Vector3.Distance(point, ray.At(ray.DistanceTo(new Plane(Vector3.UnitY, 0))!.Value)), tolerance: 0.01);
        Assert.True(camera.Frustum.Contains(point));
        // A viewport X of -0.05 is just beyond the left edge. The point itself is outside the left
        // plane, but a box around it reaches into view and must not be culled.
        var leftOfView = camera.ViewportToWorld(new Vector2(-0.05f, 0.5f), 30);
        Assert.True(Plane.DotCoordinate(camera.Frustum.Left, leftOfView) < 0);
        Assert.True(camera.Frustum.Touches(Bounds.Around(leftOfView, new Vector3(6))));
    }

    [Theory]
    [InlineData(1f)]
    [InlineData(-2f)]
    public void PlacedFacesStillLookOutwards(float scaleX)
    {
        // A scale of -2 mirrors the cube, which reverses the winding unless the builder turns the
        // corners back.
        var mesh = new MeshBuilder().Add(Cube, Matrix4x4.CreateScale(scaleX, 1, 1) * Matrix4x4.CreateRotationY(1)).Build();

        Assert.Equal(12, mesh.TriangleCount);
        // Vertices come three to a triangle without sharing, so 12 triangles are 36 vertices.
        Assert.All(
            mesh.Vertices.ToArray().Chunk(3),
            corners =>
            {
                var wound = Vector3.Cross(corners[1].Position - corners[0].Position, corners[2].Position - corners[0].Position);
                Assert.Equal(1, Vector3.Dot(Vector3.Normalize(wound), corners[0].Normal), tolerance: 0.001);
                // The cube surrounds the origin, so an outward normal points the same way as the
                // corner's position.
                Assert.True(Vector3.Dot(corners[0].Normal, corners[0].Position) > 0);
            }
        );
    }

    [Fact]
    public void APaletteIsBakedOnlyWhenGiven()
    {
        var red = new Rgba(1, 0, 0);
        // Slot 2 takes the palette's second colour, red, and drops to slot 0. The copy added
        // without a palette keeps white and slot 2 for later colouring.
        var mesh = new MeshBuilder()
            .Add(Cube, Matrix4x4.Identity, new Palette(Rgba.Black, red))
            .Add(Cube, Matrix4x4.Identity)
            .Build();

        Assert.Equal(red, mesh.Vertices[0].Colour);
        Assert.Equal(0, mesh.Vertices[0].Slot);
        Assert.Equal(Rgba.White, mesh.Vertices[^1].Colour);
        Assert.Equal(2, mesh.Vertices[^1].Slot);
    }

    [Fact]
    public void OnlyActiveViewsAndCamerasAreDrawn()
    {
        var world = _game.Get<RenderWorld>();
        var views = Enumerable.Range(0, 4).Select(i => _game.Root.AddChild($"View{i}").Add(new MeshView(Cube))).ToList();
        var first = _game.Root.AddChild("First").Add<Camera>();
        var second = _game.Root.AddChild("Second").Add<Camera>();
        // The camera added last wins; once it is disabled the earlier one takes over again.
        Assert.Same(second, world.Camera);

        views[0].Node.Active = false;
        views[3].Node.Destroy();
        second.Enabled = false;
        _game.Tick();

        Assert.Equal(["View1", "View2"], world.Meshes.Select(view => view.Node.Name).Order());
        Assert.Same(first, world.Camera);
    }

    [Fact]
    public void ParticlesFinishTheirFlightAndLeaveTheGamesDiceAlone()
    {
        var emitter = _game
            .Root.AddChild("Sparks")
            .Add(
                new ParticleEmitter(
                    new ParticleStyle
                    {
                        Burst = 5,
                        Rate = 10,
                        Lifetime = 1,
                    }
                )
            );
        emitter.Play();
        _game.Run(0.55);
        emitter.Stop();
        // A burst of 5 plus 10 per second over 0.55 seconds, rounded down to 5, makes 10. None has
        // reached its lifetime of 1 yet.
        Assert.Equal(10, emitter.Count);
        Assert.True(emitter.IsPlaying);

        _game.Run(1);

        Assert.False(emitter.IsPlaying);
        // The first value still matches a fresh Dice with seed 1, so the emitter drew nothing from
        // the game's own dice.
        Assert.Equal(new Dice(1).Value(), _game.Get<Dice>().Value());
    }
}
