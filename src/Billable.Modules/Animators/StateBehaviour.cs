using Billable.Engine.Animation;
using Billable.Engine.Tree;

namespace Billable.Modules.Animators;

/// <summary>Acts when the animator on its node enters or leaves a state.</summary>
public abstract class StateBehaviour : Component
{
    /// <summary>The state it belongs to; without one, every state.</summary>
    public string? State { get; init; }

    protected Animator Animator { get; private set; } = null!;

    protected override void OnCreated()
    {
        Animator = Node.Require<Animator>();
        Animator.StateEntered += state => Forward(state, OnStateEnter);
        Animator.StateExited += state => Forward(state, OnStateExit);
    }

    protected virtual void OnStateEnter(string state) { }

    protected virtual void OnStateExit(string state) { }

    private void Forward(AnimatorState state, Action<string> hook)
    {
        if (State is null || State == state.Name)
            hook(state.Name);
    }
}
