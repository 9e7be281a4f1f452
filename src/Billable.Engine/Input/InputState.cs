using System.Numerics;

namespace Billable.Engine.Input;

/// <summary>
/// The pointer and the keys as of this frame, fed from a queue. A frame takes at most one press or release,
/// so code that looks once a frame sees every click, however quick.
/// </summary>
public sealed class InputState : IFrameSystem
{
    private readonly Queue<InputEvent> _queue = new();
    private readonly HashSet<Key> _heldKeys = [];
    private Key _pressedKey;
    private Key _releasedKey;

    public FramePhase Phase => FramePhase.Input;

    public Vector2 PointerPosition { get; private set; }

    public Vector2 PointerDelta { get; private set; }

    /// <summary>Whether the pointer is in the window. A release without it is no click.</summary>
    public bool HasPointer { get; private set; }

    public bool PointerPressed { get; private set; }

    public bool PointerHeld { get; private set; }

    public bool PointerReleased { get; private set; }

    /// <summary>The latest press's place in a double or longer click; 1 for a click of its own.</summary>
    public int Clicks { get; private set; } = 1;

    /// <summary>Whether a finger made the latest press.</summary>
    public bool IsTouch { get; private set; }

    /// <summary>Notches turned this frame, positive away from the player. Under a held pointer the wheel does nothing.</summary>
    public float Wheel { get; private set; }

    /// <summary>The characters typed this frame, with '\b' for a backspace.</summary>
    public string TypedText { get; private set; } = "";

    public bool BackPressed => WasPressed(Key.Escape);

    /// <summary>Whether events still wait for their frame.</summary>
    public bool HasPending => _queue.Count > 0;

    public bool WasPressed(Key key) => key != Key.None && _pressedKey == key;

    public bool IsHeld(Key key) => _heldKeys.Contains(key);

    public bool WasReleased(Key key) => key != Key.None && _releasedKey == key;

    public void Push(InputEvent input) => _queue.Enqueue(input);

    /// <summary>Queues a press and its release, which take two frames.</summary>
    public void PushTap(Vector2 position)
    {
        Push(InputEvent.PointerDown(position));
        Push(InputEvent.PointerUp(position));
    }

    /// <inheritdoc cref="PushTap"/>
    public void PushKey(Key key)
    {
        Push(InputEvent.KeyDown(key));
        Push(InputEvent.KeyUp(key));
    }

    public void Step()
    {
        var before = PointerPosition;
        PointerPressed = false;
        PointerReleased = false;
        Wheel = 0f;
        TypedText = "";
        _pressedKey = Key.None;
        _releasedKey = Key.None;
        while (_queue.TryDequeue(out var input))
        {
            Apply(input);
            if (PointerPressed || PointerReleased || _pressedKey != Key.None || _releasedKey != Key.None)
                break;
        }

        PointerDelta = PointerPosition - before;
    }

    private void Apply(InputEvent input)
    {
        if (
            input.Kind
            is InputEventKind.PointerMoved
                or InputEventKind.PointerDown
                or InputEventKind.PointerUp
                or InputEventKind.Wheel
        )
        {
            PointerPosition = input.Position;
            HasPointer = true;
        }

        switch (input.Kind)
        {
            case InputEventKind.PointerDown when !PointerHeld:
                PointerPressed = true;
                PointerHeld = true;
                Clicks = input.Clicks;
                IsTouch = input.IsTouch;
                break;
            case InputEventKind.PointerUp when PointerHeld:
                PointerReleased = true;
                PointerHeld = false;
                break;
            case InputEventKind.PointerLeft:
                HasPointer = false;
                break;
            case InputEventKind.PointerLost when PointerHeld:
                HasPointer = false;
                PointerReleased = true;
                PointerHeld = false;
                break;
            case InputEventKind.Wheel when !PointerHeld:
                Wheel += input.Notches;
                break;
            case InputEventKind.Typed:
                TypedText += input.Character;
                break;
            case InputEventKind.KeyDown when _heldKeys.Add(input.Key):
                _pressedKey = input.Key;
                break;
            case InputEventKind.KeyUp when _heldKeys.Remove(input.Key):
                _releasedKey = input.Key;
                break;
        }
    }
}
