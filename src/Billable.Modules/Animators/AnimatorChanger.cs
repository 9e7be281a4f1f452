using Billable.Engine.Animation;
using Billable.Engine.Tree;

namespace Billable.Modules.Animators;

/// <summary>
/// Swaps the controller of its node's animator, and with it the data of the components beside it. The game does not use it.
/// </summary>
public sealed class AnimatorChanger(AnimatorsLibrary animatorsLibrary) : Component
{
    public void ChangeAnimator(AnimatorController controller)
    {
        Node.Require<Animator>().Controller = controller;
        var data = animatorsLibrary.FindDataForAnimator(controller);
        foreach (var related in Node.Components.OfType<IAnimatorDataRelated>())
            related.AnimatorData = data;
    }
}
