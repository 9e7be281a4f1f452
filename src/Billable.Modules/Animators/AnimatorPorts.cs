using Billable.Engine.Animation;

namespace Billable.Modules.Animators;

/// <summary>Hears from the <see cref="AnimationStateInformer"/>s on its node and below it.</summary>
public interface IAnimationStateListener
{
    void OnAnimatorStateEntered(Animator animator, string state);

    void OnAnimatorStateExited(Animator animator, string state);
}

/// <summary>A component that is given the matching data whenever an <see cref="AnimatorChanger"/> swaps the controller.</summary>
public interface IAnimatorDataRelated
{
    AnimatorData? AnimatorData { get; set; }
}
