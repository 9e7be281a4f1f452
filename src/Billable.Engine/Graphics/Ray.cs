using System.Numerics;

namespace Billable.Engine.Graphics;

/// <summary>A half-line. Distances along it are in lengths of its direction.</summary>
public readonly record struct Ray(Vector3 Origin, Vector3 Direction)
{
    public Vector3 At(float distance) => Origin + (Direction * distance);

    /// <summary>How far ahead the plane is met, or null when the ray runs along it or away from it.</summary>
    public float? DistanceTo(Plane plane)
    {
        var distance = -Plane.DotCoordinate(plane, Origin) / Plane.DotNormal(plane, Direction);
        return float.IsFinite(distance) && distance >= 0 ? distance : null;
    }

    /// <summary>How far ahead the box is entered: 0 from inside it, null when it is missed.</summary>
    public float? DistanceTo(Bounds box)
    {
        var enter = 0f;
        var leave = float.MaxValue;
        for (var axis = 0; axis < 3; axis++)
        {
            var toMin = box.Min[axis] - Origin[axis];
            var toMax = box.Max[axis] - Origin[axis];
            if (Direction[axis] == 0)
            {
                if (toMin > 0 || toMax < 0)
                    return null;
                continue;
            }

            var a = toMin / Direction[axis];
            var b = toMax / Direction[axis];
            enter = Math.Max(enter, Math.Min(a, b));
            leave = Math.Min(leave, Math.Max(a, b));
        }

        return enter <= leave ? enter : null;
    }
}
