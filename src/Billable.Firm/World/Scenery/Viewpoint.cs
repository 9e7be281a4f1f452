using System.Numerics;
using Billable.Engine;
using Billable.Engine.Graphics;
using Billable.Engine.Models;
using Billable.Engine.Tree;

namespace Billable.Firm.World.Scenery;

/// <summary>The one angle and light that the buildings are made for.</summary>
public static class Viewpoint
{
    public const float Pitch = 47f;
    public const float Yaw = 212f;
    public const float Distance = 90f;

    // The edges of the screen are seen a little from the side.
    private const float SideViewMargin = 0.25f;
    private const float SmallestCaster = 0.1f;

    public static Lighting Daylight { get; } =
        new()
        {
            ToSun = new Vector3(-0.42f, 1f, 0.8f),
            Sun = new Rgba(0.40f, 0.36f, 0.27f),
            Sky = new Rgba(0.72f, 0.74f, 0.82f),
            Ground = new Rgba(0.86f, 0.82f, 0.82f),
        };

    /// <summary>Warms the figures that are indoors.</summary>
    public static Rgba Lamplight { get; } = new(1f, 0.96f, 0.9f);

    public static Vector3 Forward { get; } = Vector3.Transform(Vector3.UnitZ, Transform.Euler(Pitch, Yaw, 0));

    /// <summary>Whether a face can be seen, or is big enough for its shadow to be missed.</summary>
    internal static bool Shows(ModelFace face) =>
        Vector3.Dot(face.Normal, Forward) < SideViewMargin
        || (Vector3.Dot(face.Normal, Daylight.ToSun) > 0 && face.Area > SmallestCaster);
}
