using System.Numerics;
using SDL;
using static SDL.SDL3;

namespace Billable.Engine.Desktop.Windowing;

/// <summary>
/// Follows the mouse after a press was lost with the focus. SDL may hear of no release then. It takes the next press for the same
/// one, and so reports only the end of it.
/// </summary>
internal sealed unsafe class LostPress(GameWindow window, Application application)
{
    private bool _isLost;
    private bool _awaitsNext;
    private Vector2? _next;

    /// <summary>
    /// From where SDL has the pointer to where it is. A window that comes back under a still pointer is not told of it.
    /// </summary>
    public Vector2 Lag { get; private set; }

    public void Begin() => _isLost = true;

    public void OnPointerMoved() => Lag = default;

    /// <summary>Where the press began whose end SDL reports, if it kept the beginning to itself.</summary>
    public Vector2? TakeNext()
    {
        var next = _next;
        _isLost = false;
        _next = null;
        return next;
    }

    /// <summary>To be called after each time that events were handled.</summary>
    public void Follow()
    {
        Vector2 told,
            actual;
        _isLost &= IsHeld(SDL_GetMouseState(&told.X, &told.Y));
        if (!_isLost)
        {
            _awaitsNext = false;
            _next = null;
            return;
        }

        // Also noted while the button is up: a quick click may be over by the next look.
        var isHeld = IsHeld(SDL_GetGlobalMouseState(&actual.X, &actual.Y));
        _awaitsNext |= !isHeld;
        if (_awaitsNext && application.HasFocus)
        {
            _awaitsNext = !isHeld;
            _next = actual - window.Position;
            Lag = _next.Value - told;
        }
    }

    private static bool IsHeld(SDL_MouseButtonFlags buttons) => buttons.HasFlag(SDL_MouseButtonFlags.SDL_BUTTON_LMASK);
}
