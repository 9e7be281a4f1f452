using System.Numerics;
using System.Runtime.InteropServices;
using Billable.Engine.Desktop.Rendering;
using Billable.Engine.Diagnostics;
using Billable.Engine.Input;
using Billable.Engine.Ui;
using SDL;
using Silk.NET.OpenGL;
using static SDL.SDL3;

namespace Billable.Engine.Desktop.Windowing;

/// <summary>A native window with an OpenGL 3.3 context, current on the thread that opened it.</summary>
public sealed unsafe partial class GameWindow : IDisposable
{
    private static readonly string[] SoftwareRenderers = ["llvmpipe", "softpipe", "SwiftShader", "Software", "Basic Render"];

    private readonly SDL_Window* _window;
    private readonly SDL_GLContextState* _context;
    private XIOErrorHandler? _onDisplayEnd;

    private delegate int XIOErrorHandler(nint display);

    /// <param name="size">Without one, the window has its usual size at the display's scale, or as much of that as fits.</param>
    /// <param name="hidden">For drawing pictures only. Such a window can do without a display where the driver allows.</param>
    /// <exception cref="DisplayException">There is no display, or it lacks OpenGL 3.3.</exception>
    public GameWindow(string title, (int Width, int Height)? size, bool hidden = false)
    {
        StartVideo(hidden);
        var (width, height) = size ?? SizeForDisplay();
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MAJOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MINOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_PROFILE_MASK, (int)SDL_GLProfile.SDL_GL_CONTEXT_PROFILE_CORE);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_DEPTH_SIZE, 24);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_STENCIL_SIZE, 8);
        var flags =
            SDL_WindowFlags.SDL_WINDOW_OPENGL
            | SDL_WindowFlags.SDL_WINDOW_RESIZABLE
            | SDL_WindowFlags.SDL_WINDOW_HIGH_PIXEL_DENSITY
            | (hidden ? SDL_WindowFlags.SDL_WINDOW_HIDDEN : 0);
        _window = SDL_CreateWindow(title, width, height, flags);
        _context = _window is null ? null : SDL_GL_CreateContext(_window);
        if (_context is null)
            throw Failure("OpenGL 3.3 is not available");

        SDL_SetWindowMinimumSize(_window, 320, 400);

        // On Wayland, SDL's wait may never end once the desktop has closed. There nothing tears without it.
        WaitForDisplay(!IsOnWayland);
        Gl = GL.GetApi(FindGlFunction);
        RendererName = Gl.GetStringS(StringName.Renderer);
        if (Quality == RenderQuality.Economy)
            NativeHeap.KeepFreedMemory();
    }

    public string RendererName { get; }

    /// <summary>The most this machine can draw at a playable rate.</summary>
    public RenderQuality Quality => SoftwareRenderers.Any(RendererName.Contains) ? RenderQuality.Economy : RenderQuality.Full;

    public GL Gl { get; }

    internal static bool IsOnWayland => SDL_GetCurrentVideoDriver() == "wayland";

    /// <summary>Pixels per unit of the positions in pointer events.</summary>
    internal float PixelDensity => SDL_GetWindowPixelDensity(_window);

    /// <summary>Of the drawing area's top left corner on the desktop, in the units of pointer events.</summary>
    internal Vector2 Position
    {
        get
        {
            int x,
                y;
            SDL_GetWindowPosition(_window, &x, &y);
            return new Vector2(x, y);
        }
    }

    /// <summary>Shows a message in a box of the system's own, if there is a display to show it on.</summary>
    public static void Alert(string title, string message) =>
        SDL_ShowSimpleMessageBox(SDL_MessageBoxFlags.SDL_MESSAGEBOX_ERROR, title, message, null);

    /// <summary>Whether each frame waits for the display's next refresh, as it does at first, except on Wayland.</summary>
    public void WaitForDisplay(bool wait) => SDL_GL_SetSwapInterval(wait ? 1 : 0);

    public void SetIcon(SpritePixels icon)
    {
        fixed (byte* pixels = icon.Bytes)
        {
            var surface = SDL_CreateSurfaceFrom(
                icon.Width,
                icon.Height,
                SDL_PixelFormat.SDL_PIXELFORMAT_ABGR8888,
                (nint)pixels,
                icon.Width * 4
            );
            SDL_SetWindowIcon(_window, surface);
            SDL_DestroySurface(surface);
        }
    }

    /// <summary>Gives a stage's screen the size and density that the window has now.</summary>
    public void Measure(Screen screen)
    {
        int width,
            height;
        SDL_GetWindowSizeInPixels(_window, &width, &height);
        screen.Resize(width, height, Math.Max(SDL_GetWindowDisplayScale(_window), 1f));
    }

    public void Dispose()
    {
        SDL_GL_DestroyContext(_context);
        SDL_DestroyWindow(_window);
        SDL_Quit();
    }

    /// <summary>Has this called before Xlib ends the process, as it does when the X server goes with the desktop session.</summary>
    internal void BeforeDisplayEnds(Action save)
    {
        if (SDL_GetCurrentVideoDriver() != "x11")
            return;
        _onDisplayEnd = _ =>
        {
            Log.Info("The X server has ended, and the game with it.");
            save();
            return 0;
        };
        XSetIOErrorHandler(_onDisplayEnd);
    }

    internal static nint FindGlFunction(string name) => SDL_GL_GetProcAddress(name);

    internal void Swap() => SDL_GL_SwapWindow(_window);

    [LibraryImport("libX11.so.6")]
    private static partial nint XSetIOErrorHandler(XIOErrorHandler handler);

    private static void StartVideo(bool hidden)
    {
        SDL_SetHint(SDL_HINT_NO_SIGNAL_HANDLERS, "1");
        SDL_SetHint(SDL_HINT_QUIT_ON_LAST_WINDOW_CLOSE, "0");
        SDL_SetHint(SDL_HINT_MOUSE_FOCUS_CLICKTHROUGH, "1");
        SDL_SetHint(SDL_HINT_VIDEO_ALLOW_SCREENSAVER, "1");

        // In pixels. The usual reach would count quick clicks on two neighbouring buttons as one double click.
        SDL_SetHint(SDL_HINT_MOUSE_DOUBLE_CLICK_RADIUS, "8");

        // Through XInput 2, SDL hears of a click twice, and counts it twice if the window manager answers the press too late. SDL's
        // headers do not name this hint. Without XInput 2, a finger counts as a mouse, and a touchpad scrolls by whole notches.
        SDL_SetHint("SDL_VIDEO_X11_XINPUT2", "0");
        var started = SDL_Init(SDL_InitFlags.SDL_INIT_VIDEO);
        if (!started && hidden)
        {
            SDL_SetHint(SDL_HINT_VIDEO_DRIVER, "offscreen");
            started = SDL_Init(SDL_InitFlags.SDL_INIT_VIDEO);
        }

        if (!started || (!hidden && SDL_GetCurrentVideoDriver() is "offscreen" or "dummy"))
            throw Failure("no display was found");
    }

    private static (int Width, int Height) SizeForDisplay()
    {
        var display = SDL_GetPrimaryDisplay();
        SDL_Rect usable;
        return SDL_GetDisplayUsableBounds(display, &usable)
            ? FirstWindow.SizeWithin(usable.w, usable.h, SDL_GetDisplayContentScale(display))
            : FirstWindow.UsualSize;
    }

    private static DisplayException Failure(string reason)
    {
        var detail = SDL_GetError();
        SDL_Quit();
        return new DisplayException(string.IsNullOrEmpty(detail) ? reason : $"{reason} ({detail})");
    }
}
