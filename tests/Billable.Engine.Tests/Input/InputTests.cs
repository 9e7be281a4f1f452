/*
 * Feeds raw input events into a test stage and checks the gestures and per-frame state that come
 * out. The constructor subscribes to the gesture events and writes each as a short word into
 * _seen, so a test can compare the whole sequence after ticking.
 */
using System.Numerics;
using Billable.Engine.Input;
using Billable.Engine.Ui;
using Billable.Testing;

namespace Billable.Engine.Tests.Input;

public sealed class InputTests : IDisposable
{
    private readonly TestStage _game = new();
    private readonly List<string> _seen = [];

    public InputTests()
    {
        var gestures = _game.Get<Gestures>();
        gestures.Tapped += _ => _seen.Add("tap");
        gestures.DragStarted += gesture => _seen.Add($"start {gesture.StartPosition.X}");
        gestures.Dragged += gesture => _seen.Add($"drag {gesture.Position.X}");
        gestures.DragEnded += _ => _seen.Add("end");
        gestures.PinchEnded += _ => _seen.Add("pinched");
    }

    private InputState Input => _game.Get<InputState>();

    public void Dispose() => _game.Dispose();

    [Fact]
    public void ClicksAndKeysThatArriveInOneFrameAreAllSeen()
    {
        // All forty inputs are queued before the first tick. Each tap and each Escape must still
        // get a frame of its own, or the counts below fall short of 20.
        for (var i = 0; i < 20; i++)
        {
            Input.PushTap(new Vector2(100));
            Input.PushKey(Key.Escape);
        }

        var held = 0;
        var backs = 0;
        while (Input.HasPending)
        {
            _game.Tick();
            held += Input.PointerHeld ? 1 : 0;
            backs += Input.BackPressed ? 1 : 0;
        }

        Assert.Equal(20, _seen.Count);
        Assert.Equal(20, held);
        Assert.Equal(20, backs);
    }

    [Theory]
    [InlineData(false, "start 100,drag 200,end,pinched")]
    [InlineData(true, "")]
    public void OnlyWhatStartsOnTheWorldIsAGesture(bool covered, string expected)
    {
        var cover = _game.Root.AddChild("Cover");
        cover.Add<Canvas>();
        // A panel that is a raycast target takes the pointer, so neither the drag nor the wheel
        // reaches the world.
        cover.Add(new Panel { RaycastTarget = covered });
        var pinch = 0f;
        _game.Get<Gestures>().PinchedOut += gesture => pinch += gesture.DeltaPinch;

        Input.Push(InputEvent.PointerDown(new Vector2(100)));
        // The 3 pixel move to 103 is too short to start a drag. The move to 150 starts it,
        // reporting the press position 100, and the one to 200 gives the single drag entry.
        foreach (var x in new[] { 103, 150, 200 })
        {
            Input.Push(InputEvent.PointerMoved(new Vector2(x, 100)));
            _game.Tick(2);
        }

        Input.Push(InputEvent.PointerUp(new Vector2(200, 100)));
        Input.Push(InputEvent.Wheel(new Vector2(200, 100), 2));
        // The pinch from the wheel needs some frames to finish, and its steps add up to two
        // notches.
        _game.Run(1);

        Assert.Equal(expected, string.Join(',', _seen));
        Assert.Equal(covered ? 0 : 2 * Gestures.PinchPerNotch, pinch, tolerance: 0.1f);
    }
}
