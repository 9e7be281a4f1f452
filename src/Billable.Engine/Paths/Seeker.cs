using System.Numerics;
using Billable.Engine.Tree;

namespace Billable.Engine.Paths;

/// <summary>Asks for one walker's paths. The answer comes on a later frame, and only to the latest request.</summary>
public sealed class Seeker : Component
{
    public Action<PathResult>? PathCallback { get; set; }

    internal PathRequest? Pending { get; private set; }

    public void StartPath(Vector3 from, Vector3 to)
    {
        Pending = new PathRequest(this, from, to, Stage.Clock.Frame);
        Stage.Get<Pathfinder>().Enqueue(Pending);
    }

    public void CancelRequest() => Pending = null;

    internal void Deliver(PathResult result)
    {
        Pending = null;
        PathCallback?.Invoke(result);
    }

    protected override void OnDestroyed() => CancelRequest();
}

/// <summary>A path that a seeker waits for. Once the seeker asks anew or gives up, nobody wants it.</summary>
internal sealed record PathRequest(Seeker Seeker, Vector3 From, Vector3 To, long Frame)
{
    public bool IsWanted => ReferenceEquals(Seeker.Pending, this);
}
