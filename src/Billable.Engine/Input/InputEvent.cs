using System.Numerics;

namespace Billable.Engine.Input;

public enum InputEventKind
{
    PointerMoved,
    PointerDown,
    PointerUp,
    PointerLeft,
    PointerLost,
    Wheel,
    KeyDown,
    KeyUp,
    Typed,
}

public enum Key
{
    None,
    Escape,
    Enter,
    Space,
    Left,
    Right,
    Up,
    Down,
    F1,
    F2,
    F3,
    W,
    A,
    S,
    D,
    Plus,
    Minus,
    Digit1,
    Digit2,
    Digit3,

    // The pointer is the left button; the other two count as keys.
    MouseMiddle,
    MouseRight,
}

/// <summary>
/// One thing the player did. Positions are screen points; the wheel counts notches, positive away from the player.
/// </summary>
public readonly record struct InputEvent(
    InputEventKind Kind,
    Vector2 Position = default,
    float Notches = 0,
    Key Key = Key.None,
    char Character = default
)
{
    /// <summary>Of a press: 1, or its place in a double or longer click, as the desktop counts them.</summary>
    public int Clicks { get; init; } = 1;

    /// <summary>Of a press: whether a finger made it.</summary>
    public bool IsTouch { get; init; }

    public static InputEvent PointerMoved(Vector2 position) => new(InputEventKind.PointerMoved, position);

    public static InputEvent PointerDown(Vector2 position) => new(InputEventKind.PointerDown, position);

    public static InputEvent PointerUp(Vector2 position) => new(InputEventKind.PointerUp, position);

    /// <summary>The pointer left the window.</summary>
    public static InputEvent PointerLeft() => new(InputEventKind.PointerLeft);

    /// <summary>The window can no longer follow a held pointer to its release. The press ends here, and is no click.</summary>
    public static InputEvent PointerLost() => new(InputEventKind.PointerLost);

    public static InputEvent Wheel(Vector2 position, float notches) => new(InputEventKind.Wheel, position, notches);

    public static InputEvent KeyDown(Key key) => new(InputEventKind.KeyDown, Key: key);

    public static InputEvent Typed(char character) => new(InputEventKind.Typed, Character: character);

    public static InputEvent KeyUp(Key key) => new(InputEventKind.KeyUp, Key: key);
}
