using System.Numerics;
using Billable.Engine.Tree;
using Billable.Firm.World.Scenery.Plans;

namespace Billable.Firm.World.Scenery;

/// <summary>Drives its node's children down a lane, unevenly spaced, and round again.</summary>
/// <param name="responders">The firm's own vehicles, for which a lane that gives way stops short.</param>
internal sealed class TrafficLane(Lane lane, IReadOnlyList<Vehicle> responders) : Component
{
    // Nearer than the first, a car drives on to clear the way.
    private const float NearestStop = 8;
    private const float FarthestStop = 12;
    private const float SmallestGap = 8;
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
        for (var i = 0; i < _delays.Length; i++)
            _delays[i] = lane.GivesWay && MustWait(i) ? _delays[i] + step : Math.Max(_delays[i] - (step * CatchUpShare), 0);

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

    private bool MustWait(int index)
    {
        var place = PlaceOf(index);
        for (var i = 0; i < responders.Count; i++)
        {
            var crossing = Vector2.Dot(responders[i].Transform.Position.OnGround() - lane.From, _heading);
            if (responders[i].IsCrossingRoad && crossing - place is > NearestStop and < FarthestStop)
                return true;
        }

        return _delays.Length > 1 && Wrap(PlaceOf((index + 1) % _delays.Length) - place) < SmallestGap;
    }
}
