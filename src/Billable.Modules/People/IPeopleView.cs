using Billable.Engine.Animation;
using Billable.Modules.Behaviours;
using Billable.Modules.Walk;

namespace Billable.Modules.People;

/// <summary>The pooled body of a person: it walks, animates and carries the state machine.</summary>
public interface IPeopleView : INavigationUnit, INavigationEventsListener
{
    IFsm Fsm { get; }

    /// <summary>Exists from the first <see cref="Initialize"/> on.</summary>
    UnitWalkController Walk { get; }

    Animator? Animator { get; }

    /// <summary>Makes the view ready for another person, its state machine still disabled.</summary>
    void Initialize(UnitWalkSystem walkSystem);

    void Dispose();

    void Show();

    void Hide();

    void ListenToNavigationEvents(INavigationEventsListener listener);

    void StopListeningToNavigationEvents();

    void ListenToAnimationEvents(IPeopleAnimationEventsListener animationListener);

    void StopListeningToAnimationEvents();
}
