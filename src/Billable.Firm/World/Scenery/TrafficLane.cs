using System.Numerics;
using Billable.Engine.Tree;
using Billable.Firm.World.Scenery.Plans;

namespace Billable.Firm.World.Scenery;

/// <summary>Drives its node's children down a lane, unevenly spaced, and round again.</summary>
/// <param name="vans">The firm's own. While one pulls out or in, a lane that gives way keeps clear of their yard.</param>
internal sealed class TrafficLane(Lane lane, IReadOnlyList<Vehicle> vans) : Component
{
    // In metres from the middle of the yard. A car that is already inside the first hurries out of the way.
    private const float ClearZone = 11;
    private const float StopLine = 13;
    private const float SmallestGap = 8;

    private const float HurryShare = 2;
    private const float CatchUpShare = 0.3f;

    private readonly float _length = Vector2.Distance(lane.From, lane.To);
    private readonly Vector2 _heading = Vector2.Normalize(lane.To - lane.From);
    private float[] _delays = [];
    private float _driven;

    protected override void OnCreated()
    {
        _delays = new float[Node.Children.Count];
        foreach (var vehicle in Node.Children)
            vehicle.Transform.Yaw = float.RadiansToDegrees(MathF.Atan2(_heading.X, _heading.Y));
        OnUpdate(0);
    }

    protected override void OnUpdate(float deltaTime)
    {
        var step = lane.Speed * deltaTime;
        if (lane.GivesWay)
            GiveWay(step);

        _driven = Wrap(_driven + step);
        for (var i = 0; i < _delays.Length; i++)
            Node.Children[i].Transform.LocalPosition = (lane.From + (_heading * PlaceOf(i))).AtHeight();
    }

    private float Wrap(float metres) => metres - (_length * MathF.Floor(metres / _length));

    /// <summary>Metres from the lane's start.</summary>
    private float PlaceOf(int index)
    {
        var headStart = _length * (index + (index * index % 5 * 0.12f)) / _delays.Length;
        return Wrap(_driven + headStart - _delays[index]);
    }

    private void GiveWay(float step)
    {
        var crossing = FindCrossing();
        for (var i = 0; i < _delays.Length; i++)
        {
            var toCrossing = crossing - PlaceOf(i);
            var gap = Wrap(PlaceOf((i + 1) % _delays.Length) - PlaceOf(i));
            if (toCrossing is > -ClearZone and < ClearZone)
                _delays[i] -= step * HurryShare;
            else if (toCrossing is > 0 and < StopLine || gap < SmallestGap)
                _delays[i] += step;
            else
                _delays[i] -= Math.Clamp(_delays[i], -step * CatchUpShare, step * CatchUpShare);
        }
    }

    /// <summary>Where along the lane the yard lies; none while no van is crossing.</summary>
    private float? FindCrossing()
    {
        var middle = Vector2.Zero;
        var isAnyCrossing = false;
        for (var i = 0; i < vans.Count; i++)
        {
            middle += vans[i].Transform.Position.OnGround() / vans.Count;
            isAnyCrossing |= vans[i].IsManoeuvring;
        }

        return isAnyCrossing ? Vector2.Dot(middle - lane.From, _heading) : null;
    }
}
