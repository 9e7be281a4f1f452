/*
 * Joins a person's controllers to the node that shows them. Walk moves the node through Position
 * and Rotation and reports back here, and the animator reports its finished states; both kinds of
 * event go on to the one listener registered for each, or are dropped if there is none. The
 * machine and walk controller are kept when the view passes to another person.
 */
using System.Numerics;
using Billable.Engine.Animation;
using Billable.Engine.Paths;
using Billable.Engine.Tree;
using Billable.Modules.Behaviours;
using Billable.Modules.Walk;

namespace Billable.Modules.People;

/// <summary>A person's view on a node that also carries an <see cref="IFsm"/> and, to find paths, a <see cref="Seeker"/>.</summary>
public class PeopleDefaultView : Component, IPeopleView, IPeopleAnimationEventsListener
{
    private const string IsMovingParameter = "isMoving";

    private INavigationEventsListener? _listener;
    private IPeopleAnimationEventsListener? _animationListener;

    public float Speed { get; set; } = 1.5f;

    /// <summary>
    /// Degrees per second: at 540 a 90 degree turn takes 90 / 540, about 0.17 seconds. Zero or less
    /// gives a turn of no duration.
    /// </summary>
    public float RotationSpeed { get; set; } = 540;

    public IFsm Fsm => field ??= Node.Require<IFsm>();

    public Seeker? PathfindingSeeker => Node.Get<Seeker>();

    /// <summary>
    /// Built on first read with the Seeker and UsesCurves of that moment; a Seeker added to the
    /// node later is not passed on.
    /// </summary>
    public UnitWalkController Walk => field ??= new UnitWalkController(PathfindingSeeker, this, this, UsesCurves);

    /// <summary>The end of each of its states is reported as the end of an animation.</summary>
    public Animator? Animator
    {
        get;
        set
        {
            // Unsubscribing first keeps a replaced animator from reporting here, and the same one
            // from reporting twice.
            field?.StateFinished -= OnStateFinished;
            field = value;
            field?.StateFinished += OnStateFinished;
        }
    }

    public Vector3 Position
    {
        get => Transform.Position;
        set => Transform.Position = value;
    }

    public Quaternion Rotation
    {
        get => Transform.Rotation;
        set => Transform.Rotation = value;
    }

    /// <summary>
    /// Without an animator it reads false and a set value is lost.
    /// </summary>
    public virtual bool IsMoving
    {
        get => Animator?.GetBool(IsMovingParameter) ?? false;
        set => Animator?.SetBool(IsMovingParameter, value);
    }

    protected virtual bool UsesCurves => false;

    /// <summary>
    /// PeopleController sets the person's id on the machine only after this returns, so an override
    /// cannot read it here.
    /// </summary>
    public virtual void Initialize(UnitWalkSystem walkSystem)
    {
        Walk.Initialize(walkSystem);
        Fsm.Initialize();
    }

    /// <summary>Leaves nothing of this person's animation to the next.</summary>
    public virtual void Dispose() => Animator?.Rebind();

    public void Show() => Node.Active = true;

    public void Hide() => Node.Active = false;

    public void ListenToNavigationEvents(INavigationEventsListener listener) => _listener = listener;

    public void StopListeningToNavigationEvents() => _listener = null;

    public void ListenToAnimationEvents(IPeopleAnimationEventsListener animationListener) =>
        _animationListener = animationListener;

    public void StopListeningToAnimationEvents() => _animationListener = null;

    public void OnNavigationCompleted() => _listener?.OnNavigationCompleted();

    public void OnNavigationSegmentCompleted(Vector3 directionNextPoint) =>
        _listener?.OnNavigationSegmentCompleted(directionNextPoint);

    public void OnNavigationError(string errorMessage) => _listener?.OnNavigationError(errorMessage);

    public void OnAnimationFinished() => _animationListener?.OnAnimationFinished();

    /// <summary>
    /// The state is not passed on, so a listener waiting for one animation is also told when
    /// another ends first.
    /// </summary>
    private void OnStateFinished(AnimatorState state) => OnAnimationFinished();
}
