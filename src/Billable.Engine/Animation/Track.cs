using System.Numerics;
using Billable.Engine.Tweens;

namespace Billable.Engine.Animation;

/// <summary>The keys of one property of one node, at fractions of the clip's length.</summary>
internal sealed record Track(string NodeName, TrackProperty Property, (float At, Vector3 Value)[] Keys, Ease Ease)
{
    public Vector3 Sample(float progress, bool loops)
    {
        var next = 0;
        while (next < Keys.Length && Keys[next].At <= progress)
            next++;

        // Outside its keys a loop runs from the last one round to the first; any other clip holds the nearest.
        if (!loops && (next == 0 || next == Keys.Length))
            return Keys[Math.Max(next - 1, 0)].Value;
        var from = next > 0 ? Keys[next - 1] : Keys[^1] with { At = Keys[^1].At - 1 };
        var to = next < Keys.Length ? Keys[next] : Keys[0] with { At = Keys[0].At + 1 };

        // Between equal keys the value must stay exactly the same, so that the node is left alone.
        return Property == TrackProperty.Visible || from.Value == to.Value
            ? from.Value
            : Vector3.Lerp(from.Value, to.Value, Ease.At((progress - from.At) / (to.At - from.At)));
    }
}

internal enum TrackProperty
{
    Position,
    Rotation,
    Scale,
    Visible,
}
