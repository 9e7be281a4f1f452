/*
 * Holds one mesh in OpenGL buffers and draws it instanced. The constructor welds the corners into
 * one vertex list and one index list, opaque triangles first and translucent ones after, so that
 * Draw can take either part, or both, as one unbroken range of indices. SetInstances replaces the
 * instance data, and Draw uses whatever was set last. The vertex array records the buffers and
 * their layout, which makes the order of binding in the constructor matter.
 */
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Billable.Engine.Graphics;
using Silk.NET.OpenGL;

namespace Billable.Engine.Desktop.Rendering;

/// <summary>Which triangles of a mesh to draw.</summary>
[Flags]
internal enum Faces
{
    Opaque = 1,
    Translucent = 2,
    All = Opaque | Translucent,
}

/// <summary>A mesh on the graphics card, with the instances to draw it at. It starts with one, at the origin.</summary>
internal sealed unsafe class GpuMesh : IDisposable
{
    // The triangles of a face are neighbours in the list, so looking this far back finds nearly every shared corner.
    private const int WeldReach = 4;

    private readonly GL _gl;
    private readonly uint _array;
    private readonly uint _vertices;
    private readonly uint _indices;
    private readonly uint _instances;
    /// <summary>
    /// Also the position in the index list at which the translucent triangles start.
    /// </summary>
    private readonly int _opaqueIndices;
    private readonly int _allIndices;
    private int _instanceCount;

    public GpuMesh(GL gl, Mesh mesh)
    {
        _gl = gl;
        Bounds = mesh.Bounds;
        var vertices = new List<GpuVertex>();
        var indices = new List<int>(mesh.Vertices.Length);
        Weld(mesh, translucent: false, vertices, indices);
        _opaqueIndices = indices.Count;
        Weld(mesh, translucent: true, vertices, indices);
        _allIndices = indices.Count;

        _array = gl.GenVertexArray();
        // Has to be bound before the uploads, because the element buffer binding is recorded in
        // the vertex array.
        gl.BindVertexArray(_array);
        _indices = Upload<int>(BufferTargetARB.ElementArrayBuffer, CollectionsMarshal.AsSpan(indices));
        _vertices = Upload<GpuVertex>(BufferTargetARB.ArrayBuffer, CollectionsMarshal.AsSpan(vertices));
        // An attribute takes the array buffer bound at the time of the call, so this has to come
        // after the vertices are uploaded and before the instance buffer is bound.
        DescribeVertices();
        _instances = gl.GenBuffer();
        // Leaves the instance buffer bound, which DescribeInstances relies on.
        SetInstances([GpuInstance.Plain]);
        DescribeInstances();
    }

    public Bounds Bounds { get; }

    public void SetInstances(ReadOnlySpan<GpuInstance> instances)
    {
        // The storage is replaced as a whole, so the count may grow or shrink from call to call.
        // With none, Draw shows nothing.
        _instanceCount = instances.Length;
        _gl.BindBuffer(BufferTargetARB.ArrayBuffer, _instances);
        _gl.BufferData(BufferTargetARB.ArrayBuffer, instances, BufferUsageARB.StreamDraw);
    }

    public void Draw(Faces faces)
    {
        // With 300 opaque and 60 translucent indices, Opaque gives 0 and 300, Translucent 300 and
        // 60, and All 0 and 360 for the first index and the count.
        var first = (faces & Faces.Opaque) != 0 ? 0 : _opaqueIndices;
        var count = ((faces & Faces.Translucent) != 0 ? _allIndices : _opaqueIndices) - first;
        if (count == 0)
            return;
        _gl.BindVertexArray(_array);
        // The pointer argument is an offset in bytes into the bound element buffer, hence the
        // multiplication by the size of an index.
        _gl.DrawElementsInstanced(
            PrimitiveType.Triangles,
            (uint)count,
            DrawElementsType.UnsignedInt,
            (void*)(first * sizeof(int)),
            (uint)_instanceCount
        );
    }

    public void Dispose()
    {
        _gl.DeleteVertexArray(_array);
        _gl.DeleteBuffers([_vertices, _indices, _instances]);
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    private static void Weld(Mesh mesh, bool translucent, List<GpuVertex> vertices, List<int> indices)
    {
        for (var start = 0; start < mesh.Vertices.Length; start += 3)
        {
            var triangle = mesh.Vertices.Slice(start, 3);
            // One corner below full alpha makes the whole triangle translucent: alphas of 1, 1 and
            // 0.85 add up to 2.85, which is less than 3.
            if ((triangle[0].Colour.A + triangle[1].Colour.A + triangle[2].Colour.A < 3) != translucent)
                continue;
            foreach (ref readonly var corner in triangle)
            {
                var vertex = GpuVertex.From(corner);
                var known = vertices.Count - 1;
                // With ten vertices in the list, those from 9 down to 6 are compared. If none is
                // equal, known ends at 5, and the corner becomes vertex 10.
                var oldest = Math.Max(0, vertices.Count - WeldReach);
                while (known >= oldest && vertices[known] != vertex)
                    known--;
                indices.Add(known >= oldest ? known : vertices.Count);
                if (known < oldest)
                    vertices.Add(vertex);
            }
        }
    }

    private uint Upload<T>(BufferTargetARB target, ReadOnlySpan<T> data)
        where T : unmanaged
    {
        var buffer = _gl.GenBuffer();
        _gl.BindBuffer(target, buffer);
        _gl.BufferData(target, data, BufferUsageARB.StaticDraw);
        return buffer;
    }

    private void DescribeVertices()
    {
        // The offsets have to match the fields of GpuVertex: three floats, four signed and four
        // unsigned bytes that are scaled to fractions, and an integer that the shader gets
        // unconverted.
        var stride = (uint)sizeof(GpuVertex);
        _gl.VertexAttribPointer(0, 3, VertexAttribPointerType.Float, false, stride, (void*)0);
        _gl.VertexAttribPointer(1, 4, VertexAttribPointerType.Byte, true, stride, (void*)12);
        _gl.VertexAttribPointer(2, 4, VertexAttribPointerType.UnsignedByte, true, stride, (void*)16);
        _gl.VertexAttribIPointer(3, 1, VertexAttribIType.UnsignedInt, stride, (void*)20);
        for (var location = 0u; location < 4; location++)
            _gl.EnableVertexAttribArray(location);
    }

    private void DescribeInstances()
    {
        var stride = (uint)sizeof(GpuInstance);
        // Five rows of 16 bytes take locations 4 to 8, after those of the vertices. The first
        // three are floats and the last two unsigned integers; row 3, for example, is location 7
        // at byte 48. The divisor moves them on once per instance instead of once per vertex.
        for (var row = 0u; row < 5; row++)
        {
            var location = 4 + row;
            if (row < 3)
                _gl.VertexAttribPointer(location, 4, VertexAttribPointerType.Float, false, stride, (void*)(row * 16));
            else
                _gl.VertexAttribIPointer(location, 4, VertexAttribIType.UnsignedInt, stride, (void*)(row * 16));
            _gl.EnableVertexAttribArray(location);
            _gl.VertexAttribDivisor(location, 1);
        }
    }
}
