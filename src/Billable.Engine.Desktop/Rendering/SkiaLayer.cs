using Billable.Engine.Desktop.Painting;
using Billable.Engine.Desktop.Windowing;
using Billable.Engine.Input;
using SkiaSharp;

namespace Billable.Engine.Desktop.Rendering;

/// <summary>The interface painted anew in every frame through the current OpenGL context, which suits a graphics card.</summary>
internal sealed class SkiaLayer : IUiLayer
{
    private const int StencilBits = 8;

    private readonly Screen _screen;
    private readonly UiPainter _painter;
    private readonly GRGlInterface _interface;
    private readonly GRContext _context;
    private (uint Framebuffer, int Width, int Height) _wrapped;
    private SKSurface? _surface;

    public SkiaLayer(Stage stage)
    {
        _screen = stage.Get<Screen>();
        _painter = new UiPainter(stage);
        // Some drivers answer any name with a stub, and the EGL ones crash when the context is not theirs.
        _interface = GRGlInterface.CreateOpenGl(name =>
            name.StartsWith("egl", StringComparison.Ordinal) ? 0 : GameWindow.FindGlFunction(name)
        );
        _context = GRContext.CreateGl(_interface) ?? throw new DisplayException("this OpenGL driver cannot draw the interface");
    }

    public void Draw(uint framebuffer)
    {
        _context.ResetContext();
        if (_surface is null || _wrapped != (framebuffer, _screen.Width, _screen.Height))
        {
            _surface?.Dispose();
            var info = new GRGlFramebufferInfo(framebuffer, SKColorType.Rgba8888.ToGlSizedFormat());
            using var target = new GRBackendRenderTarget(_screen.Width, _screen.Height, 0, StencilBits, info);
            _surface = SKSurface.Create(_context, target, GRSurfaceOrigin.BottomLeft, SKColorType.Rgba8888);
            _wrapped = (framebuffer, _screen.Width, _screen.Height);
        }

        _painter.Paint(_surface.Canvas);
        _context.Flush();
    }

    public T Interrupt<T>(Func<T> drawing)
    {
        _context.Flush();
        var result = drawing();
        _context.ResetContext();
        return result;
    }

    public void Dispose()
    {
        _painter.Dispose();
        _surface?.Dispose();
        // Disposing of the context alone would leave its textures with the driver for as long as the window is open.
        _context.AbandonContext(releaseResources: true);
        _context.Dispose();
        _interface.Dispose();
    }
}
