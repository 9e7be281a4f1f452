using System.Numerics;

namespace Billable.Firm.World.Scenery.Plans;

/// <summary>Plans are drawn on the ground, where a pair of numbers means x and z.</summary>
internal static class Ground
{
    public static Vector3 AtHeight(this Vector2 point, float y = 0) => new(point.X, y, point.Y);

    public static Vector2 OnGround(this Vector3 point) => new(point.X, point.Z);
}
