/*
 * Draws the parts of a building outside its zones, all of them in the constructor, and keeps the
 * resulting meshes and the ground they block. Land and hall floors go into one fixed mesh, while
 * props and walls share a second sketch that is cut into chunks. Vehicles and door leaves each get
 * a mesh of their own because they move. LayLand and Raise do the drawing for land and for walls,
 * and both depend on the wall layout to tell indoors from outdoors.
 */
using System.Numerics;
using Billable.Engine.Content;
using Billable.Engine.Graphics;
using Billable.Engine.Models;
using Billable.Firm.World.Scenery.Plans;
using Billable.Firm.World.Scenery.Walls;

namespace Billable.Firm.World.Scenery.Drawing;

/// <summary>All of a building that is not a zone and never changes: land, hall floors, bare walls and props.</summary>
internal sealed class Surroundings
{
    /// <summary>
    /// Just below zero, so that hall floors at height 0 do not share a plane with the land.
    /// </summary>
    private const float LandHeight = -0.02f;
    private const float WindowSpacing = 3f;

    public Surroundings(BuildingPlan plan, WallLayout layout, ModelLibrary models, ColourScope colours)
    {
        var land = new Sketch(models, colours);
        LayLand(land, plan, layout, colours);
        foreach (var hall in plan.Halls)
            land.Floor(hall.Area, hall.Pattern, colours.Resolve(hall.Colour));
        Land = land.ToFixedMesh();

        var standing = new Sketch(models, colours).Add(plan.Props);
        foreach (var wall in layout.Walls)
            Raise(standing, wall);
        Standing = [.. standing.ToChunks()];
        // Props block the ground that the sketch recorded for them; walls are added through
        // Blocked, which widens the back walls.
        Solids = [.. standing.Solids, .. layout.Walls.Select(Blocked)];
        Vehicles = [.. plan.Traffic.Select(lane => lane.Vehicles.Select(Moving).ToArray())];
        DoorLeaves = [.. plan.DoorLeaves.Select(door => Moving(door.Leaf))];

        // Uses ToMesh rather than ToFixedMesh, since something that turns may show any of its
        // faces.
        Mesh Moving(Reference line) => new Sketch(models, colours).Add([line]).ToMesh();
    }

    public Mesh Land { get; }

    public IReadOnlyList<Mesh> Standing { get; }

    public IReadOnlyList<Footprint> Solids { get; }

    /// <summary>One for each of the plan's doors.</summary>
    public IReadOnlyList<Mesh> DoorLeaves { get; }

    /// <summary>By lane.</summary>
    public IReadOnlyList<Mesh[]> Vehicles { get; }

    /// <summary>People also keep out of the strip that a back wall hides.</summary>
    private static Footprint Blocked(Wall wall) =>
        wall.Height == Wall.BackHeight ? wall.Footprint with { Min = wall.Footprint.Min - (wall.Facing * 0.9f) } : wall.Footprint;

    // Cut along every patch's edges, so that no pixel is painted twice: filling is what a software renderer pays most for.
    private static void LayLand(Sketch sketch, BuildingPlan plan, WallLayout layout, ColourScope colours)
    {
        // Wall corners are included so that the line between indoors and outdoors falls on cell
        // edges, not through a cell.
        var corners = plan
            .Ground.SelectMany(patch => new[] { patch.From, patch.To })
            .Concat(
                layout.Walls.SelectMany(wall => new[] { Vector2.Round(wall.From), Vector2.Round(wall.To) }).Where(IsOuterCorner)
            )
            .ToList();
        // The distinct coordinates form a grid. Patches spanning 0 to 10 and 4 to 6 in X give cuts
        // at 0, 4, 6 and 10, so three columns.
        var xs = corners.Select(corner => corner.X).Distinct().Order().ToList();
        var zs = corners.Select(corner => corner.Y).Distinct().Order().ToList();
        foreach (var (left, right) in xs.Zip(xs.Skip(1)))
        {
            foreach (var (back, front) in zs.Zip(zs.Skip(1)))
            {
                var cell = new Footprint(new Vector2(left, back), new Vector2(right, front));
                // As patch edges lie on the grid, the centre speaks for the whole cell. Where
                // patches overlap, the last in the plan wins; cells indoors or on no patch stay
                // empty.
                if (
                    !layout.IsIndoors(cell.Center)
                    && plan.Ground.LastOrDefault(patch => patch.Area.Contains(cell.Center)) is { } top
                )
                    sketch.Slab(cell, LandHeight, LandHeight, colours.Resolve(top.Colour));
            }
        }

        // Patterned patches are laid whole over the cells, at half the depth, which keeps them
        // above the plain land and below the hall floors.
        foreach (var patch in plan.Ground.Where(patch => patch.Pattern != FloorPattern.Plain))
            sketch.Floor(patch.Area, patch.Pattern, colours.Resolve(patch.Colour), LandHeight / 2);

        // Counts how many of the four unit cells meeting at the point are indoors. One or three
        // means that the outline turns there; two side by side is a straight wall, and none or
        // four is no edge at all.
        bool IsOuterCorner(Vector2 point) =>
            new[] { Vector2.Zero, Vector2.UnitX, Vector2.UnitY, Vector2.One }.Count(step => layout.IsIndoors(point - step)) % 2
            == 1;
    }

    private static void Raise(Sketch sketch, Wall wall)
    {
        // Makes the coping jut out slightly, so that its sides are not flush with the wall's.
        var rim = new Vector2(0.01f);
        sketch.Slab(wall.Footprint, LandHeight, wall.Height, "plaster");
        sketch.Slab(
            new Footprint(wall.Footprint.Min - rim, wall.Footprint.Max + rim),
            wall.Height,
            wall.Height + 0.07f,
            "coping"
        );
        // A wall facing outdoors gets a facade down to the land, and one facing a hall gets
        // skirting, taller on walls above the low height. One facing a room gets neither here, as
        // ZoneArt decorates it with each look.
        if (wall.InFront is null)
            sketch.Facing(wall, LandHeight, wall.Height - 0.1f, 0.02f, "facade");
        else if (wall.InFront.Room is null)
            sketch.Facing(wall, 0, wall.Height > Wall.LowHeight ? 0.75f : 0.14f, 0.02f, "skirting");

        // The rooms' kits furnish their own back walls.
        if (wall.Behind is not null || (wall.RunsAlongX && wall.InFront?.Room is not null))
            return;
        // One window per full 3 units, each in the middle of an equal share. A wall of length 7
        // gets 2, at 1.75 and 5.25; one shorter than 3 gets none.
        var windows = (int)(wall.Length / WindowSpacing);
        for (var i = 0; i < windows; i++)
        {
            var at = Vector2.Lerp(wall.From, wall.To, (i + 0.5f) / windows) + (wall.Facing * 0.12f);
            sketch.Add("window", at.AtHeight(1.1f), wall.RunsAlongX ? 0 : 90, new Vector3(1.1f, 1.2f, 1));
        }
    }
}
