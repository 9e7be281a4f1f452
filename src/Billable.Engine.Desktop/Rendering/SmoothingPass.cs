using System.Numerics;
using System.Runtime.InteropServices;
using Billable.Engine.Graphics;
using Silk.NET.OpenGL;
using SkiaSharp;

namespace Billable.Engine.Desktop.Rendering;

/// <summary>
/// Brings a picture to the output, and smooths what was drawn in it without samples. Tiles that hold nothing of the kind
/// are only copied, which takes a software renderer half as long.
/// </summary>
internal sealed class SmoothingPass(GL gl) : IDisposable
{
    private readonly ShaderProgram _smoothing = new(gl, "picture.vert", "smooth.frag", "");
    private readonly ShaderProgram _copying = new(gl, "picture.vert", "smooth.frag", "", "COPY_ONLY");
    private readonly PictureAreas _areas = new(gl);
    private readonly RoughTiles _tiles = new();

    /// <param name="rough">Boxes around all that needs smoothing.</param>
    public void Draw(RenderTarget picture, uint output, List<Bounds> rough, in Matrix4x4 viewProjection)
    {
        _tiles.Find(CollectionsMarshal.AsSpan(rough), viewProjection, picture.Width, picture.Height);
        DrawAreas(picture, output, _copying, CollectionsMarshal.AsSpan(_tiles.Smooth));
        DrawAreas(picture, output, _smoothing, CollectionsMarshal.AsSpan(_tiles.Rough));
    }

    /// <summary>Smooths the whole picture.</summary>
    public void Draw(RenderTarget picture, uint output) =>
        DrawAreas(picture, output, _smoothing, [new SKRectI(0, 0, picture.Width, picture.Height)]);

    public void Dispose()
    {
        _smoothing.Dispose();
        _copying.Dispose();
        _areas.Dispose();
    }

    private void DrawAreas(RenderTarget picture, uint output, ShaderProgram program, ReadOnlySpan<SKRectI> areas)
    {
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, output);
        gl.Disable(EnableCap.DepthTest);
        program.Use();
        gl.BindTexture(TextureTarget.Texture2D, picture.Texture);
        _areas.Draw(areas);
    }
}
