using System.Numerics;
using Billable.Engine.Diagnostics;
using Billable.Engine.Timing;

namespace Billable.Engine.Input;

/// <summary>
/// Taps, drags and pinches on the world. What starts on the interface is no gesture; the wheel and the plus and
/// minus keys stand in for a pinch, and the arrow keys and WASD for a drag.
/// </summary>
public sealed class Gestures(InputState input, Screen screen, Clock clock, IEnumerable<IInterfaceCover> covers) : IFrameSystem
{
    /// <summary>The change of finger distance, in pixels, that one notch of the wheel stands for.</summary>
    public const float PinchPerNotch = 300f;

    private const float PinchEaseRate = 16f;
    private const float KeyNotchesPerSecond = 7f;
    private const float KeyPanHeightsPerSecond = 1.1f;

    private Vector2? _pressedAt;
    private bool _isDragging;
    private bool _beganOnWorld;
    private float _pinchLeft;

    public event Action<Gesture>? Tapped;

    public event Action<Gesture>? DragStarted;

    public event Action<Gesture>? Dragged;

    public event Action<Gesture>? DragEnded;

    /// <summary>A whole small drag from the middle of the screen, for each frame that a key is held.</summary>
    public event Action<Gesture>? Panned;

    /// <summary>Every step of a pinch, before <see cref="PinchedIn"/> or <see cref="PinchedOut"/>.</summary>
    public event Action<Gesture>? Pinched;

    /// <summary>Fingers closing, or the wheel turned towards the player.</summary>
    public event Action<Gesture>? PinchedIn;

    public event Action<Gesture>? PinchedOut;

    public event Action<Gesture>? PinchEnded;

    public FramePhase Phase => FramePhase.Input;

    public int TouchCount => input.PointerHeld ? 1 : 0;

    public bool IsPointerOverInterface => IsOverInterface(input.PointerPosition);

    public bool IsOverInterface(Vector2 screenPoint)
    {
        foreach (var cover in covers)
        {
            if (cover.Covers(screenPoint))
                return true;
        }

        return false;
    }

    public void Step()
    {
        if (input.PointerPressed)
            EndPinch();
        if (input.PointerPressed && input.Clicks <= 1)
            _beganOnWorld = !IsPointerOverInterface;

        if (input.PointerPressed && !IsPointerOverInterface)
        {
            _pressedAt = input.PointerPosition;
        }
        else if (_pressedAt is { } start)
        {
            FollowPress(new Gesture(start, input.PointerPosition, input.PointerDelta));
        }
        else
        {
            FollowKeys();
            FollowWheel();
        }
    }

    private void FollowPress(Gesture gesture)
    {
        if (_isDragging && gesture.Delta != Vector2.Zero)
        {
            Log.GuardEach(Dragged, gesture);
        }
        else if (!_isDragging && Vector2.Distance(gesture.StartPosition, gesture.Position) > screen.DragThreshold)
        {
            _isDragging = true;
            Log.GuardEach(DragStarted, gesture);
        }

        if (!input.PointerReleased)
            return;

        // A double click on a close button is no tap on the room that was behind it.
        var handlers =
            _isDragging ? DragEnded
            : _beganOnWorld && input.HasPointer ? Tapped
            : null;
        _pressedAt = null;
        _isDragging = false;
        Log.GuardEach(handlers, gesture);
    }

    private void FollowKeys()
    {
        var right = Held(Key.Right, Key.D) - Held(Key.Left, Key.A);
        var up = Held(Key.Up, Key.W) - Held(Key.Down, Key.S);
        var nearer = Zooming(Key.Plus) - Zooming(Key.Minus);
        if ((right == 0 && up == 0 && nearer == 0) || IsWorldCovered())
            return;

        _pinchLeft += nearer * PinchPerNotch;
        if (right == 0 && up == 0)
            return;

        // Looking to the right is dragging the world to the left.
        var delta = -Vector2.Normalize(new Vector2(right, up)) * screen.Height * KeyPanHeightsPerSecond * clock.RealDeltaTime;
        Log.GuardEach(Panned, new Gesture(screen.Size / 2, (screen.Size / 2) + delta, delta));
    }

    private int Held(Key one, Key other) => input.IsHeld(one) || input.IsHeld(other) ? 1 : 0;

    /// <summary>In notches: one for the stroke, and more for as long as the key is held.</summary>
    private float Zooming(Key key)
    {
        if (input.WasPressed(key))
            return 1;
        return input.IsHeld(key) ? KeyNotchesPerSecond * clock.RealDeltaTime : 0;
    }

    // A menu's backdrop covers both points; a marker over a room may drift across one of them.
    private bool IsWorldCovered() =>
        IsOverInterface(screen.Size * new Vector2(0.35f, 0.6f)) && IsOverInterface(screen.Size * new Vector2(0.65f, 0.6f));

    private void FollowWheel()
    {
        if (input.Wheel != 0 && !IsPointerOverInterface)
            _pinchLeft += input.Wheel * PinchPerNotch;
        if (_pinchLeft == 0)
            return;

        // A notch is a jump; paying it out over a few frames makes it the smooth motion that fingers give.
        var isLast = MathF.Abs(_pinchLeft) < 2f;
        var step = isLast ? _pinchLeft : _pinchLeft * (1f - MathF.Exp(-PinchEaseRate * clock.RealDeltaTime));
        var gesture = new Gesture(input.PointerPosition, input.PointerPosition, DeltaPinch: MathF.Abs(step));
        Log.GuardEach(Pinched, gesture);
        Log.GuardEach(step > 0 ? PinchedOut : PinchedIn, gesture);
        if (isLast)
            EndPinch();
        else
            _pinchLeft -= step;
    }

    private void EndPinch()
    {
        if (_pinchLeft == 0)
            return;
        _pinchLeft = 0;
        Log.GuardEach(PinchEnded, new Gesture(input.PointerPosition, input.PointerPosition));
    }
}
