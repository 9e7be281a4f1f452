using System.Numerics;

namespace Billable.Engine.Paths;

/// <summary>A turned rectangle on the ground, with world x and z as its two coordinates.</summary>
internal readonly record struct Footprint(Vector2 Center, Vector2 Axis, Vector2 HalfSize)
{
    public Vector2 Min => Center - Reach;

    public Vector2 Max => Center + Reach;

    private Vector2 CrossAxis => new(-Axis.Y, Axis.X);

    private Vector2 Reach => Vector2.Abs(Axis * HalfSize.X) + Vector2.Abs(CrossAxis * HalfSize.Y);

    public static Footprint Of(Matrix4x4 world, Vector3 center, Vector3 size)
    {
        var middle = Vector3.Transform(center, world);
        var x = new Vector2(world.M11, world.M13);
        var z = new Vector2(world.M31, world.M33);
        return new Footprint(
            new Vector2(middle.X, middle.Z),
            x == Vector2.Zero ? Vector2.UnitX : Vector2.Normalize(x),
            Vector2.Abs(new Vector2(size.X * x.Length(), size.Z * z.Length())) / 2
        );
    }

    /// <summary>Zero inside the rectangle.</summary>
    public float DistanceTo(Vector2 point) => Vector2.Max(Vector2.Abs(ToLocal(point)) - HalfSize, Vector2.Zero).Length();

    public bool Crosses(Vector2 from, Vector2 to)
    {
        // The two are apart when one of the rectangle's axes, or the segment's normal, separates them.
        var middle = ToLocal((from + to) / 2);
        var half = ToLocal(to) - middle;
        var reach = Vector2.Abs(half);
        return MathF.Abs(middle.X) <= HalfSize.X + reach.X
            && MathF.Abs(middle.Y) <= HalfSize.Y + reach.Y
            && MathF.Abs((middle.X * half.Y) - (middle.Y * half.X)) <= (HalfSize.X * reach.Y) + (HalfSize.Y * reach.X);
    }

    private Vector2 ToLocal(Vector2 point) => new(Vector2.Dot(point - Center, Axis), Vector2.Dot(point - Center, CrossAxis));
}
