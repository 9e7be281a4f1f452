using System.Runtime.CompilerServices;

namespace Billable.Engine.Graphics;

/// <summary>Immutable flat-shaded triangles, three vertices each, anticlockwise from the front.</summary>
public sealed class Mesh
{
    private readonly MeshVertex[] _vertices;

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public Mesh(ReadOnlySpan<MeshVertex> vertices)
    {
        if (vertices.Length % 3 != 0)
            throw new ArgumentException("A mesh needs three vertices for each triangle.", nameof(vertices));
        _vertices = vertices.ToArray();
        foreach (var vertex in vertices)
        {
            Bounds = Bounds.Including(vertex.Position);
            HasTranslucency |= vertex.Colour.A < 1;
        }
    }

    public static Mesh Empty { get; } = new([]);

    public ReadOnlySpan<MeshVertex> Vertices => _vertices;

    public int TriangleCount => _vertices.Length / 3;

    public Bounds Bounds { get; } = Bounds.Empty;

    /// <summary>Whether some triangles can be seen through. Those cast no shadow.</summary>
    public bool HasTranslucency { get; }
}
