using System.Numerics;
using Billable.Engine.Content;
using Billable.Engine.Graphics;
using Billable.Engine.Models;
using Billable.Firm.World.Scenery.Plans;
using Billable.Firm.World.Scenery.Walls;

namespace Billable.Firm.World.Scenery.Drawing;

/// <summary>A piece of scenery in the making: slabs, floors and props in one set of colours, merged into one mesh.</summary>
internal sealed class Sketch(ModelLibrary models, ColourScope colours)
{
    private const float ChunkSize = 14f;

    private static readonly ContentOrigin BuiltIn = new("models", 0);

    private readonly ModelBuilder _builder = new(models);

    public IReadOnlyList<Footprint> Solids => _builder.Solids;

    public Paint Paint(string colour) => colours.Resolve(new Reference(colour, BuiltIn));

    public Sketch Add(IEnumerable<Reference> lines)
    {
        _builder.Add(lines.Select(ModelPart.Parse), colours);
        return this;
    }

    public Sketch Add(string model, Vector3 at = default, float yaw = 0, Vector3? scale = null) =>
        Add(new Reference(model, BuiltIn), at, yaw, scale);

    public Sketch Add(Reference model, Vector3 at = default, float yaw = 0, Vector3? scale = null)
    {
        var placement = Matrix4x4.CreateScale(scale ?? Vector3.One) * Matrix4x4.CreateRotationY(float.DegreesToRadians(yaw));
        _builder.Add(model, colours, placement with { Translation = at });
        return this;
    }

    /// <summary>A box over some ground, or with no height a flat patch.</summary>
    public void Slab(Footprint area, float bottom, float top, Paint paint, float lean = 0) =>
        _builder.AddBox(area.Min.AtHeight(bottom), area.Max.AtHeight(top), paint, lean);

    public void Slab(Footprint area, float bottom, float top, string colour) => Slab(area, bottom, top, Paint(colour));

    /// <summary>A band on a wall's front, standing <paramref name="depth"/> proud of it.</summary>
    public void Facing(Wall wall, float bottom, float top, float depth, string colour)
    {
        var face = wall.Facing * Wall.Thickness / 2;
        Slab(new Footprint(wall.From + face, wall.To + face + (wall.Facing * depth)), bottom, top, colour);
    }

    public void Floor(Footprint area, FloorPattern pattern, Paint paint, float y = 0)
    {
        var tile = pattern switch
        {
            FloorPattern.Planks => new Vector2(3f, 0.4f),
            FloorPattern.Parquet => new Vector2(1f, 0.5f),
            FloorPattern.Tiles => Vector2.One,
            _ => area.Size,
        };
        for (var row = 0; row * tile.Y < area.Size.Y - 0.01f; row++)
        {
            var stagger = pattern is FloorPattern.Planks or FloorPattern.Parquet ? row * 2 % 3 * tile.X / 3 : 0;
            for (var column = 0; (column * tile.X) - stagger < area.Size.X - 0.01f; column++)
            {
                var corner = area.Min + new Vector2((column * tile.X) - stagger, row * tile.Y);
                var shade = pattern == FloorPattern.Tiles ? (row + column) % 2 * 0.055f : ((row * 7) + (column * 3)) % 5 * 0.022f;
                Slab(
                    new Footprint(Vector2.Max(corner, area.Min), Vector2.Min(corner + tile, area.Max)),
                    y,
                    y,
                    paint.Shaded(1 - shade)
                );
            }
        }
    }

    /// <summary>For something that never turns, so the faces that neither the camera nor the sun can see are left out.</summary>
    public Mesh ToFixedMesh() => _builder.ToMesh(Viewpoint.Shows);

    public Mesh ToMesh() => _builder.ToMesh();

    /// <summary>As <see cref="ToFixedMesh"/>, cut into squares so that those out of view cost nothing.</summary>
    public IEnumerable<Mesh> ToChunks() =>
        _builder
            .Faces.Where(Viewpoint.Shows)
            .GroupBy(face => Vector2.Round(((face.A + face.B + face.C) / 3).OnGround() / ChunkSize))
            .Select(ModelBuilder.ToMesh);
}
