using System.Numerics;
using Billable.Engine;
using Billable.Engine.Graphics;

namespace Billable.Simulation;

/// <summary>A bare floor under the game's three-quarter view, for showing things on their own.</summary>
public static class Studio
{
    public const float Pitch = 46f;

    /// <param name="height">How many metres the view spans from bottom to top.</param>
    public static Camera Open(Stage stage, Vector3 focus, float height, float pitch = Pitch, float yaw = 225f)
    {
        var floor = new MeshBuilder().AddBox(new Bounds(new(-200, -1, -200), new(200, -0.01f, 200)), Rgba.Parse("#EBE3D1"));
        stage.Root.AddChild("Floor").Add(new MeshView(floor.Build()) { IsStatic = true, CastsShadow = false });
        var camera = stage.Root.AddChild("Camera").Add(new Camera { IsOrthographic = true, OrthographicSize = height / 2 });
        camera.Aim(focus, pitch, yaw, distance: 80);
        return camera;
    }
}
