using System.Numerics;
using Billable.Engine.Tree;
using Billable.Firm.World.Scenery.Plans;

namespace Billable.Firm.World.Scenery;

/// <summary>Drives its node's children down a lane, unevenly spaced, and round again.</summary>
internal sealed class TrafficLane(Lane lane) : Component
{
    private readonly float _lapsPerSecond = lane.Speed / Vector2.Distance(lane.From, lane.To);
    private float _lap;

    protected override void OnCreated()
    {
        var heading = lane.To - lane.From;
        foreach (var vehicle in Node.Children)
            vehicle.Transform.Yaw = float.RadiansToDegrees(MathF.Atan2(heading.X, heading.Y));
        OnUpdate(0);
    }

    protected override void OnUpdate(float deltaTime)
    {
        _lap = (_lap + (_lapsPerSecond * deltaTime)) % 1;
        var vehicles = Node.Children;
        for (var i = 0; i < vehicles.Count; i++)
        {
            var headStart = (i + (i * i % 5 * 0.12f)) / vehicles.Count;
            vehicles[i].Transform.LocalPosition = Vector2.Lerp(lane.From, lane.To, (_lap + headStart) % 1).AtHeight();
        }
    }
}
