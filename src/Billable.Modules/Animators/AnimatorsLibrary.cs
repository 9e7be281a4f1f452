using Billable.Engine.Animation;

namespace Billable.Modules.Animators;

/// <summary>Pairs controllers with the data that describes them, by name. The game does not use it.</summary>
public sealed record AnimatorsLibrary(IReadOnlyList<AnimatorController> Animators, IReadOnlyList<AnimatorData> AnimatorsData)
{
    public AnimatorData? FindDataForAnimator(AnimatorController controller) =>
        AnimatorsData.FirstOrDefault(data => data.IsForAnimatorController(controller));

    public AnimatorController? FindAnimatorForData(AnimatorData data) => Animators.FirstOrDefault(data.IsForAnimatorController);
}
