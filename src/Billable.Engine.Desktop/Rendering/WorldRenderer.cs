using System.Numerics;
using Billable.Engine.Graphics;
using Billable.Engine.Input;
using Billable.Engine.Ui;
using Silk.NET.OpenGL;

namespace Billable.Engine.Desktop.Rendering;

/// <summary>Draws a <see cref="RenderWorld"/> through its cameras, and single meshes into pictures.</summary>
public sealed class WorldRenderer(GL gl, RenderQuality quality) : IDisposable
{
    private const int Samples = 4;
    private const int BackdropStrips = 4;

    // Long enough that the pauses within a drag do not each pay for a new backdrop, and that no strip falls in the motion.
    private const int StillFramesBeforeBackdrop = FramesCountedAsMotion + BackdropStrips + 1;

    // Long enough that a drag whose steps come less often than frames does not flicker between two looks.
    private const int FramesCountedAsMotion = 3;

    private readonly WorldShader _shader = new(gl);
    private readonly SmoothingPass _smoothing = new(gl);
    private readonly ShadowMap _shadows = new(gl, quality == RenderQuality.Full ? 4096 : 2048);
    private readonly StaticBatches _scenery = new(gl);
    private readonly MovingBatches _moving = new(gl);
    private readonly RenderTarget _multisampled = new(gl, Samples);
    private readonly RenderTarget _backdrop = new(gl);
    private readonly RenderTarget _frame = new(gl);
    private readonly RenderTarget _offscreenSamples = new(gl, Samples);
    private readonly RenderTarget _offscreen = new(gl);
    private readonly ImageEffectPass _effects = new(gl);
    private View? _lastView;
    private int _stillFrames;
    private int _motionFramesLeft;
    private bool _sceneryChanged;

    internal RenderQuality Quality => quality;

    internal void Draw(RenderWorld world, float cyclePosition, Screen screen, uint output)
    {
        WorldShader.ResetState(gl);
        for (var i = 0; i < world.OffscreenCameras.Count; i++)
            DrawOffscreen(world, cyclePosition, world.OffscreenCameras[i]);
        if (world.IsCovered || world.Camera is not { } camera)
        {
            gl.BindFramebuffer(FramebufferTarget.Framebuffer, output);
            gl.ClearColor(Camera.Ink.R, Camera.Ink.G, Camera.Ink.B, 1);
            gl.Clear(ClearBufferMask.ColorBufferBit);
            return;
        }

        var view = new View(
            camera.ViewProjection,
            screen.Width,
            screen.Height,
            world.Lighting,
            cyclePosition,
            camera.Background.WithAlpha(1)
        );
        _sceneryChanged |= _scenery.Refresh(world.Meshes);
        _shadows.Refresh(camera, Vector3.Normalize(world.Lighting.ToSun), _scenery, _sceneryChanged);
        _moving.Gather(world, view.Frustum);
        _stillFrames = _sceneryChanged || view != _lastView ? 0 : _stillFrames + 1;
        _motionFramesLeft = view.Matrix != _lastView?.Matrix ? FramesCountedAsMotion : Math.Max(0, _motionFramesLeft - 1);
        _lastView = view;
        _sceneryChanged = false;

        var effect = camera.Node.Get<CameraImageEffect>() is { IsActive: true } active ? active.EffectMaterial : null;
        var target = effect is null ? output : _effects.Begin(screen);
        if (quality == RenderQuality.Full)
            DrawInFull(view, target);
        else if (_motionFramesLeft > 0)
            DrawInMotion(view, target);
        else
            DrawEconomically(view, target);
        if (effect is not null)
            _effects.End(effect, output);
    }

    /// <summary>Draws a picture's mesh alone, on a clear ground.</summary>
    internal SpritePixels Draw(MeshPicture picture, int width, int height)
    {
        WorldShader.ResetState(gl);
        using var mesh = new GpuMesh(gl, picture.Mesh);
        using var multisampled = new RenderTarget(gl, Samples);
        using var resolved = new RenderTarget(gl);
        multisampled.Bind(width, height);
        multisampled.Clear(Rgba.Clear);
        _shader.Begin(
            picture.ViewProjection((float)width / height),
            picture.Lighting,
            ShaderGlobals.Noon,
            _shadows,
            softShadows: false
        );
        _shader.IgnoreShadows();
        _shader.BeginOpaque();
        mesh.Draw(Faces.Opaque);
        _shader.BeginTranslucent(keepMarks: false);
        mesh.Draw(Faces.Translucent);
        _shader.EndTranslucent();
        multisampled.CopyTo(resolved);
        return resolved.Read();
    }

    public void Dispose()
    {
        IDisposable[] parts =
        [
            _shader,
            _smoothing,
            _shadows,
            _scenery,
            _moving,
            _multisampled,
            _backdrop,
            _frame,
            _offscreenSamples,
            _offscreen,
            _effects,
        ];
        foreach (var part in parts)
            part.Dispose();
    }

    // Without shadows, since their map covers only the view on the screen.
    private void DrawOffscreen(RenderWorld world, float cyclePosition, Camera camera)
    {
        var picture = camera.Target!;
        var frustum = camera.Frustum;
        _sceneryChanged |= _scenery.Refresh(world.Meshes);
        _moving.Gather(world, frustum);
        _offscreenSamples.Bind(picture.Width, picture.Height);
        _offscreenSamples.Clear(camera.Background);
        _shader.Begin(camera.ViewProjection, world.Lighting, cyclePosition, _shadows, softShadows: false);
        _shader.IgnoreShadows();
        _shader.BeginOpaque();
        _scenery.Draw(Faces.Opaque, frustum);
        _moving.Draw(Faces.Opaque);
        _shader.BeginTranslucent(keepMarks: false);
        _moving.Draw(Faces.Translucent);
        _scenery.Draw(Faces.Translucent, frustum);
        _shader.EndTranslucent();
        _offscreenSamples.CopyTo(_offscreen);
        _offscreen.ReadInto(picture.Bytes);
        picture.MarkDrawn();
    }

    private void DrawInFull(in View view, uint output)
    {
        _multisampled.Bind(view.Width, view.Height);
        DrawScenery(view, softShadows: true);
        DrawTheRest(view);
        // By way of a target of the same format, because not every driver resolves straight into a window.
        _multisampled.CopyTo(_frame);
        _frame.CopyTo(output);
    }

    // Straight to the output, with no edge smoothed: in a moving picture a lost frame shows more than a rough edge.
    private void DrawInMotion(in View view, uint output)
    {
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, output);
        gl.Viewport(0, 0, (uint)view.Width, (uint)view.Height);
        gl.BindSampler(0, _shadows.CoarseSampler);
        DrawScenery(view, softShadows: false);
        gl.Flush();
        DrawTheRest(view);
        gl.BindSampler(0, 0);
    }

    // One strip in each of the frames that lead up to its use, so that none is long and the samples take little memory.
    private void DrawBackdropStrip(in View view, int strip)
    {
        var height = (view.Height + BackdropStrips - 1) / BackdropStrips;
        _multisampled.Bind(view.Width, height);
        gl.Viewport(0, -strip * height, (uint)view.Width, (uint)view.Height);
        DrawScenery(view, softShadows: true);
        _backdrop.Bind(view.Width, view.Height);
        _multisampled.CopyTo(_backdrop.Framebuffer, withDepth: true, bottom: strip * height);
    }

    private void DrawEconomically(in View view, uint output)
    {
        if (StillFramesBeforeBackdrop - _stillFrames is >= 0 and < BackdropStrips and var strip)
            DrawBackdropStrip(view, strip);

        _frame.Bind(view.Width, view.Height);
        var hasBackdrop = _stillFrames >= StillFramesBeforeBackdrop;
        if (hasBackdrop)
            _backdrop.CopyTo(_frame, withDepth: true);
        else
            DrawScenery(view, softShadows: false, markRough: true);
        // Lets the other cores fill the scenery in while this one sets up the figures.
        gl.Flush();
        _shader.Begin(view.Matrix, view.Lighting, view.CyclePosition, _shadows, softShadows: false);
        _shader.BeginOpaque(markRough: true);
        DrawTheRest(view);

        if (hasBackdrop)
            _smoothing.Draw(_frame, output, _moving.Solid, view.Matrix);
        else
            _smoothing.Draw(_frame, output);
    }

    /// <summary>Into whatever is bound, which it clears first.</summary>
    private void DrawScenery(in View view, bool softShadows, bool markRough = false)
    {
        gl.ClearColor(view.Background.R, view.Background.G, view.Background.B, view.Background.A);
        gl.Clear(ClearBufferMask.ColorBufferBit | ClearBufferMask.DepthBufferBit | ClearBufferMask.StencilBufferBit);
        _shader.Begin(view.Matrix, view.Lighting, view.CyclePosition, _shadows, softShadows);
        _shader.BeginOpaque(markRough);
        _scenery.Draw(Faces.Opaque, view.Frustum);
    }

    /// <summary>With the shader as it was last begun.</summary>
    private void DrawTheRest(in View view)
    {
        _moving.Draw(Faces.Opaque);
        _shader.BeginTranslucent();
        _moving.Draw(Faces.Translucent);
        _scenery.Draw(Faces.Translucent, view.Frustum);
        _shader.EndTranslucent();
    }

    private readonly record struct View(
        Matrix4x4 Matrix,
        int Width,
        int Height,
        Lighting Lighting,
        float CyclePosition,
        Rgba Background
    )
    {
        public Frustum Frustum => Frustum.From(Matrix);
    }
}
