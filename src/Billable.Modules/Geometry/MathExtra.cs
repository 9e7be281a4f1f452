using System.Numerics;
using Billable.Engine.Diagnostics;
using Billable.Engine.Graphics;

namespace Billable.Modules.Geometry;

/// <summary>Stateless functions for geometry, curves, dates and ratings. Angles are in degrees.</summary>
public static class MathExtra
{
    private const float Gravity = -9.81f;
    private const int RatingAtStake = 20;

    /// <summary>Where a ray's line reaches the height of a horizontal plane.</summary>
    public static Vector3 GetPointInPlane(Ray ray, Plane plane) =>
        ray.At(((plane.Normal.Y * plane.D) - ray.Origin.Y) / ray.Direction.Y);

    public static Vector3 GetPointInPlane(Camera camera, Vector2 screenPoint, Plane plane) =>
        GetPointInPlane(camera.ScreenPointToRay(screenPoint), plane);

    /// <summary>The angle from the camera's right, negative for a direction that points down.</summary>
    public static float Angle2D(Camera camera, Vector3 direction)
    {
        var angle = float.RadiansToDegrees(
            MathF.Atan2(Vector3.Cross(camera.Right, direction).Length(), Vector3.Dot(camera.Right, direction))
        );
        return direction.Y < 0 ? -angle : angle;
    }

    public static float Angle2D(Camera camera, Vector3 from, Vector3 to) => Angle2D(camera, to - from);

    /// <summary>How far one must turn from one rotation to the other, the shorter way round.</summary>
    public static float AngleBetween(Quaternion from, Quaternion to) =>
        float.RadiansToDegrees(2 * MathF.Acos(Math.Min(Math.Abs(Quaternion.Dot(from, to)), 1)));

    public static Vector3 _CameraPos2Camera(Camera cameraFrom, Vector3 position, Camera cameraTo) =>
        cameraTo.ScreenToWorld(cameraFrom.WorldToScreen(position).AsVector2(), 0);

    /// <summary>An arc that peaks <paramref name="height"/> above the straight line.</summary>
    public static Vector3 Parabola(Vector3 start, Vector3 end, float height, float t) =>
        Vector3.Lerp(start, end, t) + new Vector3(0, 4 * height * t * (1 - t), 0);

    public static Vector3 SemiParabola(Vector3 start, Vector3 end, float height, float t) => Parabola(start, end, height / 4, t);

    /// <summary>The launch angle of the high arc, as a pitch (upwards is negative); 0 when the end is out of range.</summary>
    public static float BallisticPath(Vector3 start, Vector3 end, float speed)
    {
        var range = ((end - start) with { Y = 0 }).Length();
        var squared = speed * speed;
        var discriminant = (squared * squared) - (Gravity * ((2 * (end.Y - start.Y) * squared) + (range * range * Gravity)));
        if (discriminant >= 0)
            return float.RadiansToDegrees(MathF.Atan((squared + MathF.Sqrt(discriminant)) / (range * Gravity)));
        Log.Info("No Solution");
        return 0;
    }

    public static float GetTimeLeftPercentage(DateTime startDate, DateTime endDate, DateTime currentDate) =>
        1 - GetTimeLapsedPercentage(startDate, endDate, currentDate);

    public static float GetTimeLapsedPercentage(DateTime startDate, DateTime endDate, DateTime currentDate) =>
        currentDate == endDate ? 1 : (float)Math.Clamp((currentDate - startDate) / (endDate - startDate), 0, 1);

    /// <summary>The point of a segment that is closest to another point.</summary>
    public static Vector3 PuntoCercanoEnLinea(Vector3 a, Vector3 b, Vector3 point) =>
        a == b ? a : Vector3.Lerp(a, b, Math.Clamp(Vector3.Dot(point - a, b - a) / Vector3.DistanceSquared(a, b), 0, 1));

    public static int getSortingOrderBase(Vector3 position, float heightSprite) => getSortingOrder(position.Y - heightSprite);

    public static int getSortingOrder(float positionY) => 10000 - (int)(positionY * 100);

    /// <summary>The wanted angle, a full turn more or less, whichever is the shortest way from the current one.</summary>
    public static float AnguloMasCercano(float current, float wanted) =>
        wanted - current > 180 ? wanted - 360
        : current - wanted > 180 ? wanted + 360
        : wanted;

    /// <returns>What the local player gains by winning, and what they lose by losing.</returns>
    public static int[] EloCalculator(int localPlayerElo, int opponentElo)
    {
        var expected = 1 / (1 + Math.Pow(10, (opponentElo - localPlayerElo) / 400.0));
        var win = (int)((1 - expected) * RatingAtStake);
        var loss = (int)(expected * RatingAtStake);
        if (win + loss == RatingAtStake)
            return [win, loss];
        return opponentElo < localPlayerElo ? [win + 1, loss] : [win, loss + 1];
    }

    /// <summary>For either winding; zero for a polygon without area.</summary>
    public static Vector2 GetCentroid(ReadOnlySpan<Vector2> polygon)
    {
        var area = 0f;
        var sum = Vector2.Zero;
        for (int i = 0, j = polygon.Length - 1; i < polygon.Length; j = i++)
        {
            var cross = (polygon[i].X * polygon[j].Y) - (polygon[j].X * polygon[i].Y);
            area += cross;
            sum += (polygon[i] + polygon[j]) * cross;
        }

        return MathF.Abs(area) < 1e-7f ? Vector2.Zero : sum / (3 * area);
    }

    public static bool PolyContainsPoint(ReadOnlySpan<Vector2> polygon, Vector2 point)
    {
        var inside = false;
        for (int i = 0, j = polygon.Length - 1; i < polygon.Length; j = i++)
        {
            var a = polygon[i];
            var b = polygon[j];
            if ((point.Y >= a.Y) != (point.Y >= b.Y) && point.X < a.X + ((point.Y - a.Y) * (b.X - a.X) / (b.Y - a.Y)))
                inside = !inside;
        }

        return inside;
    }

    public static bool LineToLineIntersection(
        Vector3 pointA,
        Vector3 directionA,
        Vector3 pointB,
        Vector3 directionB,
        out Vector3 intersection
    )
    {
        var between = pointB - pointA;
        var normal = Vector3.Cross(directionA, directionB);
        var meet = MathF.Abs(Vector3.Dot(between, normal)) < 0.0001f && normal.LengthSquared() > 0.0001f;
        intersection = meet
            ? pointA + (directionA * Vector3.Dot(Vector3.Cross(between, directionB), normal) / normal.LengthSquared())
            : Vector3.Zero;
        return meet;
    }

    /// <summary>Alternates outwards from the middle, which comes twice, until the lower side has passed the start.</summary>
    public static IEnumerable<int> NumbersFromCenterToEdge(int start, int end)
    {
        for (int left = (start + end) / 2, right = left; left >= start; left--, right++)
        {
            yield return left;
            if (right <= end)
                yield return right;
        }
    }
}
