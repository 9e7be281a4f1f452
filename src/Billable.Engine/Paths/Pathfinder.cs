using System.Numerics;
using Billable.Engine.Diagnostics;
using Billable.Engine.Tree;

namespace Billable.Engine.Paths;

/// <summary>
/// Finds paths over the active <see cref="NavigationArea"/> and answers the requests of <see cref="Seeker"/>s. It notices
/// floor boxes being switched on and off by itself; after moving or resizing one, call <see cref="Scan"/>.
/// </summary>
public sealed class Pathfinder(Stage stage) : IFrameSystem
{
    /// <summary>Counted in cells rather than in time, so that a crowd's answers come on the same frames in every run.</summary>
    private const int WorkPerFrame = 20_000;

    private readonly Queue<PathRequest> _requests = new();
    private RoutePlanner? _planner;
    private bool _isStale = true;

    public event Action? Scanned;

    public FramePhase Phase => FramePhase.Simulation;

    private RoutePlanner? Planner
    {
        get
        {
            if (_isStale)
                Scan();
            return _planner;
        }
    }

    /// <summary>Reads the floor from the loaded scenes. Without an area there is nothing to scan or report.</summary>
    public void Scan()
    {
        _isStale = false;
        _planner = null;
        var boxes = stage.Root.FindAll<FloorBox>().Where(box => box.Enabled).ToList();
        if (boxes.OfType<NavigationArea>().FirstOrDefault() is not { } area)
            return;
        _planner = new RoutePlanner(
            new WalkGrid(area, [.. boxes.OfType<Obstacle>().Select(obstacle => obstacle.Footprint)], boxes.OfType<CostArea>())
        );
        Scanned?.Invoke();
    }

    /// <summary>
    /// Answers at once. Walkers ask through their <see cref="Seeker"/> instead, which spreads the work over frames.
    /// </summary>
    public PathResult FindPath(Vector3 from, Vector3 to)
    {
        if (Planner is not { } planner)
            return PathResult.Failure("There is no navigation area.");
        if (planner.Plan(Flatten(from), Flatten(to)) is not { } route)
            return PathResult.Failure(FormattableString.Invariant($"There is no way from {from:0.##} to {to:0.##}."));

        var floor = Math.Min(from.Y, to.Y);
        var points = route.ConvertAll(point => new Vector3(point.X, floor, point.Y));
        points[0] = from;
        points[^1] = to;
        return new PathResult(points, planner.Grid.Clearance / 2);
    }

    /// <summary>The point itself if one can stand there, else the nearest free floor on its side of any wall.</summary>
    public Vector3? NearestWalkable(Vector3 point) =>
        Planner?.NearestWalkable(Flatten(point)) is { } found ? new Vector3(found.X, point.Y, found.Y) : null;

    public void Step()
    {
        var work = 0L;
        while (work < WorkPerFrame && _requests.TryPeek(out var request) && request.Frame < stage.Clock.Frame)
        {
            _requests.Dequeue();
            if (!request.IsWanted)
                continue;
            var planner = Planner;
            var before = planner?.Work ?? 0;
            var result = FindPath(request.From, request.To);
            work += (planner?.Work ?? 0) - before;
            Log.Guard(request.Seeker.Deliver, result);
        }
    }

    internal void Invalidate() => _isStale = true;

    internal void Enqueue(PathRequest request) => _requests.Enqueue(request);

    private static Vector2 Flatten(Vector3 point) => new(point.X, point.Z);
}
