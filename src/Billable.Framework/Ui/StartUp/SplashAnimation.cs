using Billable.Engine.Animation;
using Billable.Engine.Tree;

namespace Billable.Framework.Ui.StartUp;

/// <summary>
/// A part of the splash that stays out of sight until it is played: the first state of its node's animator.
/// The game does not use it.
/// </summary>
public sealed class SplashAnimation : Component
{
    public float AnimationTime => FirstState?.Length ?? 0f;

    private AnimatorState? FirstState => Node.Get<Animator>()?.Controller.States is [var first, ..] ? first : null;

    public void Play()
    {
        Node.Active = true;
        if (FirstState is { } state)
            Node.Require<Animator>().Play(state.Name);
    }
}
