using System.Numerics;
using Billable.Engine.Graphics;
using Billable.Engine.Injection;
using Billable.Engine.Input;
using Billable.Engine.Tree;
using Billable.Engine.Tweens;
using Billable.Modules.Geometry;

namespace Billable.Modules.Cameras;

/// <summary>
/// The camera rig: slides the camera on its node over the ground, by drags or on request, never turning it.
/// It keeps two optional markers from coming into view; subclasses have other limits.
/// </summary>
public class CameraBounds3d : Component
{
    private const float Tolerance = 0.001f;

    [Inject]
    private readonly Gestures _gestures = null!;

    private readonly PanMotion _motion = new();
    private bool _isSubscribed;
    private Vector2? _lastTouch;
    private Tween? _move;
    private bool _moveHoldsDrags;

    public enumAxis Axis { get; set; }

    /// <summary>How fast a glide dies down, per second.</summary>
    public float InertiaReductionForce { get; set; } = 2.5f;

    /// <summary>From the camera to <see cref="Focus"/>.</summary>
    public float Distance { get; set; } = 7f;

    public Plane Plane { get; set; } = new(Vector3.UnitY, 0);

    public Transform? LowerBound { get; set; }

    public Transform? UpperBound { get; set; }

    /// <summary>Kept at <see cref="Focus"/>.</summary>
    public Transform? RemoteAudioListener { get; set; }

    public Camera CurrentCamera
    {
        get => field ??= Node.Require<Camera>();
        set;
    }

    public bool IsInitialized { get; private set; }

    public enumStatus Status => _motion.Status;

    /// <summary>Whether a drag would move the camera now. A move or a pinch holds drags off without touching a lock.</summary>
    public bool ListeningEvents => _isSubscribed && !IsPinching && !(_moveHoldsDrags && _move is { IsActive: true });

    /// <summary>The ground point at the centre of the screen.</summary>
    public Vector3 Focus
    {
        get => GroundBehind(CameraTransform.Position);
        private set => CameraTransform.Position = value - (CameraTransform.Forward * Distance);
    }

    internal bool IsPinching { get; set; }

    protected Transform CameraTransform => CurrentCamera.Transform;

    private Vector3 HorizontalAxis => Vector3.Normalize(CurrentCamera.Right with { Y = 0 });

    private Vector3 VerticalAxis => Vector3.Cross(Vector3.UnitY, HorizontalAxis);

    public void Initialize()
    {
        if (IsInitialized)
            return;
        IsInitialized = true;
        SubscribeToEvents();
        InitializeInternal();
    }

    public void Dispose()
    {
        IsInitialized = false;
        DisposeInternal();
        UnsubscribeToEvents();
    }

    public void SubscribeToEvents()
    {
        if (_isSubscribed)
            return;
        _isSubscribed = true;
        _gestures.DragStarted += OnDragStarted;
        _gestures.Dragged += OnDragged;
        _gestures.DragEnded += OnDragEnded;
        _gestures.Panned += OnPanned;
    }

    public void UnsubscribeToEvents()
    {
        _isSubscribed = false;
        _lastTouch = null;
        _gestures.DragStarted -= OnDragStarted;
        _gestures.Dragged -= OnDragged;
        _gestures.DragEnded -= OnDragEnded;
        _gestures.Panned -= OnPanned;
        if (Status == enumStatus.SWIPE)
            StopInertia();
    }

    public void Tick(float deltaTime)
    {
        // Any press catches a gliding view, also one on a marker over a room, so that what was aimed at stays under the pointer.
        if (_gestures.TouchCount > 0 && Status is enumStatus.INTERTIA or enumStatus.AUTOMOVE)
            StopInertia();

        if (Status != enumStatus.NONE)
        {
            // The target is limited too: left outside, it could never be reached, and a drag back would start with dead travel.
            var focus = Focus;
            _motion.Advance(deltaTime, InertiaReductionForce);
            _motion.Target = Place(_motion.Target);
            Place(_motion.Follow(focus, deltaTime));
        }

        RemoteAudioListener?.Position = Focus;
    }

    /// <summary>Brings a world point to the centre of the screen, with drags held off meanwhile.</summary>
    public void MoveCamera(Vector3 target, float timeTransition, Action? onFinishMovement = null) =>
        Move(target, timeTransition, limitAxis: true, holdDrags: true, onFinishMovement);

    public void MoveTween(
        Vector3 target,
        float timeTransition,
        bool applyAxisLimitation = true,
        Action? onFinishMovement = null
    ) => Move(target, timeTransition, applyAxisLimitation, holdDrags: false, onFinishMovement);

    /// <summary>Pushes the world by so many metres to the screen's right and up.</summary>
    public void ApplyMovement(Vector2 delta) => _motion.EaseTo(Focus - (HorizontalAxis * delta.X) - (VerticalAxis * delta.Y));

    public void SetNewDistance(float distance)
    {
        Distance = distance;
        Place(Focus);
    }

    public void StopInertia() => _motion.Stop();

    /// <summary>Where the camera stands when it looks through a point from its proper distance.</summary>
    public Vector3 GetCorrectedCameraPosition(Vector3 position) => GroundBehind(position) - (CameraTransform.Forward * Distance);

    public eSide RefreshBounds() => Broken(eSide.Left) | Broken(eSide.Right) | Broken(eSide.Down) | Broken(eSide.Up);

    public void RepositionCamera()
    {
        if (Axis != enumAxis.VERTICAL)
            Confine(eSide.Left, eSide.Right);
        if (Axis != enumAxis.HORIZONTAL)
            Confine(eSide.Down, eSide.Up);
    }

    /// <summary>The move over the ground that would bring the camera back within one limit; zero when it is within.</summary>
    protected virtual Vector3 WayBack(eSide side)
    {
        if (LowerBound is null || UpperBound is null)
            return Vector3.Zero;
        var view = CurrentCamera.Frustum;
        var (edge, marker, axis) = side switch
        {
            eSide.Left => (view.Left, LowerBound, HorizontalAxis),
            eSide.Right => (view.Right, UpperBound, HorizontalAxis),
            eSide.Down => (view.Bottom, LowerBound, VerticalAxis),
            _ => (view.Top, UpperBound, VerticalAxis),
        };
        return axis * Math.Max(Plane.DotCoordinate(edge, marker.Position), 0) / Plane.DotNormal(edge, axis);
    }

    protected virtual void InitializeInternal() { }

    protected virtual void DisposeInternal() { }

    protected override void OnDestroyed() => UnsubscribeToEvents();

    private Vector3 GroundBehind(Vector3 point) => MathExtra.GetPointInPlane(new Ray(point, CameraTransform.Forward), Plane);

    private Vector3 GroundUnder(Vector2 screenPoint) => MathExtra.GetPointInPlane(CurrentCamera, screenPoint, Plane);

    private eSide Broken(eSide side) => WayBack(side).Length() > Tolerance ? side : eSide.None;

    /// <returns>The focus that the limits allowed.</returns>
    private Vector3 Place(Vector3 focus)
    {
        Focus = focus;
        RepositionCamera();
        return Focus;
    }

    private void Confine(eSide one, eSide opposite)
    {
        var start = CameraTransform.Position;
        CameraTransform.Position += WayBack(one) + WayBack(opposite);
        if ((Broken(one) | Broken(opposite)) != eSide.None)
            CameraTransform.Position = start;
    }

    private void Move(Vector3 target, float seconds, bool limitAxis, bool holdDrags, Action? onFinish)
    {
        var from = Focus;
        var to = GroundBehind(target);
        if (limitAxis && Axis != enumAxis.BOTH)
        {
            var axis = Axis == enumAxis.HORIZONTAL ? HorizontalAxis : VerticalAxis;
            to = from + (axis * Vector3.Dot(to - from, axis));
        }

        StopInertia();
        _lastTouch = null;
        _move = null;
        _moveHoldsDrags = holdDrags;
        if (seconds <= 0)
        {
            Place(to);
            onFinish?.Invoke();
            return;
        }

        // An overtaken move no longer steers, but still runs out, so that whoever waits for it goes on.
        Tween? move = null;
        move = Node.Tween(
            0,
            1,
            seconds,
            t =>
            {
                if (_move == move)
                    Place(Vector3.Lerp(from, to, t));
            }
        );
        _move = move;
        if (onFinish is not null)
            move.OnComplete(onFinish);
    }

    private void OnDragStarted(Gesture gesture)
    {
        if (!ListeningEvents)
            return;
        _lastTouch = gesture.StartPosition;
        _motion.Grab(Focus);
        OnDragged(gesture);
    }

    private void OnDragged(Gesture gesture)
    {
        if (_lastTouch is not { } last || _gestures.TouchCount > 1)
            return;
        _motion.Drag(TravelFor(last, gesture.Position));
        _lastTouch = gesture.Position;
    }

    private void OnPanned(Gesture gesture)
    {
        if (!ListeningEvents)
            return;
        var from = Status == enumStatus.AUTOMOVE ? _motion.Target : Focus;
        _motion.EaseTo(from + TravelFor(gesture.StartPosition, gesture.Position));
    }

    /// <summary>How far the camera goes to bring the ground under one screen point to another.</summary>
    private Vector3 TravelFor(Vector2 from, Vector2 to)
    {
        var delta = GroundUnder(from) - GroundUnder(to);
        return new Vector3(Axis == enumAxis.VERTICAL ? 0 : delta.X, 0, Axis == enumAxis.HORIZONTAL ? 0 : delta.Z);
    }

    private void OnDragEnded(Gesture gesture)
    {
        _lastTouch = null;

        // The hand may have rested during a standstill.
        _motion.Release(canThrow: !Stage.Clock.IsMakingUp);
    }
}
