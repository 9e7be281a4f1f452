using System.Numerics;

namespace Billable.Modules.Walk;

/// <summary>The segments that one walker still has ahead of it, and the cutting of paths into them.</summary>
public sealed class UnitWalkModel(bool useCurves)
{
    /// <summary>In degrees.</summary>
    public const float MIN_ANGLE_FOR_CURVE = 5f;

    /// <summary>How far before and after a corner its curve reaches, where there is room.</summary>
    public const float CURVE_DISTANCE = 1.4f;

    private static readonly float StraightEnough = MathF.Cos(float.DegreesToRadians(MIN_ANGLE_FOR_CURVE));

    private readonly List<UnitWalkSegment> _segments = [];

    /// <summary>The one being walked comes first.</summary>
    public IReadOnlyList<UnitWalkSegment> Segments => _segments;

    public UnitWalkSegment Current => _segments.Count > 0 ? _segments[0] : default;

    public void Clear() => _segments.Clear();

    public void Advance()
    {
        if (_segments.Count > 0)
            _segments.RemoveAt(0);
    }

    /// <summary>Appends segments, timing them one after another.</summary>
    public void Add(IEnumerable<UnitWalkSegment> segments, double startTime, float speed)
    {
        var first = _segments.Count;
        _segments.AddRange(segments);
        Time(first, startTime, speed);
    }

    /// <summary>Times the rest of the walk afresh from where the walker stands.</summary>
    public void Restart(Vector3 position, double startTime, float speed)
    {
        if (_segments.Count == 0)
            return;
        var current = _segments[0];
        // Past the middle of a curve its pivot lies behind the walker, who would swing back to it.
        var pivot =
            current.CurvePivotPoint is { } corner && Vector3.Dot(corner - position, current.End - position) > 0
                ? current.CurvePivotPoint
                : null;
        _segments[0] = new UnitWalkSegment(position, current.End, pivot);
        Time(0, startTime, speed);
    }

    /// <param name="points">The path's corners, with its start and its end.</param>
    /// <param name="leeway">How far a curve may pass from its corner.</param>
    public IEnumerable<UnitWalkSegment> Cut(IReadOnlyList<Vector3> points, float leeway)
    {
        var from = points.Count > 0 ? points[0] : default;
        for (var i = 1; i < points.Count; i++)
        {
            var corner = points[i];
            if (useCurves && i + 1 < points.Count && Round(points[i - 1], corner, points[i + 1], leeway) is { } curve)
            {
                // Two curves may meet in the middle of a short leg.
                if (Vector3.DistanceSquared(from, curve.Start) > 1e-6f)
                    yield return new UnitWalkSegment(from, curve.Start);
                yield return curve;
                from = curve.End;
            }
            else
            {
                yield return new UnitWalkSegment(from, corner);
                from = corner;
            }
        }
    }

    private static UnitWalkSegment? Round(Vector3 before, Vector3 corner, Vector3 after, float leeway)
    {
        var incoming = new UnitWalkSegment(before, corner);
        var outgoing = new UnitWalkSegment(corner, after);
        if (before == corner || corner == after || Vector3.Dot(incoming.Direction, outgoing.Direction) >= StraightEnough)
            return null;

        // Reaching past the middle of a leg would send the walker backwards to the next curve's start.
        var halfLeg = Math.Min(incoming.Displacement.Length(), outgoing.Displacement.Length()) / 2;
        var withinLeeway = 4 * leeway / Vector3.Distance(incoming.Direction, outgoing.Direction);
        var reach = Math.Min(CURVE_DISTANCE, Math.Min(halfLeg, withinLeeway));
        return new UnitWalkSegment(corner - (incoming.Direction * reach), corner + (outgoing.Direction * reach), corner);
    }

    private void Time(int first, double startTime, float speed)
    {
        for (var i = first; i < _segments.Count; i++)
        {
            _segments[i] = _segments[i].Timed(startTime, speed);
            startTime = _segments[i].EndTime;
        }
    }
}
