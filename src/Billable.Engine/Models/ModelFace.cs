/*
 * Holds one painted triangle; both derived values come from the cross product of two edges, so
 * swapping two corners reverses Normal but not Area.
 */
using System.Numerics;

namespace Billable.Engine.Models;

/// <summary>A triangle, anticlockwise seen from outside.</summary>
public readonly record struct ModelFace(Vector3 A, Vector3 B, Vector3 C, Paint Paint)
{
    public Vector3 Normal => Vector3.Normalize(Vector3.Cross(B - A, C - A));

    public float Area => Vector3.Cross(B - A, C - A).Length() / 2;
}
