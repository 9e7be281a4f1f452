/*
 * Turns a part's size and edge options into rings around the origin, which ModelBuilder joins into
 * faces and places. Point i of one ring is joined to point i of the next, so all rings of a shape
 * need the same number of points in the same order. That is why a cone's tip and a wedge's ridge
 * are full rings shrunk to a point or a line. A shape with a single ring becomes a flat patch.
 */
using System.Numerics;

namespace Billable.Engine.Models;

/// <summary>Describes every shape the same way: as rings of points from bottom to top, anticlockwise seen from above.</summary>
internal static class Outline
{
    public static Vector3[][] Of(ModelPart part)
    {
        var half = new Vector2(part.Size.X, part.Size.Z) / 2;
        var height = part.Size.Y;
        return part.Shape switch
        {
            Shape.Box => Upright(part, (size, y, inset) => Rectangle(size, y, part.Rounding, inset)),
            Shape.Cylinder => Upright(part, (size, y, inset) => Ellipse(size - new Vector2(inset), y, part.Sides)),
            Shape.Cone => [Ellipse(half, 0, part.Sides), Ellipse(Vector2.Zero, height, part.Sides)],
            Shape.Wedge => [Rectangle(half, 0), [.. Rectangle(half, height).Select(point => point with { Z = -half.Y })]],
            Shape.Sphere => Globe(half, height / 2, part.Sides, -1),
            Shape.Dome => Globe(half, height, part.Sides, 0),
            Shape.Flat => [Rectangle(half, 0, part.Rounding)],
            Shape.Disc => [Ellipse(half, 0, part.Sides)],
            _ =>
            [
                [
                    new(-half.X, 0, 0),
                    new(half.X, 0, 0),
                    new(half.X * part.Taper.X, height, 0),
                    new(-half.X * part.Taper.X, height, 0),
                ],
            ],
        };
    }

    private static Vector3[][] Upright(ModelPart part, Func<Vector2, float, float, Vector3[]> ring)
    {
        var bottom = new Vector2(part.Size.X, part.Size.Z) / 2;
        var top = bottom * part.Taper;
        var height = part.Size.Y;
        // Capped so that the lower and upper bevels meet but never cross: at height 1, a bevel of
        // 0.8 becomes 0.5.
        var bevel = MathF.Min(part.Bevel, height / 2);
        return bevel > 0
            ? [ring(bottom, 0, bevel), ring(bottom, bevel, 0), ring(top, height - bevel, 0), ring(top, height, bevel)]
            : [ring(bottom, 0, 0), ring(top, height, 0)];
    }

    private static Vector3[] Rectangle(Vector2 half, float y, float rounding = 0, float inset = 0)
    {
        var x = half.X - inset;
        var z = half.Y - inset;
        // The number of points depends on the rounding alone, not on the inset, so the rings of
        // one box match.
        if (rounding <= 0)
            return [new(-x, y, z), new(x, y, z), new(x, y, -z), new(-x, y, -z)];
        // Where the straight edges end, measured before the inset. With half 1 and both rounding
        // and inset 0.2, a and x are both 0.8 and each cut corner closes to a point. The Min below
        // keeps a deeper inset from pushing a beyond x.
        var a = MathF.Max(0, half.X - rounding);
        var b = MathF.Max(0, half.Y - rounding);
        a = MathF.Min(a, x);
        b = MathF.Min(b, z);
        return
        [
            new(-x, y, b),
            new(-a, y, z),
            new(a, y, z),
            new(x, y, b),
            new(x, y, -b),
            new(a, y, -z),
            new(-a, y, -z),
            new(-x, y, -b),
        ];
    }

    /// <summary>
    /// The half step turns a flat side, not a corner, towards +z: four sides start at 45 degrees.
    /// </summary>
    private static Vector3[] Ellipse(Vector2 radii, float y, int sides) =>
        [
            .. Enumerable
                .Range(0, sides)
                .Select(i => MathF.SinCos(MathF.Tau * (i + 0.5f) / sides))
                .Select(turn => new Vector3(turn.Sin * radii.X, y, turn.Cos * radii.Y)),
        ];

    private static Vector3[][] Globe(Vector2 radii, float height, int sides, int lowest)
    {
        // Latitude runs from -90 degrees for a sphere, or 0 for a dome, up to 90. Eight sides give
        // a sphere 5 bands and a dome 2, with one more ring than bands.
        var bands = lowest < 0 ? Math.Max(3, (sides + 2) / 2) : Math.Max(2, (sides + 2) / 4);
        return
        [
            .. Enumerable
                .Range(0, bands + 1)
                .Select(i => float.SinCosPi(float.Lerp(lowest, 1, (float)i / bands) / 2))
                .Select(latitude => Ellipse(radii * latitude.CosPi, height * latitude.SinPi, sides)),
        ];
    }
}
