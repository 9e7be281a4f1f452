using System.Collections.Concurrent;
using System.Numerics;
using Billable.Engine.Content;
using Billable.Engine.Graphics;
using Billable.Engine.Models;
using Billable.Firm.World.Scenery.Plans;
using Billable.Firm.World.Scenery.Walls;

namespace Billable.Firm.World.Scenery.Drawing;

/// <summary>The meshes of one zone, each drawn when first asked for. Safe from any thread.</summary>
internal sealed class ZoneArt(ZonePlan zone, WallLayout layout, ModelLibrary models)
{
    private const float YardHeight = 0.004f;
    private const float PlinthHeight = 0.25f;
    private const float CapHeight = 0.07f;

    private readonly ConcurrentDictionary<string, Mesh> _meshes = new();

    /// <summary>The ground that furniture takes in any look, so that paths found today still hold after an upgrade.</summary>
    public IReadOnlyList<Footprint> Solids =>
        field ??= [.. NewSketch().Add(zone.Kit.Layers.SelectMany(layer => layer.Parts)).Solids.Distinct()];

    public Mesh Roof => _meshes.GetOrAdd("roof", _ => Covers.Roof(NewSketch(), zone).ToFixedMesh());

    public Mesh Site => _meshes.GetOrAdd("site", _ => Covers.Site(NewSketch(), zone).ToFixedMesh());

    /// <summary>Look 0 is the empty shell; a look past the last is the last.</summary>
    public Mesh Look(int look) => _meshes.GetOrAdd($"look {look}", _ => (look > 0 ? Furnished(look) : Bare()).ToFixedMesh());

    /// <summary>What a look lacks to stand on its own as a cut-away model: a plinth, and the walls at its back and left.</summary>
    public Mesh Stand => _meshes.GetOrAdd("stand", _ => DrawStand().ToFixedMesh());

    /// <summary>A model in the zone's colours.</summary>
    public Mesh Prop(Reference model) => _meshes.GetOrAdd($"prop {model}", _ => NewSketch().Add(model).ToMesh());

    /// <summary>The ground that a model takes, around its own origin.</summary>
    public IReadOnlyList<Footprint> SolidsOf(Reference model) => NewSketch().Add(model).Solids;

    private Sketch NewSketch() => new(models, zone.Colours);

    private Sketch DrawStand()
    {
        var sketch = NewSketch();
        var rim = new Vector2(Wall.Thickness);

        // A bay's cabin stands outside the bay.
        var plinth = zone.Kit.Vehicle is null
            ? zone.LocalArea
            : Footprint.Around(
                Solids.Append(zone.LocalArea).SelectMany(area => new[] { area.Min.AtHeight(), area.Max.AtHeight() })
            );
        sketch.Slab(new Footprint(plinth.Min - rim, plinth.Max + rim), -PlinthHeight, -YardHeight, "coping");

        // A station has no floor of its own.
        if (zone.Parent is not null)
            sketch.Floor(zone.LocalArea, FloorPattern.Tiles, sketch.Paint("plaster"), -YardHeight / 2);
        foreach (var wall in layout.Walls.Where(wall => wall.InFront?.Room == zone))
        {
            var ground = new Footprint(wall.Footprint.Min - zone.Origin, wall.Footprint.Max - zone.Origin);
            sketch.Slab(ground, 0, wall.Height, "plaster");
            sketch.Slab(ground, wall.Height, wall.Height + CapHeight, "coping");
        }

        return sketch;
    }

    private Sketch Bare()
    {
        var sketch = NewSketch();
        if (zone.Parent is null)
            sketch.Floor(zone.LocalArea, FloorPattern.Tiles, sketch.Paint("screed"), zone.HasWalls ? 0 : YardHeight);
        return Covers.Vacant(sketch, zone);
    }

    private Sketch Furnished(int look)
    {
        look = Math.Min(look, zone.Kit.Looks);
        var layers = zone.Kit.Layers.Where(layer => layer.From <= look && look <= layer.To).ToList();
        var sketch = new Sketch(models, layers.Aggregate(zone.Colours, (colours, layer) => colours.With(layer.Colours)));
        if (layers.LastOrDefault(layer => layer.Floor is not null)?.Floor is { } pattern)
            sketch.Floor(zone.LocalArea, pattern, sketch.Paint("floor"), zone.HasWalls ? 0 : YardHeight);
        foreach (var wall in layout.Walls.Where(wall => wall.InFront?.Room == zone))
            Decorate(sketch, wall with { From = wall.From - zone.Origin, To = wall.To - zone.Origin });
        return sketch.Add(layers.SelectMany(layer => layer.Parts));
    }

    private static void Decorate(Sketch sketch, Wall wall)
    {
        var dado = MathF.Min(wall.Height, 0.72f);
        sketch.Facing(wall, 0, dado, 0.025f, "dado");
        if (wall.Height <= dado)
            return;
        sketch.Facing(wall, dado, wall.Height, 0.01f, "wall");
        sketch.Facing(wall, dado, dado + 0.05f, 0.04f, "rail");
    }
}
