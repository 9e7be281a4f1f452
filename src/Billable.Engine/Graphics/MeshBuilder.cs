using System.Numerics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Billable.Engine.Graphics;

/// <summary>
/// Collects faces and other meshes into one <see cref="Mesh"/>. Corners go anticlockwise, seen from the front.
/// </summary>
/// <remarks>
/// The loops over vertices, here and wherever meshes are made, are optimised from their first call. They run hardest at
/// start-up, when the runtime has not yet got round to optimising anything.
/// </remarks>
public sealed class MeshBuilder
{
    private readonly List<MeshVertex> _vertices = [];

    /// <summary>Adds a triangle, unless it has no area.</summary>
    public MeshBuilder AddTriangle(Vector3 a, Vector3 b, Vector3 c, Rgba colour, byte slot = 0, bool glows = false) =>
        AddFace([a, b, c], colour, slot, glows);

    public MeshBuilder AddQuad(Vector3 a, Vector3 b, Vector3 c, Vector3 d, Rgba colour, byte slot = 0, bool glows = false) =>
        AddFace([a, b, c, d], colour, slot, glows);

    /// <summary>Adds a convex polygon.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public MeshBuilder AddFace(ReadOnlySpan<Vector3> corners, Rgba colour, byte slot = 0, bool glows = false)
    {
        for (var i = 2; i < corners.Length; i++)
        {
            var cross = Vector3.Cross(corners[i - 1] - corners[0], corners[i] - corners[0]);
            if (cross.LengthSquared() < 1e-16f)
                continue;
            var vertex = new MeshVertex(corners[0], Vector3.Normalize(cross), colour, slot, glows);
            _vertices.AddRange(vertex, vertex with { Position = corners[i - 1] }, vertex with { Position = corners[i] });
        }

        return this;
    }

    public MeshBuilder AddBox(Bounds box, Rgba colour, byte slot = 0, bool glows = false)
    {
        var half = box.Size / 2;
        for (var axis = 0; axis < 3; axis++)
        {
            var outward = Along(axis);
            var u = Along(axis + 1);
            var v = Along(axis + 2);
            var front = box.Center + outward;
            var back = box.Center - outward;
            AddQuad(front - u - v, front + u - v, front + u + v, front - u + v, colour, slot, glows);
            AddQuad(back - u - v, back - u + v, back + u + v, back + u - v, colour, slot, glows);
        }

        return this;

        Vector3 Along(int axis) => Vector3.Zero.WithElement(axis % 3, half[axis % 3]);
    }

    /// <summary>
    /// Adds a placed copy of a mesh, which may be mirrored. A palette is baked in; without one the slots stay open.
    /// </summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public MeshBuilder Add(Mesh mesh, in Matrix4x4 placement, Palette? palette = null, Rgba? tint = null)
    {
        if (!Matrix4x4.Invert(placement, out var inverse))
            return this;
        var forNormals = Matrix4x4.Transpose(inverse);
        var mirrored = placement.GetDeterminant() < 0;
        var source = mesh.Vertices;
        _vertices.EnsureCapacity(_vertices.Count + source.Length);
        for (var i = 0; i < source.Length; i++)
        {
            var vertex = source[mirrored ? source.Length - 1 - i : i];
            _vertices.Add(
                new MeshVertex(
                    Vector3.Transform(vertex.Position, placement),
                    Vector3.Normalize(Vector3.TransformNormal(vertex.Normal, forNormals)),
                    vertex.Colour * (palette ?? Palette.Plain)[vertex.Slot] * (tint ?? Rgba.White),
                    palette is null ? vertex.Slot : (byte)0,
                    vertex.Glows
                )
            );
        }

        return this;
    }

    public Mesh Build() => new(CollectionsMarshal.AsSpan(_vertices));
}
