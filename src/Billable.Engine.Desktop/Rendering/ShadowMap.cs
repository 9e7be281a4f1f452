/*
 * Keeps a depth texture of the scenery seen from the sun, with the matrix that leads from the
 * world into it. Refresh measures the camera's footprint in the sun's view and returns early if
 * the covered square still serves. Otherwise Cover places a new square where one is needed, and
 * the shadow casters are drawn again. Refresh does not restore the framebuffer or the viewport, so
 * the caller has to bind its own target afterwards.
 */
using System.Numerics;
using Billable.Engine.Graphics;
using Silk.NET.OpenGL;

namespace Billable.Engine.Desktop.Rendering;

/// <summary>
/// The static scenery's depth as the sun sees it. It covers the view with a margin, and is drawn again only when
/// the scenery or the sun changes, or the view leaves it or shrinks to a small part of it.
/// </summary>
internal sealed class ShadowMap : IDisposable
{
    private const float Margin = 1.35f;
    private const float TallestScenery = 5f;
    /// <summary>
    /// Measured along the sun's direction, half of it to either side of the covered centre.
    /// </summary>
    private const float DepthRange = 400f;

    private readonly GL _gl;
    private readonly ShaderProgram _program;
    private readonly uint _framebuffer;
    private readonly uint _size;
    private Vector3 _toSun;
    private Bounds _covered = Bounds.Empty;

    public unsafe ShadowMap(GL gl, int size)
    {
        _gl = gl;
        _size = (uint)size;
        _program = new ShaderProgram(gl, "depth");
        const TextureTarget Flat = TextureTarget.Texture2D;
        Texture = gl.GenTexture();
        gl.BindTexture(Flat, Texture);
        gl.TexImage2D(
            Flat,
            0,
            InternalFormat.DepthComponent32f,
            _size,
            _size,
            0,
            PixelFormat.DepthComponent,
            PixelType.Float,
            null
        );
        gl.TexParameter(Flat, TextureParameterName.TextureMinFilter, (int)GLEnum.Linear);
        gl.TexParameter(Flat, TextureParameterName.TextureWrapS, (int)GLEnum.ClampToEdge);
        gl.TexParameter(Flat, TextureParameterName.TextureWrapT, (int)GLEnum.ClampToEdge);
        // Makes a lookup return the result of a depth comparison instead of the depth, so the
        // linear filter blends results.
        gl.TexParameter(Flat, TextureParameterName.TextureCompareMode, (int)GLEnum.CompareRefToTexture);
        // While bound to a texture unit, a sampler overrides the texture's own filter, wrap and
        // compare settings, so one texture can be read in both ways.
        CoarseSampler = gl.GenSampler();
        gl.SamplerParameter(CoarseSampler, SamplerParameterI.MinFilter, (int)GLEnum.Nearest);
        gl.SamplerParameter(CoarseSampler, SamplerParameterI.MagFilter, (int)GLEnum.Nearest);
        gl.SamplerParameter(CoarseSampler, SamplerParameterI.WrapS, (int)GLEnum.ClampToEdge);
        gl.SamplerParameter(CoarseSampler, SamplerParameterI.WrapT, (int)GLEnum.ClampToEdge);
        gl.SamplerParameter(CoarseSampler, SamplerParameterI.CompareMode, (int)GLEnum.CompareRefToTexture);
        _framebuffer = gl.GenFramebuffer();
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, _framebuffer);
        gl.FramebufferTexture2D(FramebufferTarget.Framebuffer, FramebufferAttachment.DepthAttachment, Flat, Texture, 0);
        // There is no colour attachment, so drawing and reading colours are turned off.
        gl.DrawBuffer(DrawBufferMode.None);
        gl.ReadBuffer(ReadBufferMode.None);
        WorldShader.ResetState(gl);
        gl.Clear(ClearBufferMask.DepthBufferBit);
    }

    public uint Texture { get; }

    /// <summary>Reads one texel where the texture itself blends four.</summary>
    public uint CoarseSampler { get; }

    /// <summary>From the world to the map's texture coordinates and depth.</summary>
    public Matrix4x4 FromWorld { get; private set; }

    /// <summary>
    /// A square of 54 metres in a map of 2048 texels gives about 0.026.
    /// </summary>
    public float TexelInMetres => _covered.Size.X / _size;

    public float TexelInMap => 1f / _size;

    public void Refresh(Camera camera, Vector3 toSun, StaticBatches scenery, bool sceneryChanged)
    {
        // The view looks from the origin, so it depends on the sun's direction alone and Cover can
        // compare and move squares within it. The up vector must not be parallel to the view,
        // hence the other axis when the sun is almost overhead.
        var sunView = Matrix4x4.CreateLookTo(Vector3.Zero, -toSun, Math.Abs(toSun.Y) > 0.99f ? Vector3.UnitZ : Vector3.UnitY);
        var needed = Footprint(camera, sunView);
        var side = Math.Max(needed.Size.X, needed.Size.Y) * Margin;
        // The last condition gives up a square that has become too coarse. With 54 metres covered,
        // a footprint of 30 gives a side of 40.5 and is kept, as 60.75 is more than 54; one of 25
        // gives 33.75 and then 50.6, and is drawn anew.
        var fits =
            toSun == _toSun && _covered.Contains(needed.Min) && _covered.Contains(needed.Max) && side * 1.5f > _covered.Size.X;
        if (fits && !sceneryChanged)
            return;
        // If only the scenery has changed, the square and its matrix stay and just the depths are
        // drawn again.
        if (!fits)
            Cover(needed.Center, side, sunView);
        _toSun = toSun;

        _gl.BindFramebuffer(FramebufferTarget.Framebuffer, _framebuffer);
        _gl.Viewport(0, 0, _size, _size);
        _gl.Clear(ClearBufferMask.DepthBufferBit);
        // Pushes the stored depths away from the sun, so that lit surfaces do not shadow
        // themselves through rounding.
        _gl.Enable(EnableCap.PolygonOffsetFill);
        _gl.PolygonOffset(1.5f, 64f);
        _program.Use();
        _program.Set("toShadowMap", FromWorld);
        scenery.DrawShadowCasters();
        _gl.Disable(EnableCap.PolygonOffsetFill);
    }

    public void Dispose()
    {
        _program.Dispose();
        _gl.DeleteFramebuffer(_framebuffer);
        _gl.DeleteSampler(CoarseSampler);
        _gl.DeleteTexture(Texture);
    }

    private static Bounds Footprint(Camera camera, in Matrix4x4 sunView)
    {
        var footprint = Bounds.Empty;
        // The lowest two bits choose a corner of the viewport. The first four rounds follow its
        // ray to the ground, the other four to the height of the tallest scenery.
        for (var corner = 0; corner < 8; corner++)
        {
            var ray = camera.ViewportPointToRay(new Vector2(corner & 1, (corner >> 1) & 1));
            var level = new Plane(Vector3.UnitY, corner < 4 ? 0 : -TallestScenery);
            // Without a hit, a ray counts as far as the camera sees for the ground, and from its
            // start for the upper level.
            var distance = Math.Min(ray.DistanceTo(level) ?? (corner < 4 ? camera.Far : 0), camera.Far);
            footprint = footprint.Including(Vector3.Transform(ray.At(distance), sunView));
        }

        return footprint;
    }

    private void Cover(Vector3 center, float side, in Matrix4x4 sunView)
    {
        // Whole metres and whole texels, so that the shadows do not shift when a pan moves the map.
        side = MathF.Ceiling(side);
        // The centre snaps to multiples of a texel, so a moved map samples the scenery at the same
        // points as before.
        var texel = side / _size;
        center = Vector3.Round(center / texel) * texel;
        _covered = Bounds.Around(center, new Vector3(side, side, DepthRange));
        // Moves the centre to the origin, shrinks the square to one unit and shifts it to run from
        // 0 to 1. Depth is negated because the view looks along negative Z: 200 metres towards the
        // sun from the centre becomes 0, and 200 metres away becomes 1.
        FromWorld =
            sunView
            * Matrix4x4.CreateTranslation(-center)
            * Matrix4x4.CreateScale(1 / side, 1 / side, -1 / DepthRange)
            * Matrix4x4.CreateTranslation(new Vector3(0.5f));
    }
}
