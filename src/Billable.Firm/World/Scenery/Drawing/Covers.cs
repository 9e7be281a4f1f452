/*
 * Draws the covers of a zone into a sketch that the caller supplies, in the zone's local
 * coordinates. Roof closes a zone off, Vacant marks out an empty one, and Site adds the builders'
 * gear. Each chooses by whether the zone is a room or a station, which is told by its parent, and
 * by whether it has walls or lies outdoors. Edgings share Along, which spaces pieces evenly round
 * a rectangle.
 */
using System.Numerics;
using Billable.Engine;
using Billable.Engine.Models;
using Billable.Firm.World.Scenery.Plans;

namespace Billable.Firm.World.Scenery.Drawing;

/// <summary>What a zone of any size shows before it is in use: closed, vacant, or with the builders in.</summary>
internal static class Covers
{
    private const float EavesHeight = 1.4f;
    private const int Courses = 4;
    private const float CourseRise = 0.2f;
    /// <summary>
    /// Each course starts this much further in than the one below, and the same figure is its lean.
    /// </summary>
    private const float CourseRun = 0.36f;

    public static Sketch Roof(Sketch sketch, ZonePlan zone)
    {
        if (zone.Parent is { Kit.Outdoors: true })
            return sketch.Add("closedBay");
        // The sheet shrinks with narrow stations but never grows: a width of 1.2 gives scale 0.6,
        // and 2 or more gives 1.
        if (zone.Parent is not null)
            return sketch.Add("dustSheet", scale: new Vector3(MathF.Min(1, zone.Kit.Size.X / 2)));
        // Only rooms get this far. Both helpers return the point where the emblem and its badge
        // go.
        var top = zone.Kit.Outdoors ? Fence(sketch, zone.LocalArea) : Tile(sketch, zone.LocalArea);
        return zone.Kit.Emblem is { } emblem ? sketch.Add("roofBadge", top).Add(emblem, top) : sketch;
    }

    public static Sketch Vacant(Sketch sketch, ZonePlan zone)
    {
        var area = zone.LocalArea;
        var chalked = Inset(area, zone.Parent is null ? 0.8f : 0.15f);
        // The length is ignored, so dashes keep their size and only the gaps between them vary.
        Along(chalked, 0.55f, (at, yaw, _) => sketch.Add("chalkDash", at, yaw));
        // The stations of an empty room stand in it under dust sheets.
        if (zone is { Parent: null, Stations: [] })
        {
            sketch.Add("leftovers", new Vector3(1.2f, 0, area.Center.Y), 90);
            sketch.Add("paintPots", new Vector3(area.Max.X - 1.3f, 0, area.Center.Y - 0.4f));
        }

        return sketch;
    }

    public static Sketch Site(Sketch sketch, ZonePlan zone)
    {
        var area = Inset(zone.LocalArea, zone.Parent is null ? 0.3f : 0.05f);
        foreach (var corner in Corners(area))
            sketch.Add("trafficCone", corner.AtHeight());
        if (zone.HasWalls)
        {
            // Only whole bays are placed, centred on the area. A room 8 wide leaves 7.4 after the
            // inset, hence 4 bays at -2.7, -0.9, 0.9 and 2.7 from the centre; under 1.8 there are
            // none.
            var bays = (int)(area.Size.X / 1.8f);
            for (var i = 0; i < bays; i++)
                sketch.Add("scaffold", new Vector3(area.Center.X + ((i - ((bays - 1) / 2f)) * 1.8f), 0, 0.5f));
        }

        Along(area, 0.5f, (at, yaw, length) => sketch.Add("hazardStripe", at, yaw, new Vector3(length, 1, 1)));
        return sketch.Add(zone.Kit.Site);
    }

    /// <returns>The middle of the fenced ground.</returns>
    private static Vector3 Fence(Sketch sketch, Footprint area)
    {
        sketch.Floor(area, FloorPattern.Plain, sketch.Paint("gravel"));
        Along(Inset(area, 0.2f), 1.5f, (at, yaw, length) => sketch.Add("hoarding", at, yaw, new Vector3(length, 1, 1)));
        sketch.Add("overgrowth", area.Center.AtHeight());
        // Raised a little so that the badge does not share a plane with the gravel.
        return area.Center.AtHeight(0.01f);
    }

    /// <returns>The middle of the roof's flat top.</returns>
    private static Vector3 Tile(Sketch sketch, Footprint area)
    {
        // A negative inset grows the area, so these walls stand slightly outside it.
        var walls = Inset(area, -0.04f);
        sketch.Slab(walls, 0, EavesHeight, "plaster");
        for (var x = 1f; x < area.Size.X; x += 2)
            sketch.Add("shutter", new Vector3(x, 0.76f, walls.Max.Y));
        for (var z = 1f; z < area.Size.Y; z += 2)
            sketch.Add("shutter", new Vector3(walls.Max.X, 0.76f, z), 90);

        // Faded, so that the eye goes to the rooms that are open.
        var tiles = new Paint(Rgba.Lerp(sketch.Paint("accent").Colour, sketch.Paint("roofing").Colour, 0.62f));
        // The four courses start at heights 1.4, 1.6, 1.8 and 2.0, inset by -0.06, 0.30, 0.66 and
        // 1.02. Each is a thin dark edge with a leaning slab on top, a little lighter than the
        // course below.
        for (var course = 0; course < Courses; course++)
        {
            var edge = Inset(area, (course * CourseRun) - 0.06f);
            var foot = EavesHeight + (course * CourseRise);
            sketch.Slab(edge, foot, foot + 0.05f, tiles.Shaded(0.8f));
            sketch.Slab(edge, foot + 0.05f, foot + CourseRise, tiles.Shaded(0.96f + (course * 0.04f)), CourseRun);
        }

        // The flat top is inset 1.34 on each side and ends at height 2.26. The plant therefore
        // appears only on roofs over 7.68 wide.
        var flat = Inset(area, (Courses * CourseRun) - 0.1f);
        var height = EavesHeight + (Courses * CourseRise) + 0.06f;
        sketch.Slab(flat, height - 0.06f, height, tiles.Shaded(1.4f));
        if (flat.Size.X > 5)
            sketch.Add("roofPlant", (flat.Min + new Vector2(0.7f, 0.55f)).AtHeight(height));
        return flat.Center.AtHeight(height + 0.01f);
    }

    /// <summary>
    /// The inset must stay below half the area's shorter side, or the minimum passes the maximum.
    /// </summary>
    private static Footprint Inset(Footprint area, float by) => new(area.Min + new Vector2(by), area.Max - new Vector2(by));

    /// <summary>
    /// Given in order round the edge, so that neighbours share a side; Along relies on this, with
    /// even sides running along X and odd ones along Z.
    /// </summary>
    private static Vector2[] Corners(Footprint area) =>
        [area.Min, new(area.Max.X, area.Min.Y), area.Max, new(area.Min.X, area.Max.Y)];

    /// <summary>Walks round an area in equal steps of about a given length, giving each step's middle, heading and true length.</summary>
    private static void Along(Footprint area, float step, Action<Vector3, float, float> place)
    {
        var corners = Corners(area);
        for (var side = 0; side < corners.Length; side++)
        {
            var from = corners[side];
            var to = corners[(side + 1) % corners.Length];
            // Rounds to whole steps, at least one, and then stretches them to fit. A side of 4
            // with step 1.5 gets 3 steps of 1.33, with middles at 0.67, 2 and 3.33.
            var steps = MathF.Max(1, MathF.Round(Vector2.Distance(from, to) / step));
            for (var i = 0; i < steps; i++)
                place(Vector2.Lerp(from, to, (i + 0.5f) / steps).AtHeight(), side % 2 * 90, Vector2.Distance(from, to) / steps);
        }
    }
}
