using System.Numerics;
using System.Runtime.CompilerServices;
using Billable.Engine.Content;
using Billable.Engine.Graphics;

namespace Billable.Engine.Models;

/// <summary>Merges models and loose parts into one list of faces, and notes the ground that their solid parts cover.</summary>
public sealed class ModelBuilder(ModelLibrary library)
{
    private const int DeepestUse = 16;

    private readonly List<ModelFace> _faces = [];
    private readonly List<Footprint> _solids = [];

    public IReadOnlyList<ModelFace> Faces => _faces;

    public IReadOnlyList<Footprint> Solids => _solids;

    public ModelBuilder Add(Reference model, ColourScope? colours = null, Matrix4x4? placement = null) =>
        Add(library.PartsOf(model), colours, placement);

    public ModelBuilder Add(IEnumerable<ModelPart> parts, ColourScope? colours = null, Matrix4x4? placement = null)
    {
        AddParts(parts, colours ?? library.Colours, placement ?? Matrix4x4.Identity, depth: 0);
        return this;
    }

    /// <summary>Adds a box between two corners, or with no height a flat patch.</summary>
    /// <param name="lean">How far each side leans inwards on its way up.</param>
    public void AddBox(Vector3 min, Vector3 max, Paint paint, float lean = 0)
    {
        var top = Ring(min + new Vector3(lean), max - new Vector3(lean), max.Y);
        AddRings(max.Y > min.Y ? [Ring(min, max, min.Y), top] : [top], paint, Matrix4x4.Identity);

        static Vector3[] Ring(Vector3 a, Vector3 b, float y) =>
            [new(a.X, y, b.Z), new(b.X, y, b.Z), new(b.X, y, a.Z), new(a.X, y, a.Z)];
    }

    /// <param name="keep">Which faces to keep; a scene that is only ever seen from one side can drop half of them.</param>
    public Mesh ToMesh(Func<ModelFace, bool>? keep = null) => ToMesh(keep is null ? _faces : _faces.Where(keep));

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public static Mesh ToMesh(IEnumerable<ModelFace> faces)
    {
        var mesh = new MeshBuilder();
        foreach (var face in faces)
            mesh.AddTriangle(face.A, face.B, face.C, face.Paint.Colour, face.Paint.Slot, face.Paint.Glows);
        return mesh.Build();
    }

    /// <summary>A number that looks random but depends only on a place, so a model is the same on every load.</summary>
    private static int Scatter(Vector3 place)
    {
        var bits = (uint)(int)MathF.Round(Vector3.Dot(place, new Vector3(1013, 7919, 3571))) * 0x9E3779B1;
        return (int)(((bits ^ (bits >> 15)) * 0x85EBCA6B) >> 16);
    }

    private void AddParts(IEnumerable<ModelPart> parts, ColourScope colours, Matrix4x4 outer, int depth)
    {
        foreach (var part in parts)
        {
            if (depth > DeepestUse)
                throw part.Name.Origin.Error("this model uses itself");
            for (var copy = 0; copy < part.CopyCount; copy++)
            {
                var chance = Scatter((part.Placement(copy, 0) * outer).Translation);
                var placement = part.Placement(copy, chance % 101 / 100f) * outer;
                var scope = part.Colours.Count > 0 ? colours.With(part.Colours, copy) : colours;
                var first = _faces.Count;
                if (part.Shape == Shape.Use)
                    AddParts(library.PartsOf(part.Name), scope, placement, depth + 1);
                else
                    AddRings(Outline.Of(part), scope.Resolve(part.Name, chance), placement);
                if (part.IsSolid)
                    _solids.Add(Footprint.Around(_faces[first..].SelectMany(face => new[] { face.A, face.B, face.C })));
            }
        }
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    private void AddRings(Vector3[][] rings, Paint paint, Matrix4x4 placement)
    {
        var mirrored = placement.GetDeterminant() < 0;
        var bottom = rings[0];
        var top = rings[^1];
        for (var level = 1; level < rings.Length; level++)
        {
            var lower = rings[level - 1];
            var upper = rings[level];
            for (var i = 0; i < top.Length; i++)
            {
                var next = (i + 1) % top.Length;
                AddFace(lower[i], lower[next], upper[next]);
                AddFace(lower[i], upper[next], upper[i]);
            }
        }

        for (var i = 2; i < top.Length; i++)
        {
            AddFace(top[0], top[i - 1], top[i]);
            if (rings.Length > 1)
                AddFace(bottom[0], bottom[i], bottom[i - 1]);
        }

        [MethodImpl(MethodImplOptions.AggressiveOptimization)]
        void AddFace(Vector3 a, Vector3 b, Vector3 c)
        {
            // Tips, poles and ridges are rings that have shrunk to a point or a line.
            if (Vector3.Cross(b - a, c - a).LengthSquared() < 1e-14f)
                return;
            a = Vector3.Transform(a, placement);
            b = Vector3.Transform(b, placement);
            c = Vector3.Transform(c, placement);
            _faces.Add(mirrored ? new ModelFace(a, c, b, paint) : new ModelFace(a, b, c, paint));
        }
    }
}
