using System.Numerics;
using Billable.Engine;
using Billable.Engine.Graphics;
using Billable.Engine.Models;
using Billable.Engine.Tree;

namespace Billable.Firm.Scenery;

/// <summary>The one angle and light that the buildings are made for.</summary>
public static class Viewpoint
{
    public const float Pitch = 47f;
    public const float Yaw = 212f;
    public const float Distance = 90f;

    public static Lighting Daylight { get; } = new()
    {
        ToSun = new Vector3(-0.42f, 1f, 0.8f),
        Sun = new Rgba(0.40f, 0.36f, 0.27f),
        Sky = new Rgba(0.72f, 0.74f, 0.82f),
        Ground = new Rgba(0.86f, 0.82f, 0.82f),
    };

    public static Vector3 Forward { get; } = Vector3.Transform(Vector3.UnitZ, Transform.Euler(Pitch, Yaw, 0));

    // With a margin, since the edges of the screen are seen a little from the side.
    internal static bool Shows(ModelFace face) =>
        face.Normal is var normal && (Vector3.Dot(normal, Forward) < 0.25f || Vector3.Dot(normal, Daylight.ToSun) > 0);
}
