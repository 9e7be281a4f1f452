/*
 * Turns a floor plan into walls by marking unit squares with the space that owns them and then
 * comparing neighbours. The constructor fills the halls, then the walled rooms, measures the
 * extent, traces lines in both directions and cuts the doors out of the result. That order
 * matters, since Trace reads both the cells and Extent. IsIndoors later answers from the same
 * cells.
 */
using System.Numerics;
using Billable.Engine.Models;
using Billable.Firm.World.Scenery.Plans;

namespace Billable.Firm.World.Scenery.Walls;

/// <summary>Works out a building's walls: one stands wherever two different spaces meet, less the doors.</summary>
internal sealed class WallLayout
{
    private readonly Dictionary<Vector2, Space> _cells = [];

    public WallLayout(BuildingPlan plan, IEnumerable<ZonePlan> rooms)
    {
        var doors = plan.Doors.ToList();
        // Halls get equal Space records, so no wall rises where two of them touch.
        foreach (var hall in plan.Halls)
            Fill(hall.Area, new Space(null));
        foreach (var room in rooms.Where(room => room.HasWalls))
        {
            // Filled after the halls, so a room takes over any square that it shares with one.
            Fill(room.Area, new Space(room));
            doors.AddRange(room.Kit.Doors.Select(door => door + new Vector3(room.Origin, 0)));
        }

        Extent = Footprint.Around(_cells.Keys.SelectMany(cell => new[] { cell.AtHeight(), (cell + Vector2.One).AtHeight() }));
        var unbroken = Trace(Vector2.UnitX, Vector2.UnitY).Concat(Trace(Vector2.UnitY, Vector2.UnitX));
        Walls = [.. doors.Aggregate(unbroken, (walls, door) => walls.SelectMany(wall => wall.Without(door)))];
    }

    public IReadOnlyList<Wall> Walls { get; }

    public Footprint Extent { get; }

    public bool IsIndoors(Vector2 point) => _cells.ContainsKey(new Vector2(MathF.Floor(point.X), MathF.Floor(point.Y)));

    private void Fill(Footprint area, Space space)
    {
        for (var x = area.Min.X; x < area.Max.X; x++)
        {
            for (var z = area.Min.Y; z < area.Max.Y; z++)
                _cells[new Vector2(x, z)] = space;
        }
    }

    private List<Wall> Trace(Vector2 along, Vector2 across)
    {
        var walls = new List<Wall>();
        for (var line = 0; line <= Vector2.Dot(Extent.Size, across); line++)
        {
            for (var step = 0; step < Vector2.Dot(Extent.Size, along); step++)
            {
                var corner = Extent.Min + (across * line) + (along * step);
                var behind = _cells.GetValueOrDefault(corner - across);
                var inFront = _cells.GetValueOrDefault(corner);
                if (behind == inFront)
                    continue;
                // Pieces join while their ends meet and their neighbours match, so a room over
                // squares (0,0) and (1,0) gets one wall from (0,0) to (2,0).
                if (walls is [.., var last] && (last.To, last.Behind, last.InFront) == (corner, behind, inFront))
                    walls[^1] = last with { To = corner + along };
                else
                    walls.Add(new Wall(corner, corner + along, behind, inFront));
            }
        }

        return walls;
    }
}
