/*
 * Measures the ground under a set of points by dropping their height, so the Y of each Vector2
 * here holds a z.
 */
using System.Numerics;

namespace Billable.Engine.Models;

/// <summary>A rectangle of ground, by its least and greatest x and z.</summary>
public readonly record struct Footprint(Vector2 Min, Vector2 Max)
{
    public Vector2 Size => Max - Min;

    public Vector2 Center => (Min + Max) / 2;

    public static Footprint Around(IEnumerable<Vector3> points)
    {
        // Reversed infinities let the first point set both corners; with no points they stay
        // reversed and Contains is false everywhere.
        var min = Vector2.PositiveInfinity;
        var max = Vector2.NegativeInfinity;
        foreach (var point in points)
        {
            min = Vector2.Min(min, new Vector2(point.X, point.Z));
            max = Vector2.Max(max, new Vector2(point.X, point.Z));
        }
        return new Footprint(min, max);
    }

    public bool Contains(Vector2 point) => point.X >= Min.X && point.X <= Max.X && point.Y >= Min.Y && point.Y <= Max.Y;
}
