namespace Billable.Engine.Paths;

/// <summary>A* over a grid in eight directions, never diagonally past a blocked cell. Its buffers serve every search.</summary>
internal sealed class GridSearch(WalkGrid grid)
{
    private const float Diagonal = 1.4142135f;

    /// <summary>Overestimating a little spares exploring the many equally good ways across an open floor.</summary>
    private const float Greed = 1.05f;

    private static readonly (int X, int Y)[] Steps = [(1, 0), (-1, 0), (0, 1), (0, -1), (1, 1), (1, -1), (-1, 1), (-1, -1)];

    private readonly PriorityQueue<int, float> _open = new();
    private readonly Visit[] _visits = new Visit[grid.Count];
    private int _search;

    /// <summary>Cells expanded by all searches so far.</summary>
    public long Work { get; private set; }

    /// <summary>The cells from start to goal, which must lie in one region.</summary>
    public List<int> Find(int start, int goal)
    {
        _search++;
        _open.Clear();
        _visits[start] = new Visit(_search, start, 0);
        _open.Enqueue(start, 0);
        while (_open.Dequeue() is var cell && cell != goal)
        {
            if (!_visits[cell].IsClosed)
                Expand(cell, goal);
        }

        List<int> cells = [goal];
        while (cells[^1] != start)
            cells.Add(_visits[cells[^1]].From);
        cells.Reverse();
        return cells;
    }

    private void Expand(int cell, int goal)
    {
        Work++;
        _visits[cell].IsClosed = true;
        foreach (var (x, y) in Steps)
        {
            var next = cell + x + (y * grid.Width);
            if (!grid.IsWalkable(next) || !grid.IsWalkable(cell + x) || !grid.IsWalkable(next - x))
                continue;
            var cost = _visits[cell].Cost + (grid.CostOf(next) * (x != 0 && y != 0 ? Diagonal : 1f));
            ref var visit = ref _visits[next];
            if (visit.Search == _search && (visit.IsClosed || visit.Cost <= cost))
                continue;
            visit = new Visit(_search, cell, cost);
            _open.Enqueue(next, cost + Estimate(next, goal));
        }
    }

    private float Estimate(int cell, int goal)
    {
        var across = Math.Abs((cell % grid.Width) - (goal % grid.Width));
        var along = Math.Abs((cell / grid.Width) - (goal / grid.Width));
        return (Math.Max(across, along) + ((Diagonal - 1) * Math.Min(across, along))) * grid.LowestCost * Greed;
    }

    private record struct Visit(int Search, int From, float Cost, bool IsClosed = false);
}
