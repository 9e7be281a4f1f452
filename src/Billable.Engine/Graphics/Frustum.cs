using System.Numerics;

namespace Billable.Engine.Graphics;

/// <summary>The six planes around what a camera sees, their normals pointing into the view.</summary>
public readonly record struct Frustum(Plane Left, Plane Right, Plane Bottom, Plane Top, Plane Near, Plane Far)
{
    public static Frustum From(in Matrix4x4 viewProjection)
    {
        var m = Matrix4x4.Transpose(viewProjection);
        return new Frustum(Side(m.W + m.X), Side(m.W - m.X), Side(m.W + m.Y), Side(m.W - m.Y), Side(m.Z), Side(m.W - m.Z));
    }

    public bool Contains(Vector3 point) => Touches(new Bounds(point, point));

    /// <summary>False only for a box that is certainly out of view.</summary>
    public bool Touches(in Bounds box) =>
        Reaches(Left, box)
        && Reaches(Right, box)
        && Reaches(Bottom, box)
        && Reaches(Top, box)
        && Reaches(Near, box)
        && Reaches(Far, box);

    private static Plane Side(Vector4 coefficients) => Plane.Normalize(new Plane(coefficients));

    private static bool Reaches(Plane plane, in Bounds box) =>
        Plane.DotCoordinate(plane, box.Center) + Vector3.Dot(Vector3.Abs(plane.Normal), box.Size / 2) >= 0;
}
