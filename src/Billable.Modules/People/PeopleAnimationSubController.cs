/*
 * Carries one person's animation requests to the animator of the bound view and hands the end back
 * to whoever asked. BindView registers this object with the view, whose reports arrive in
 * OnAnimationFinished; UnbindView cuts both links. While no view or animator is there, a request
 * changes nothing but the stored listener.
 */
using Billable.Engine.Diagnostics;

namespace Billable.Modules.People;

/// <summary>Drives a person's animator. Only the latest request's listener is told of the end, and only once.</summary>
public sealed class PeopleAnimationSubController(PeopleController people) : IPeopleAnimationEventsListener
{
    private IPeopleView? _view;
    private IPeopleAnimationEventsListener? _listener;

    public void BindView(IPeopleView view)
    {
        _view = view;
        view.ListenToAnimationEvents(this);
    }

    public void UnbindView()
    {
        _view?.StopListeningToAnimationEvents();
        // The listener is usually an action of the view's machine, which goes to somebody else.
        _view = null;
        _listener = null;
    }

    public void SetMovementSpeed(float movementSpeed) => _view?.Animator?.SetFloat("walk_speed", movementSpeed);

    public void PlayAnimation(string animationName, IPeopleAnimationEventsListener? listener = null)
    {
        // Replaced before the animator check, so even a request that passes no listener, or finds
        // no animator, drops the previous one.
        _listener = listener;
        if (_view?.Animator is not { } animator)
            return;
        // A missing state is only logged; Play is still called with the name.
        if (!animator.HasState(animationName))
            Log.Error($"character {people.Model.Template.Id} has no anim state {animationName}");
        animator.Play(animationName);
    }

    public void PlayOneShotAnimation(string triggerName, IPeopleAnimationEventsListener? listener = null)
    {
        _listener = listener;
        _view?.Animator?.SetTrigger(triggerName);
    }

    public void EnableState(string parameterName, IPeopleAnimationEventsListener? listener = null) =>
        SetState(parameterName, true, listener);

    public void DisableState(string parameterName, IPeopleAnimationEventsListener? listener = null) =>
        SetState(parameterName, false, listener);

    public void OnAnimationFinished()
    {
        // Cleared before the call because the listener may start another animation from inside it;
        // clearing afterwards would wipe the listener just stored.
        var listener = _listener;
        _listener = null;
        listener?.OnAnimationFinished();
    }

    private void SetState(string parameterName, bool value, IPeopleAnimationEventsListener? listener)
    {
        _listener = listener;
        _view?.Animator?.SetBool(parameterName, value);
    }
}
