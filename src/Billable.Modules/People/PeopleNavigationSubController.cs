using System.Numerics;
using Billable.Engine.Diagnostics;
using Billable.Engine.Tweens;
using Billable.Modules.Geometry;
using Billable.Modules.Walk;

namespace Billable.Modules.People;

/// <summary>Walks, turns and places a person. Each command cuts the one before it short, without an event.</summary>
public sealed class PeopleNavigationSubController(PeopleController people) : INavigationEventsListener
{
    public const string NAVIGATION_COMPLETED_EVENT = "NAVIGATION_COMPLETED";

    private IPeopleNavigationEventsListener? _externalListener;
    private Quaternion? _finalRotation;
    private Tween? _turn;
    private int _listenersAdded;

    /// <summary>Where the current walk leads; zero when stopped.</summary>
    public Vector3 FinalPoint { get; private set; }

    private IPeopleView? View => people.BaseView;

    public void Dispose() => View?.Walk.Dispose();

    public void BindView(IPeopleView baseView) => baseView.ListenToNavigationEvents(this);

    public void UnbindView(IPeopleView baseView)
    {
        // Otherwise the view would walk and turn on in the pool, and then under its next person.
        Stop();
        baseView.StopListeningToNavigationEvents();
    }

    /// <summary>Replaces the one listener.</summary>
    public void AddExternalEventsListener(IPeopleNavigationEventsListener externalListener)
    {
        _externalListener = externalListener;
        _listenersAdded++;
    }

    public void RemoveExternalEventsListener() => _externalListener = null;

    public void Teleport(Vector3 worldPoint, Quaternion rotation)
    {
        Stop();
        if (View is { } view)
        {
            view.Position = worldPoint;
            view.Rotation = rotation;
        }
    }

    /// <summary>Finds a way to the point, and there turns to the rotation if one is given.</summary>
    public void MoveTo(Vector3 worldPoint, Quaternion? rotation = null)
    {
        if (SetOff(worldPoint, rotation) is { } view)
            view.Walk.MoveWithPathfinding(view.Position, worldPoint);
    }

    public void MoveThrough(IReadOnlyList<Vector3> path) => SetOff(path[^1], null)?.Walk.MoveWithPath(path);

    public void Look(Vector3 forward) => Look(Facing(forward));

    /// <summary>Turns on the spot, and ends as a walk does.</summary>
    public void Look(Quaternion rotation) => Turn(rotation)?.OnComplete(OnNavigationCompleted);

    public void Stop()
    {
        FinalPoint = Vector3.Zero;
        _finalRotation = null;
        _turn?.Kill();
        if (View is not { } view)
            return;
        view.Walk.ForceStopWalk();
        if (view.IsMoving)
            view.IsMoving = false;
    }

    public void OnNavigationSegmentCompleted(Vector3 directionNextPoint)
    {
        var direction = directionNextPoint with { Y = 0 };
        _turn?.Kill();
        if (direction != Vector3.Zero)
            Turn(Facing(direction))?.OnComplete(() => _externalListener?.OnLookDirectionReached(people));
        _externalListener?.OnPathNodeReached(people, direction);
    }

    public void OnNavigationCompleted()
    {
        if (_finalRotation is { } rotation)
        {
            _finalRotation = null;
            Look(rotation);
            return;
        }

        // The event may start another walk, whose listener must not hear of this arrival.
        var listenersBefore = _listenersAdded;
        Stop();
        people.SendEvent(NAVIGATION_COMPLETED_EVENT);
        if (_listenersAdded == listenersBefore)
            _externalListener?.OnTargetPointReached(people);
    }

    public void OnNavigationError(string errorMessage)
    {
        Log.Error($"Failed to perform navigation operation for people with ID {people.Model.Id}\nError:{errorMessage}");
        _externalListener?.OnNavigationError(errorMessage);
    }

    private static Quaternion Facing(Vector3 forward) =>
        Quaternion.CreateFromYawPitchRoll(
            MathF.Atan2(forward.X, forward.Z),
            MathF.Atan2(-forward.Y, float.Hypot(forward.X, forward.Z)),
            0
        );

    private IPeopleView? SetOff(Vector3 target, Quaternion? rotation)
    {
        FinalPoint = target;
        _finalRotation = rotation;
        _turn?.Kill();
        View?.IsMoving = true;
        return View;
    }

    private Tween? Turn(Quaternion rotation)
    {
        _turn?.Kill();
        if (View is not { } view)
            return null;
        var degrees = MathExtra.AngleBetween(view.Rotation, rotation);
        var seconds = view.RotationSpeed > 0 ? degrees / view.RotationSpeed : 0;
        _turn = view.Transform.Node.TweenRotation(rotation, seconds).SetEase(Ease.Linear);
        return _turn;
    }
}
