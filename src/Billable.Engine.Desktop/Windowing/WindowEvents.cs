using System.Numerics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Billable.Engine.Diagnostics;
using Billable.Engine.Input;
using SDL;
using static SDL.SDL_EventType;
using static SDL.SDL3;

namespace Billable.Engine.Desktop.Windowing;

/// <summary>Carries the window's event queue to a stage. Every press and release is queued, so no quick click is lost.</summary>
internal sealed unsafe class WindowEvents(GameWindow window, Stage stage) : IDisposable
{
    private readonly InputState _input = stage.Get<InputState>();
    private readonly Screen _screen = stage.Get<Screen>();
    private readonly Application _application = stage.Get<Application>();
    private readonly LostPress _lostPress = new(window, stage.Get<Application>());
    private GCHandle<Action> _playOn;

    public void Pump()
    {
        SDL_PumpEvents();
        HandleAll();
    }

    /// <summary>
    /// Has frames played while Windows keeps <see cref="Pump"/> from returning: as long as the player holds the title bar or a
    /// border, or has the window's menu open.
    /// </summary>
    public void WhileHeldUp(Action playFrame)
    {
        _playOn = new GCHandle<Action>(() =>
        {
            HandleAll();
            playFrame();
        });
        SDL_AddEventWatch(&OnEvent, GCHandle<Action>.ToIntPtr(_playOn));
    }

    public void Dispose()
    {
        SDL_RemoveEventWatch(&OnEvent, GCHandle<Action>.ToIntPtr(_playOn));
        _playOn.Dispose();
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static SDLBool OnEvent(nint playOn, SDL_Event* e)
    {
        // The 1 says that the request to draw comes from inside the pump, which no exception may pass through.
        if (e->Type == SDL_EVENT_WINDOW_EXPOSED && e->window.data1 == 1)
            Log.Guard(GCHandle<Action>.FromIntPtr(playOn).Target);
        return true;
    }

    private static Key KeyOf(SDL_Keycode code) =>
        code switch
        {
            SDL_Keycode.SDLK_ESCAPE => Key.Escape,
            SDL_Keycode.SDLK_RETURN or SDL_Keycode.SDLK_KP_ENTER => Key.Enter,
            SDL_Keycode.SDLK_PLUS or SDL_Keycode.SDLK_EQUALS or SDL_Keycode.SDLK_KP_PLUS => Key.Plus,
            SDL_Keycode.SDLK_MINUS or SDL_Keycode.SDLK_KP_MINUS => Key.Minus,
            SDL_Keycode.SDLK_1 => Key.Digit1,
            SDL_Keycode.SDLK_2 => Key.Digit2,
            SDL_Keycode.SDLK_3 => Key.Digit3,
            _ => Enum.TryParse<Key>(SDL_GetKeyName(code), out var key) && !char.IsAsciiDigit((char)code) ? key : Key.None,
        };

    private void HandleAll()
    {
        window.Measure(_screen);

        // SDL_PollEvent would pump, and this also runs inside a pump.
        SDL_Event next;
        while (SDL_PeepEvents(&next, 1, SDL_EventAction.SDL_GETEVENT, (uint)SDL_EVENT_FIRST, (uint)SDL_EVENT_LAST) > 0)
            Handle(next);
        _lostPress.Follow();
    }

    private void Handle(in SDL_Event e)
    {
        switch (e.Type)
        {
            case SDL_EVENT_MOUSE_MOTION:
                _lostPress.OnPointerMoved();
                _input.Push(InputEvent.PointerMoved(ToScreen(e.motion.x, e.motion.y)));
                break;
            case SDL_EVENT_MOUSE_BUTTON_DOWN or SDL_EVENT_MOUSE_BUTTON_UP when e.button.Button == SDLButton.SDL_BUTTON_LEFT:
                if (_lostPress.TakeNext() is { } start)
                    _input.Push(InputEvent.PointerDown(ToScreen(start)));
                var point = ToScreen(e.button.x, e.button.y);
                var press = InputEvent.PointerDown(point) with
                {
                    Clicks = e.button.clicks,
                    IsTouch = e.button.which == SDL_TOUCH_MOUSEID,
                };
                _input.Push(e.button.down ? press : InputEvent.PointerUp(point));
                break;
            case SDL_EVENT_MOUSE_BUTTON_DOWN
            or SDL_EVENT_MOUSE_BUTTON_UP when e.button.Button is SDLButton.SDL_BUTTON_MIDDLE or SDLButton.SDL_BUTTON_RIGHT:
                var button = e.button.Button == SDLButton.SDL_BUTTON_MIDDLE ? Key.MouseMiddle : Key.MouseRight;
                _input.Push(e.button.down ? InputEvent.KeyDown(button) : InputEvent.KeyUp(button));
                break;
            case SDL_EVENT_MOUSE_WHEEL:
                _input.Push(InputEvent.Wheel(ToScreen(e.wheel.mouse_x, e.wheel.mouse_y), e.wheel.y));
                break;
            case SDL_EVENT_WINDOW_MOUSE_LEAVE:
                _input.Push(InputEvent.PointerLeft());
                break;
            case SDL_EVENT_KEY_DOWN or SDL_EVENT_KEY_UP:
                // From the keys, not as text input: that would bring up input methods in a game that asks for no text.
                var typed = (uint)SDL_GetKeyFromScancode(e.key.scancode, e.key.mod, false);
                if (e.key.down && typed is '\b' or (>= ' ' and <= '~'))
                    _input.Push(InputEvent.Typed((char)typed));
                if (!e.key.repeat && KeyOf(e.key.key) is var key and not Key.None)
                    _input.Push(e.key.down ? InputEvent.KeyDown(key) : InputEvent.KeyUp(key));
                break;
            case SDL_EVENT_WINDOW_FOCUS_GAINED:
                _application.HasFocus = true;
                break;
            case SDL_EVENT_WINDOW_FOCUS_LOST:
                _application.HasFocus = false;
                // SDL lets go of the mouse with the focus, so a release may go to another window.
                _input.Push(InputEvent.PointerLost());
                _lostPress.Begin();
                break;
            case SDL_EVENT_WINDOW_MINIMIZED or SDL_EVENT_WINDOW_HIDDEN:
            // Wayland never says that a window is minimised, only that none of it can be seen.
            case SDL_EVENT_WINDOW_OCCLUDED when GameWindow.IsOnWayland:
                _application.SetMinimised(true);
                break;
            case SDL_EVENT_WINDOW_RESTORED or SDL_EVENT_WINDOW_MAXIMIZED or SDL_EVENT_WINDOW_SHOWN:
            case SDL_EVENT_WINDOW_EXPOSED when GameWindow.IsOnWayland:
                _application.SetMinimised(false);
                break;
            case SDL_EVENT_WINDOW_CLOSE_REQUESTED:
                _application.Close();
                break;
            case SDL_EVENT_QUIT:
                _application.Quit();
                break;
        }
    }

    private Vector2 ToScreen(float x, float y) => ToScreen(new Vector2(x, y) + _lostPress.Lag);

    private Vector2 ToScreen(Vector2 point) =>
        new(point.X * window.PixelDensity, _screen.Height - (point.Y * window.PixelDensity));
}
