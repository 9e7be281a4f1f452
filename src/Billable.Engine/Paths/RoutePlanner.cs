using System.Numerics;

namespace Billable.Engine.Paths;

/// <summary>
/// Turns two points into a few straight legs: steps onto the grid at both ends, searches it and pulls the result taut.
/// </summary>
internal sealed class RoutePlanner(WalkGrid grid)
{
    private const float SnapRadius = 2f;
    private const int CacheLimit = 4096;

    private readonly GridSearch _search = new(grid);
    private readonly List<Footprint> _inTheWay = [];

    // People shuttle between the same few seats and doors all day.
    private readonly Dictionary<(int Start, int Goal), List<Vector2>> _routes = [];

    public WalkGrid Grid => grid;

    public long Work => _search.Work;

    /// <summary>Starts and ends exactly at the given points, even inside furniture. Null when there is no way.</summary>
    public List<Vector2>? Plan(Vector2 from, Vector2 to)
    {
        if (from == to)
            return [from, to];
        if (FindEnds(from, to) is not { } ends)
            return null;
        if (!_routes.TryGetValue(ends, out var route))
        {
            if (_routes.Count == CacheLimit)
                _routes.Clear();
            route = Straighten(_search.Find(ends.Start, ends.Goal));
            _routes[ends] = route;
        }

        List<Vector2> points = [from, .. route, to];
        DropIfNeedless(points, 1);
        DropIfNeedless(points, points.Count - 2);
        return points;
    }

    public Vector2? NearestWalkable(Vector2 point) =>
        grid.IsWalkable(grid.CellAt(point)) && Vector2.Distance(grid.CenterOf(grid.CellAt(point)), point) < grid.CellSize ? point
        : Entries(point, anyWay: false) is [var nearest, ..] ? grid.CenterOf(nearest)
        : null;

    private (int Start, int Goal)? FindEnds(Vector2 from, Vector2 to)
    {
        var start = grid.CellAt(from);
        var goal = grid.CellAt(to);
        if (grid.IsWalkable(start) && grid.RegionOf(start) == grid.RegionOf(goal))
            return (start, goal);

        var goals = Entries(to, anyWay: false);
        // Someone walled in by new furniture climbs out rather than staying there for good.
        return Pair(Entries(from, anyWay: false), goals)
            ?? (grid.IsWalkable(start) ? null : Pair(Entries(from, anyWay: true), goals));
    }

    private (int Start, int Goal)? Pair(List<int> starts, List<int> goals)
    {
        foreach (var start in starts)
        {
            foreach (var goal in goals)
            {
                if (grid.RegionOf(start) == grid.RegionOf(goal))
                    return (start, goal);
            }
        }

        return null;
    }

    /// <summary>
    /// The nearest cell of each region around a point, nearest first. The step there may leave whatever the point is
    /// inside, such as its chair, but crosses nothing else: the floor behind a wall is often closer than the way in.
    /// </summary>
    private List<int> Entries(Vector2 point, bool anyWay)
    {
        var center = grid.CenterOf(grid.CellAt(point));
        _inTheWay.Clear();
        if (!anyWay)
            NoteObstaclesAround(point);
        var nearest = new Dictionary<int, (float Distance, int Cell)>();
        foreach (var cell in grid.CellsIn(center - new Vector2(SnapRadius), center + new Vector2(SnapRadius)))
        {
            if (!grid.IsWalkable(cell))
                continue;
            var distance = Vector2.DistanceSquared(point, grid.CenterOf(cell));
            var isNearer = !nearest.TryGetValue(grid.RegionOf(cell), out var best) || distance < best.Distance;
            if (isNearer && !IsBlocked(point, grid.CenterOf(cell)))
                nearest[grid.RegionOf(cell)] = (distance, cell);
        }

        return [.. nearest.Values.Order().Select(entry => entry.Cell)];
    }

    // Grown a little, though never over the point, so that the slit between two wall ends does not pass for a door.
    private void NoteObstaclesAround(Vector2 point)
    {
        foreach (var obstacle in grid.Obstacles)
        {
            if (obstacle.DistanceTo(point) is > 0 and < 2 * SnapRadius and var distance)
                _inTheWay.Add(
                    obstacle with
                    {
                        HalfSize = obstacle.HalfSize + new Vector2(Math.Min(grid.Clearance, distance) / 2),
                    }
                );
        }
    }

    private bool IsBlocked(Vector2 from, Vector2 to)
    {
        foreach (var obstacle in _inTheWay)
        {
            if (obstacle.Crosses(from, to))
                return true;
        }

        return false;
    }

    private List<Vector2> Straighten(List<int> cells)
    {
        var points = cells.ConvertAll(grid.CenterOf);
        var spent = new float[cells.Count];
        for (var i = 1; i < cells.Count; i++)
            spent[i] = spent[i - 1] + (Vector2.Distance(points[i - 1], points[i]) * grid.CostOf(cells[i]));

        List<Vector2> corners = [points[0]];
        for (int anchor = 0, next = 2; next < points.Count; next++)
        {
            if (IsShortcut(points[anchor], points[next], spent[next] - spent[anchor]))
                continue;
            anchor = next - 1;
            corners.Add(points[anchor]);
        }

        if (points.Count > 1)
            corners.Add(points[^1]);
        for (var i = corners.Count - 2; i > 0; i--)
            DropIfNeedless(corners, i);
        return corners;
    }

    private void DropIfNeedless(List<Vector2> points, int index)
    {
        if (index < 1 || index > points.Count - 2)
            return;
        var before = points[index - 1];
        var point = points[index];
        var after = points[index + 1];
        if (IsShortcut(before, after, grid.LineCost(before, point) + grid.LineCost(point, after)))
            points.RemoveAt(index);
    }

    // Comparing prices, not just asking for a clear line, keeps a straightened path on its pavement.
    private bool IsShortcut(Vector2 from, Vector2 to, float costOfDetour) =>
        grid.LineCost(from, to) is var cost && float.IsFinite(cost) && cost <= costOfDetour + grid.CellSize;
}
