using System.Numerics;

namespace Billable.Engine.Paths;

/// <summary>One scan of the floor: for each cell, how much room there is, what it costs and which cells it connects to.</summary>
internal sealed class WalkGrid
{
    /// <summary>
    /// Beyond the clearance, this much floor along an obstacle is dearer, so that walkers do not brush past it.
    /// </summary>
    private const float Margin = 0.25f;
    private const float MarginCost = 1.5f;

    private readonly Vector2 _origin;
    private readonly float[] _room;
    private readonly float[] _costs;
    private readonly int[] _regions;

    public WalkGrid(NavigationArea area, Footprint[] obstacles, IEnumerable<CostArea> costAreas)
    {
        var bounds = area.Footprint;
        CellSize = area.CellSize;
        // With less, a thin wall could pass between the centres of two neighbouring cells.
        Clearance = Math.Max(area.Clearance, CellSize * 0.55f);
        Obstacles = obstacles;

        // A rim of blocked cells spares every search its bounds checks.
        _origin = bounds.Min - new Vector2(CellSize);
        Width = Math.Max((int)MathF.Round((bounds.Max.X - bounds.Min.X) / CellSize), 1) + 2;
        Height = Math.Max((int)MathF.Round((bounds.Max.Y - bounds.Min.Y) / CellSize), 1) + 2;
        _room = new float[Count];
        _costs = new float[Count];
        _regions = new int[Count];

        MeasureRoom();
        SetCosts(costAreas);
        LabelRegions();
    }

    public int Width { get; }

    public int Height { get; }

    public int Count => Width * Height;

    public float CellSize { get; }

    public float Clearance { get; }

    public Footprint[] Obstacles { get; }

    public float LowestCost { get; private set; } = 1f;

    public bool IsWalkable(int cell) => _room[cell] >= Clearance;

    /// <summary>Cells of one region can reach each other. A blocked cell has region 0.</summary>
    public int RegionOf(int cell) => _regions[cell];

    public float CostOf(int cell) => _costs[cell];

    public Vector2 CenterOf(int cell) => _origin + (new Vector2((cell % Width) + 0.5f, (cell / Width) + 0.5f) * CellSize);

    /// <summary>A point outside the area gives the nearest cell inside it.</summary>
    public int CellAt(Vector2 point)
    {
        var place = (point - _origin) / CellSize;
        return (Math.Clamp((int)place.Y, 1, Height - 2) * Width) + Math.Clamp((int)place.X, 1, Width - 2);
    }

    public IEnumerable<int> CellsIn(Vector2 min, Vector2 max)
    {
        var first = CellAt(min);
        var last = CellAt(max);
        var columns = (last % Width) - (first % Width);
        for (var row = first; row <= last; row += Width)
        {
            for (var cell = row; cell <= row + columns; cell++)
                yield return cell;
        }
    }

    /// <summary>The price of walking straight between two points; infinite when the line comes too near an obstacle.</summary>
    public float LineCost(Vector2 from, Vector2 to)
    {
        var length = Vector2.Distance(from, to);
        var samples = (int)(length * 2 / CellSize) + 1;
        var sum = 0f;
        for (var i = 0; i < samples; i++)
        {
            var point = Vector2.Lerp(from, to, (i + 0.5f) / samples);
            if (RoomAt(point) < Clearance)
                return float.PositiveInfinity;
            sum += _costs[CellAt(point)];
        }

        return sum * length / samples;
    }

    private float RoomAt(Vector2 point)
    {
        var place = ((point - _origin) / CellSize) - new Vector2(0.5f);
        place = Vector2.Clamp(place, Vector2.One, new Vector2(Width - 2, Height - 2));
        var x = (int)place.X;
        var y = (int)place.Y;
        var cell = (y * Width) + x;
        return float.Lerp(
            float.Lerp(_room[cell], _room[cell + 1], place.X - x),
            float.Lerp(_room[cell + Width], _room[cell + Width + 1], place.X - x),
            place.Y - y
        );
    }

    private void MeasureRoom()
    {
        var reach = Clearance + Margin;
        for (var row = 1; row < Height - 1; row++)
            Array.Fill(_room, reach, (row * Width) + 1, Width - 2);
        foreach (var obstacle in Obstacles)
        {
            foreach (var cell in CellsIn(obstacle.Min - new Vector2(reach), obstacle.Max + new Vector2(reach)))
                _room[cell] = Math.Min(_room[cell], obstacle.DistanceTo(CenterOf(cell)));
        }
    }

    private void SetCosts(IEnumerable<CostArea> costAreas)
    {
        Array.Fill(_costs, 1f);
        foreach (var area in costAreas)
        {
            var footprint = area.Footprint;
            var cost = Math.Max(area.Cost, 0.01f);
            LowestCost = Math.Min(LowestCost, cost);
            foreach (var cell in CellsIn(footprint.Min, footprint.Max))
            {
                if (footprint.DistanceTo(CenterOf(cell)) == 0)
                    _costs[cell] = cost;
            }
        }

        for (var cell = 0; cell < _costs.Length; cell++)
            _costs[cell] *= 1 + (MarginCost * Math.Clamp((Clearance + Margin - _room[cell]) / Margin, 0f, 1f));
    }

    private void LabelRegions()
    {
        var pending = new Stack<int>();
        for (int seed = 0, region = 1; seed < _regions.Length; seed++)
        {
            if (!Claim(seed, region))
                continue;
            while (pending.TryPop(out var cell))
            {
                Claim(cell - 1, region);
                Claim(cell + 1, region);
                Claim(cell - Width, region);
                Claim(cell + Width, region);
            }

            region++;
        }

        bool Claim(int cell, int region)
        {
            if (_regions[cell] != 0 || !IsWalkable(cell))
                return false;
            _regions[cell] = region;
            pending.Push(cell);
            return true;
        }
    }
}
