/*
 * Works out where a walker stands at a given clock time. Timed returns a copy with a start and a
 * duration, from which FractionAt derives the progress that both position and heading use.
 */
using System.Numerics;
using Billable.Engine.Tree;

namespace Billable.Modules.Walk;

/// <summary>A timed piece of a walk: a straight leg, or a quadratic curve round a corner. The default value moves nobody.</summary>
public readonly record struct UnitWalkSegment(Vector3 Start, Vector3 End, Vector3? CurvePivotPoint = null)
{
    /// <summary>Set once the segment has been timed.</summary>
    public bool InUse { get; private init; }

    public double StartTime { get; private init; }

    public double MaxTimeToReachEnd { get; private init; }

    public double EndTime => StartTime + MaxTimeToReachEnd;

    public bool IsCurve => CurvePivotPoint is not null;

    public Vector3 Displacement => End - Start;

    public Vector3 Direction => Start == End ? Vector3.Zero : Vector3.Normalize(Displacement);

    /// <summary>A curve is timed by its chord.</summary>
    public UnitWalkSegment Timed(double startTime, float speed) =>
        this with
        {
            InUse = true,
            StartTime = startTime,
            MaxTimeToReachEnd = Start == End ? 0 : Displacement.Length() / speed,
        };

    public Vector3 GetPositionAt(double time)
    {
        var t = FractionAt(time);
        // At t = 0.5 a curve gives a quarter of Start, half of the pivot and a quarter of End. A
        // straight leg returns End itself once done, so no rounding error remains.
        return CurvePivotPoint is { } pivot ? Vector3.Lerp(Vector3.Lerp(Start, pivot, t), Vector3.Lerp(pivot, End, t), t)
            : t < 1 ? Start + (Displacement * t)
            : End;
    }

    internal void Place(Transform unit, double time)
    {
        unit.Position = GetPositionAt(time);
        if (CurvePivotPoint is not { } pivot || time < StartTime || time > EndTime)
            return;
        // Half the curve's derivative, which is enough because only its direction counts. Without
        // a horizontal part there is no heading, so the yaw stays.
        var tangent = Vector3.Lerp(pivot - Start, End - pivot, FractionAt(time));
        if (tangent.X != 0 || tangent.Z != 0)
            unit.Yaw = float.RadiansToDegrees(MathF.Atan2(tangent.X, tangent.Z));
    }

    /// <summary>
    /// Starting at 10 and lasting 4, time 11 gives 0.25. The check avoids dividing by a zero
    /// duration.
    /// </summary>
    private float FractionAt(double time) =>
        MaxTimeToReachEnd > 0 ? (float)Math.Clamp((time - StartTime) / MaxTimeToReachEnd, 0, 1) : 0;
}
