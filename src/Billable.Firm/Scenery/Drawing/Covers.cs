/*
 * Draws what stands in for a zone that is not in use, as pieces added to a Sketch that is returned
 * for chaining. Roof, Vacant and Site work in the zone's local area and treat a station inside a
 * room more sparingly than a whole room. Inset shrinks the area, and Along walks its edge and
 * places repeated pieces through a callback.
 */
using System.Numerics;
using Billable.Engine.Models;
using Billable.Firm.Scenery.Plans;
using Billable.Firm.Scenery.Walls;

namespace Billable.Firm.Scenery.Drawing;

/// <summary>What a zone of any size shows before it is in use: closed, vacant, or with the builders in.</summary>
internal static class Covers
{
    private const float RoofHeight = 1.55f;

    public static Sketch Roof(Sketch sketch, ZonePlan zone)
    {
        var area = zone.LocalArea;
        // The sheet shrinks evenly with a narrow station: a width of 1.2 gives a scale of 0.6, and
        // from 2 upwards it stays at 1.
        if (zone.Parent is not null)
            return sketch.Add("dustSheet", scale: new Vector3(MathF.Min(1, area.Size.X / 2)));
        if (zone.Kit.Outdoors)
        {
            sketch.Floor(area, FloorPattern.Plain, sketch.Paint("gravel"));
            // Stretched to the true step length, so the panels meet without gaps.
            Along(Inset(area, 0.2f), 1.5f, (at, yaw, length) => sketch.Add("hoarding", at, yaw, new Vector3(length, 1, 1)));
            sketch.Add("overgrowth", area.Centre.AtHeight());
            return zone.Kit.Emblem is { } sign ? sketch.Add(sign, area.Centre.AtHeight(), scale: new Vector3(1.3f)) : sketch;
        }

        var walls = Inset(area, (Wall.Thickness / 2) - 0.05f);
        // Plaster reaches from 0 to 1.35 and the accent band from there to 1.55.
        sketch.Slab(walls, 0, RoofHeight - 0.2f, "plaster");
        sketch.Slab(Inset(area, 0), RoofHeight - 0.2f, RoofHeight, "accent");
        // Lifted slightly off the slab's top so that the two surfaces do not coincide and flicker.
        sketch.Floor(Inset(area, 0.25f), FloorPattern.Tiles, sketch.Paint("accent*1.66"), RoofHeight + 0.005f);
        // A width of 6 puts shutters at 1, 3 and 5. Counting from 1 up to the size relies on the
        // local area starting at zero.
        for (var x = 1f; x < area.Size.X; x += 2)
            sketch.Add("shutter", new Vector3(x, 0.76f, walls.Max.Y));
        for (var z = 1f; z < area.Size.Y; z += 2)
            sketch.Add("shutter", new Vector3(walls.Max.X, 0.76f, z), 90);
        sketch.Add("roofPlant", new Vector3(1.1f, RoofHeight, 1f)).Add("skylight", new Vector3(area.Max.X - 1.3f, RoofHeight, 1f));
        var middle = area.Centre.AtHeight(RoofHeight) + new Vector3(0, 0.01f, 0.4f);
        return zone.Kit.Emblem is { } emblem ? sketch.Add("roofBadge", middle).Add(emblem, middle) : sketch;
    }

    public static Sketch Vacant(Sketch sketch, ZonePlan zone)
    {
        var area = zone.LocalArea;
        var chalked = Inset(area, zone.Parent is null ? 0.8f : 0.15f);
        // The length is ignored, so the dashes keep their own size.
        Along(chalked, 0.55f, (at, yaw, _) => sketch.Add("chalkDash", at, yaw));
        if (zone.Parent is null)
            sketch.Add("leftovers", new Vector3(1.5f, 0, 1.3f)).Add("paintPots", new Vector3(area.Max.X - 1.5f, 0, 1.4f));
        return sketch;
    }

    public static Sketch Site(Sketch sketch, ZonePlan zone)
    {
        var area = Inset(zone.LocalArea, zone.Parent is null ? 0.3f : 0.05f);
        foreach (var corner in Corners(area))
            sketch.Add("trafficCone", corner.AtHeight());
        if (zone.HasWalls)
        {
            // A width of 6 gives 3 bays, at -1.8, 0 and 1.8 from the centre; below 1.8 there are
            // none.
            var bays = (int)(area.Size.X / 1.8f);
            for (var i = 0; i < bays; i++)
                sketch.Add("scaffold", new Vector3(area.Centre.X + ((i - ((bays - 1) / 2f)) * 1.8f), 0, 0.5f));
        }

        Along(area, 0.5f, (at, yaw, length) => sketch.Add("hazardStripe", at, yaw, new Vector3(length, 1, 1)));
        return sketch.Add(zone.Kit.Site);
    }

    /// <summary>
    /// The amount must stay under half the shorter side, or the corners change places.
    /// </summary>
    private static Footprint Inset(Footprint area, float by) => new(area.Min + new Vector2(by), area.Max - new Vector2(by));

    /// <summary>
    /// The order matters: even sides run along X and odd ones along Y, which Along relies on for
    /// its headings.
    /// </summary>
    private static Vector2[] Corners(Footprint area) => [area.Min, new(area.Max.X, area.Min.Y), area.Max, new(area.Min.X, area.Max.Y)];

    /// <summary>Walks round an area in equal steps of about a given length, giving each step's middle, heading and true length.</summary>
    private static void Along(Footprint area, float step, Action<Vector3, float, float> place)
    {
        var corners = Corners(area);
        for (var side = 0; side < corners.Length; side++)
        {
            var (from, to) = (corners[side], corners[(side + 1) % corners.Length]);
            // A side of 5 with a step of 1.5 gives 3 steps of about 1.67. A side much shorter than
            // the step still gets one.
            var steps = MathF.Max(1, MathF.Round(Vector2.Distance(from, to) / step));
            for (var i = 0; i < steps; i++)
                place(Vector2.Lerp(from, to, (i + 0.5f) / steps).AtHeight(), side % 2 * 90, Vector2.Distance(from, to) / steps);
        }
    }
}
