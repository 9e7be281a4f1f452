/*
 * Keeps the list of enabled animators and advances them by the clock's frame time, dropping the
 * inactive ones after each pass.
 */
using Billable.Engine.Diagnostics;
using Billable.Engine.Timing;

namespace Billable.Engine.Animation;

/// <summary>Steps every active animator once a frame, in the order they were enabled.</summary>
internal sealed class AnimatorRunner(Clock clock) : IFrameSystem
{
    private readonly List<Animator> _animators = [];

    public FramePhase Phase => FramePhase.Animation;

    public void Add(Animator animator)
    {
        if (!animator.IsListed)
            _animators.Add(animator);
        animator.IsListed = true;
    }

    public void Step()
    {
        // By index, because a step may enable another animator and so lengthen the list, which
        // would break a foreach.
        for (var i = 0; i < _animators.Count; i++)
        {
            if (_animators[i].IsActive)
                Log.Guard(
                    static call => call.animator.Step(call.deltaTime),
                    (animator: _animators[i], deltaTime: clock.DeltaTime)
                );
        }

        _animators.RemoveAll(static animator =>
        {
            // The flag is cleared along with the removal, or Add would refuse the animator when it
            // is enabled again.
            animator.IsListed = animator.IsActive;
            return !animator.IsListed;
        });
    }
}
