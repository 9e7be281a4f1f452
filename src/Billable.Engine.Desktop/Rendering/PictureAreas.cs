/*
 * Draws a list of rectangles in one instanced call. The constructor records the buffer and its
 * layout in a vertex array, and each Draw then replaces only the buffer's content.
 */
using Silk.NET.OpenGL;
using SkiaSharp;

namespace Billable.Engine.Desktop.Rendering;

/// <summary>Rectangles of a picture as <c>picture.vert</c> takes them, each drawn where it lies in the picture.</summary>
internal sealed unsafe class PictureAreas : IDisposable
{
    private readonly GL _gl;
    private readonly uint _array;
    private readonly uint _areas;

    public PictureAreas(GL gl)
    {
        _gl = gl;
        _array = gl.GenVertexArray();
        gl.BindVertexArray(_array);
        _areas = gl.GenBuffer();
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, _areas);
        // The four integers of a rectangle reach the shader as floats of the same value, not
        // scaled to fractions.
        gl.VertexAttribPointer(0, 4, VertexAttribPointerType.Int, false, (uint)sizeof(SKRectI), null);
        // One rectangle per instance, so the four vertices of its strip differ only in their
        // vertex number.
        gl.VertexAttribDivisor(0, 1);
        gl.EnableVertexAttribArray(0);
    }

    public void Draw(ReadOnlySpan<SKRectI> areas)
    {
        _gl.BindVertexArray(_array);
        _gl.BindBuffer(BufferTargetARB.ArrayBuffer, _areas);
        _gl.BufferData(BufferTargetARB.ArrayBuffer, areas, BufferUsageARB.StreamDraw);
        _gl.DrawArraysInstanced(PrimitiveType.TriangleStrip, 0, 4, (uint)areas.Length);
    }

    public void Dispose()
    {
        _gl.DeleteBuffer(_areas);
        _gl.DeleteVertexArray(_array);
    }
}
