using System.Numerics;

namespace Billable.Engine.Graphics;

/// <summary>A box whose sides follow the axes.</summary>
public readonly record struct Bounds(Vector3 Min, Vector3 Max)
{
    /// <summary>Holds nothing; whatever it is joined with comes back unchanged.</summary>
    public static Bounds Empty => new(new Vector3(float.MaxValue), new Vector3(float.MinValue));

    public bool IsEmpty => Min.X > Max.X;

    public Vector3 Center => (Min + Max) / 2;

    public Vector3 Size => IsEmpty ? Vector3.Zero : Max - Min;

    public static Bounds Around(Vector3 center, Vector3 size) => new(center - (size / 2), center + (size / 2));

    public Bounds Including(Vector3 point) => new(Vector3.Min(Min, point), Vector3.Max(Max, point));

    public Bounds Including(Bounds other) => new(Vector3.Min(Min, other.Min), Vector3.Max(Max, other.Max));

    public Vector3 ClosestPoint(Vector3 point) => Vector3.Min(Vector3.Max(point, Min), Max);

    public bool Contains(Vector3 point) => !IsEmpty && ClosestPoint(point) == point;

    /// <summary>The smallest box that holds this one once it is moved, turned and scaled.</summary>
    public Bounds Transformed(in Matrix4x4 m)
    {
        if (IsEmpty)
            return this;
        var size = Size;
        var reach =
            (Vector3.Abs(new Vector3(m.M11, m.M12, m.M13)) * size.X)
            + (Vector3.Abs(new Vector3(m.M21, m.M22, m.M23)) * size.Y)
            + (Vector3.Abs(new Vector3(m.M31, m.M32, m.M33)) * size.Z);
        return Around(Vector3.Transform(Center, m), reach);
    }
}
