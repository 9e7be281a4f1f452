namespace Billable.Modules.Animators;

/// <summary>
/// Passes its animator's changes of state to every listener on its node and above it. The game does not use it.
/// </summary>
public sealed class AnimationStateInformer : StateBehaviour
{
    protected override void OnStateEnter(string state) =>
        Listeners().ForEach(listener => listener.OnAnimatorStateEntered(Animator, state));

    protected override void OnStateExit(string state) =>
        Listeners().ForEach(listener => listener.OnAnimatorStateExited(Animator, state));

    private List<IAnimationStateListener> Listeners()
    {
        var listeners = new List<IAnimationStateListener>();
        for (var node = Node; node is not null; node = node.Parent)
            listeners.AddRange(node.Components.OfType<IAnimationStateListener>());
        return listeners;
    }
}
