/*
 * Drives a camera rig and CameraService with simulated pointer, wheel and graph input, then checks
 * where the view comes to rest. Mount builds the camera node, rig, zoom and service and stores
 * them in the fields that the helpers use; the constructor mounts the volume-limited rig, and one
 * test replaces it with the plain one. Drag and Run advance time through Frame, which ticks the
 * stage and then the service by hand. Many tests note which ground point lies under a screen
 * position and look for it again afterwards.
 */
using System.Numerics;
using Billable.Engine.Graphics;
using Billable.Engine.Injection;
using Billable.Engine.Input;
using Billable.Engine.StateMachines;
using Billable.Engine.Tree;
using Billable.Engine.Ui;
using Billable.Modules.Cameras;
using Billable.Modules.Geometry;
using Billable.Testing;

namespace Billable.Modules.Tests.Cameras;

public sealed class CameraTests : IDisposable
{
    private static readonly Vector2 Middle = new(200, 400);

    private readonly TestStage _game = new();
    private CameraBounds3d _rig = null!;
    private CameraService _camera = null!;

    public CameraTests() => Mount(new CameraInsideVolume3d { LimitsFocus = true });

    public void Dispose() => _game.Dispose();

    [Theory]
    [InlineData(1280)]
    [InlineData(450)]
    public void ADragHoldsTheGroundAndARestingPointerThrowsNothing(int width)
    {
        _game.Get<Screen>().Resize(width, 800);
        var held = GroundUnder(Middle);

        // The pointer rests for 20 frames before it is released, so no speed is left to throw the
        // view and the ground first grabbed stays under the pointer.
        var end = Drag(new Vector2(180, -240), restFrames: 20);
        Run(2);

        Near(held, GroundUnder(end));
        Assert.Equal(enumStatus.NONE, _rig.Status);
    }

    [Fact]
    public void WorkingOutAFramingLeavesTheCameraAsItWas()
    {
        var position = _camera.Camera.Transform.Position;
        var zoom = _camera.ZoomFactor;

        // A non-zero offset proves that a framing was really worked out, which gives the unchanged
        // position and zoom below their meaning.
        Assert.NotEqual(Vector3.Zero, _camera.CalculatePositionOffset(1f, 0.45f));

        Near(position, _camera.Camera.Transform.Position);
        Assert.Equal(zoom, _camera.ZoomFactor, tolerance: 0.001);
    }

    [Fact]
    public void AThrowGlidesOnAndComesToRest()
    {
        var held = GroundUnder(Middle);

        var end = Drag(new Vector2(200, 0));
        Run(4);

        // Released while still moving, the view carries the held ground over 200 pixels past the
        // pointer, and four seconds are enough for it to stop.
        Assert.True(_camera.Camera.WorldToScreen(held).X > end.X + 200);
        Assert.Equal(enumStatus.NONE, _rig.Status);
    }

    [Fact]
    public void AViewLetGoDuringAStandstillStaysThere()
    {
        var held = GroundUnder(Middle);

        // This is the drag of the throw test, except that the release frame reports 0.1 seconds of
        // missed time; the view must then stay instead of gliding.
        var end = Drag(new Vector2(200, 0), missedTime: 0.1f);
        Run(2);

        Near(held, GroundUnder(end));
    }

    [Theory]
    [InlineData(false, false)]
    [InlineData(false, true)]
    [InlineData(true, false)]
    [InlineData(true, true)]
    public void APressCatchesAViewThatGlidesOrZooms(bool isZoom, bool isOnMarker)
    {
        if (isZoom)
            _game.Get<InputState>().Push(InputEvent.Wheel(Middle, 1));
        else
            Drag(new Vector2(200, 0));
        Run(0.1f);
        // The panel is a raycast target in half of the cases, so the press has to catch the view
        // whether or not the interface picks it up.
        _game.Root.AddChild("Marker").Add<Canvas>().Node.Add(new Panel { RaycastTarget = isOnMarker });
        // Taken after 0.1 seconds of motion and just before the press, so any further glide or
        // zoom would shift this point.
        var aimedAt = GroundUnder(Middle);

        _game.Get<InputState>().Push(InputEvent.PointerDown(Middle));
        Run(1);

        Near(aimedAt, GroundUnder(Middle));
    }

    [Fact]
    public void APressDoesNotStopAMoveOfTheGame()
    {
        _camera.CenterOnPoint(new Vector3(5, 0, 3), zoom: 0);
        Run(0.1f);

        // The press lands 0.1 seconds into a move ordered through the service, which must still
        // reach both its point and its zoom.
        _game.Get<InputState>().Push(InputEvent.PointerDown(Middle));
        Run(1);

        Near(new Vector3(5, 0, 3), _rig.Focus);
        Assert.Equal(0, _camera.ZoomFactor, tolerance: 0.001f);
    }

    /// <summary>
    /// The number indexes Focus: a horizontal rig must keep Z (2) at zero, a vertical one X (0).
    /// The length check rules out passing because nothing moved.
    /// </summary>
    [Theory]
    [InlineData(enumAxis.HORIZONTAL, 2)]
    [InlineData(enumAxis.VERTICAL, 0)]
    public void ADragKeepsToItsAxis(enumAxis axis, int fixedCoordinate)
    {
        _rig.Axis = axis;

        Drag(new Vector2(200, 50), restFrames: 20);

        Assert.Equal(0, _rig.Focus[fixedCoordinate], tolerance: 0.01f);
        Assert.True(_rig.Focus.Length() > 1);
    }

    [Theory]
    [InlineData(900, 0)]
    [InlineData(-900, 300)]
    [InlineData(0, -390)]
    [InlineData(100, 390)]
    public void TheViewStaysWithinTheLimitsAndSettlesAgainstThem(float x, float y)
    {
        ((CameraInsideVolume3d)_rig).SetVolumePlanesFromTransforms(CameraMarkers.Around(_game.Root, new(-2), new(2)));

        // Each drag reaches beyond the limits of -2 and 2. The view is yawed by 212 degrees, so a
        // screen direction may run into either pair of planes, and the larger of X and Z is what
        // must equal 2.
        Drag(new Vector2(x, y));
        Run(4);

        Assert.Equal(2, Math.Max(Math.Abs(_rig.Focus.X), Math.Abs(_rig.Focus.Z)), tolerance: 0.01f);
        Assert.Equal(enumStatus.NONE, _rig.Status);
    }

    [Fact]
    public void ThePlainRigKeepsItsMarkersAtTheEdgeOfTheView()
    {
        // Replaces _rig and _camera, so the calls below act on the plain rig.
        Mount(new CameraBounds3d());
        var lower = _game.Root.AddChild("Lower").Transform;
        var upper = _game.Root.AddChild("Upper").Transform;
        // The lower marker starts 100 pixels outside the left edge. A drag of 600 would pull it
        // well into view, but the rig has to stop once the marker reaches x = 0.
        lower.Position = GroundUnder(new Vector2(-100, -100));
        upper.Position = GroundUnder(new Vector2(1400, 900));
        _camera.SetLimits(lower, upper);

        Drag(new Vector2(600, 0));
        Run(4);

        Assert.Equal(0, _camera.Camera.WorldToScreen(lower.Position).X, tolerance: 1f);
    }

    [Theory]
    [InlineData(1, 0.4f)]
    [InlineData(30, 0f)]
    [InlineData(-30, 1f)]
    public void TheWheelZoomsWithinItsRangeAndGivesDragsBack(float notches, float factor)
    {
        // One notch forward brings the factor to 0.4, while 30 notches either way overshoot and
        // stop at 0 or 1. The focus must stay put, and drags must work again afterwards.
        _game.Get<InputState>().Push(InputEvent.Wheel(Middle, notches));
        Run(2);

        Assert.Equal(factor, _camera.ZoomFactor, tolerance: 0.001f);
        Near(Vector3.Zero, _rig.Focus);
        Assert.True(_rig.ListeningEvents);
    }

    [Fact]
    public void ALockSetDuringAMoveOutlastsIt()
    {
        var arrival = _camera.CenterOn(new Vector3(5, 0, 3));
        // A finished move gives drags back, so a lock set halfway must survive that; the later
        // drag therefore leaves the focus at the arrival point.
        _camera.Lock();
        Run(1);

        Drag(new Vector2(200, 0));

        Assert.True(arrival.IsDone);
        Near(new Vector3(5, 0, 3), _rig.Focus);
    }

    [Fact]
    public void TheLatestMoveWinsAndDragsReturnAfterIt()
    {
        var overtaken = _camera.CenterOn(new Vector3(9, 0, 9), 1);
        _camera.CenterOn(new Vector3(-4, 0, 1), 0.2f);
        Assert.False(_rig.ListeningEvents);

        // Runs past the full second of the overtaken move, so that any leftover of it would pull
        // the focus away. Its future must complete as well, or code waiting for it would hang.
        Run(1.1f);

        Near(new Vector3(-4, 0, 1), _rig.Focus);
        Assert.True(overtaken.IsDone);
        Assert.True(_rig.ListeningEvents);
    }

    [Fact]
    public void ARoomIsFramedAboveItsMenuAtTheWantedZoom()
    {
        var room = new Vector3(6, 0, -3);

        // A factor of -1 ends as zoom 0, and the offset of 0.45 places the room at 0.7 to 0.8 of
        // the view's height while it stays centred sideways.
        _camera.CenterOn(room, zoomFactor: -1, verticalOffset: 0.45f);
        Run(1);

        Assert.Equal(0, _camera.ZoomFactor, tolerance: 0.001f);
        Assert.Equal(0.5f, _camera.Camera.WorldToViewport(room).X, tolerance: 0.001f);
        Assert.InRange(_camera.Camera.WorldToViewport(room).Y, 0.7f, 0.8f);
    }

    [Fact]
    public void AFollowedPersonIsKeptJustAboveTheCentre()
    {
        var person = _game.Root.AddChild("Person");
        _camera.LockOnElement(person);
        person.Transform.Position = new Vector3(8, 0, 8);

        Run(3);

        // The focus stops 4 units short of the person, which is what lifts the person above the
        // middle of the view.
        Assert.Equal(4, Vector3.Distance(person.Transform.Position, _rig.Focus), tolerance: 0.01f);
        Assert.True(_camera.Camera.WorldToViewport(person.Transform.Position).Y > 0.55f);
    }

    [Theory]
    [InlineData("CenterCameraOnPoint: { focusPoint: [5, 0, 3], duration: 0.5 }", true, true)]
    [InlineData("CenterCameraOnElement: { sceneObject: $mark, duration: 0.5 }", true, true)]
    [InlineData("LockCamera", false, false)]
    [InlineData("LockCameraOnElement: $mark", false, false)]
    [InlineData("LockCameraOnElement: $mark, UnlockCameraFromSceneElement", false, true)]
    public void AGraphDrivesTheCameraAndWaitsForItsMoves(string actions, bool isMove, bool takesDrags)
    {
        var mark = _game.Root.AddChild("Mark");
        mark.Transform.Position = new Vector3(5, 0, 3);
        var director = new Node("Director");
        // The child injector adds the camera actions and this test's own service, so the graph
        // drives the same camera that the assertions read. It is set before the machine is added
        // beneath the director.
        director.Injector = _game.Stage.Injector.CreateChild(builder =>
        {
            builder.Install(ActionSource.Of<CameraService>());
            builder.Instance<ICameraService>(_camera);
        });
        director
            .Injector.Resolve<BehaviourLibrary>()
            .Add("film", $"{{ variables: {{ mark: node }}, states: {{ Act: {{ steps: [{actions}], next: Cut }}, Cut: {{}} }} }}");
        var machine = _game.Root.AddChild(director).Add(new StateMachine("film"));
        machine.FindVariable<Node?>("mark")!.Value = mark;

        // After 0.2 seconds a 0.5-second move must still hold the graph in Act, while locking and
        // unlocking finish at once and let it go on to Cut.
        Run(0.2f);
        Assert.Equal(isMove ? "Act" : "Cut", machine.ActiveState?.Name);

        Run(1);
        Assert.Equal("Cut", machine.ActiveState?.Name);
        Assert.Equal(takesDrags, _rig.ListeningEvents);
        // Just the row that ends by locking on the mark leaves an element locked; centring on it
        // or unlocking again leaves null.
        Assert.Equal(actions.EndsWith("Element: $mark", StringComparison.Ordinal) ? mark : null, _camera.ElementLockedOn);
        if (isMove)
            Near(mark.Transform.Position, _rig.Focus);
    }

    private static void Near(Vector3 expected, Vector3 actual) =>
        Assert.True(Vector3.Distance(expected, actual) < 0.02f, $"{actual}");

    private Vector3 GroundUnder(Vector2 point) => MathExtra.GetPointInPlane(_camera.Camera, point, _rig.Plane);

    private void Mount(CameraBounds3d rig)
    {
        var node = new Node("Camera");
        // The inline assignment gives the camera and the rig the same distance of 50.
        node.Add<Camera>().Aim(Vector3.Zero, pitch: 45, yaw: 212, distance: rig.Distance = 50);
        _rig = node.Add(rig);
        _camera = new CameraService(rig, node.Add<CameraBounds3dZoom>());
        _game.Root.AddChild(node);
        _camera.Initialize();
    }

    /// <summary>
    /// Moves in ten equal steps, one a frame, so (200, 0) advances 20 pixels each time; rest frames
    /// then repeat the end position. Returns where the pointer was released.
    /// </summary>
    private Vector2 Drag(Vector2 by, int restFrames = 0, float missedTime = 0)
    {
        var input = _game.Get<InputState>();
        input.Push(InputEvent.PointerDown(Middle));
        for (var step = 1; step <= 10 + restFrames; step++)
        {
            Frame();
            input.Push(InputEvent.PointerMoved(Middle + (by * Math.Min(step, 10) / 10)));
        }

        Frame();
        input.Push(InputEvent.PointerUp(Middle + by));
        // The release frame ticks the stage directly, because Frame has no way to pass missed
        // time.
        _game.Stage.Tick(TestStage.FrameTime, missedTime);
        return Middle + by;
    }

    private void Run(float seconds)
    {
        // A started frame counts in full, so the time run is rounded up.
        for (var frame = 0; frame < seconds / TestStage.FrameTime; frame++)
            Frame();
    }

    private void Frame()
    {
        _game.Tick();
        _camera.Tick(TestStage.FrameTime);
    }
}
