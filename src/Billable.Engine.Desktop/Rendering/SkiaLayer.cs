using Billable.Engine.Desktop.Windowing;
using SkiaSharp;

namespace Billable.Engine.Desktop.Rendering;

/// <summary>A 2D canvas over a framebuffer of the current OpenGL context.</summary>
internal sealed class SkiaLayer : IDisposable
{
    private const int StencilBits = 8;

    private readonly GRGlInterface _interface;
    private readonly GRContext _context;
    private (uint Framebuffer, int Width, int Height) _wrapped;
    private SKSurface? _surface;

    public SkiaLayer()
    {
        // Some drivers answer any name with a stub, and the EGL ones crash when the context is not theirs.
        _interface = GRGlInterface.CreateOpenGl(
            name => name.StartsWith("egl", StringComparison.Ordinal) ? 0 : GameWindow.FindGlFunction(name));
        _context = GRContext.CreateGl(_interface) ?? throw new DisplayException("this OpenGL driver cannot draw the interface");
    }

    public SKCanvas Begin(uint framebuffer, int width, int height)
    {
        Resume();
        if (_surface is null || _wrapped != (framebuffer, width, height))
        {
            _surface?.Dispose();
            var info = new GRGlFramebufferInfo(framebuffer, SKColorType.Rgba8888.ToGlSizedFormat());
            using var target = new GRBackendRenderTarget(width, height, 0, StencilBits, info);
            _surface = SKSurface.Create(_context, target, GRSurfaceOrigin.BottomLeft, SKColorType.Rgba8888);
            _wrapped = (framebuffer, width, height);
        }

        return _surface.Canvas;
    }

    /// <summary>Must follow any OpenGL calls of our own, before more is painted.</summary>
    public void Resume() => _context.ResetContext();

    public void Flush() => _context.Flush();

    public void Dispose()
    {
        _surface?.Dispose();
        _context.Dispose();
        _interface.Dispose();
    }
}
