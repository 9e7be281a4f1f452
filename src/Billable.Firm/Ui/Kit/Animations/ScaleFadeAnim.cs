using System.Numerics;
using Billable.Engine.Tweens;
using Billable.Engine.Ui;
using Billable.Firm.Data.Flags;

namespace Billable.Firm.Ui.Kit.Animations;

/// <summary>
/// The first time it is shown, an element comes down on its place from far above, like a stamp. The game does not use it.
/// </summary>
public sealed class ScaleFadeAnim(CanvasGroup element) : BaseWidgetAnimation
{
    public float StartDelay { get; init; }

    public float InitScale { get; init; } = 10f;

    public float FinalScale { get; init; } = 1f;

    public float Duration { get; init; } = 2.5f;

    public Ease ScaleEase { get; init; } = Ease.InOutQuart;

    protected override string Key => ZodFlagsIDService.GENERIC;

    protected override Sequence AnimateInternal()
    {
        element.Alpha = 0;
        element.Transform.LocalScale = new Vector3(InitScale);
        return Node.Sequence()
            .AppendInterval(StartDelay)
            .Append(element.TweenAlpha(1f, Duration))
            .Join(element.Node.TweenScale(FinalScale, Duration).SetEase(ScaleEase));
    }

    protected override void NoAnimationInternal()
    {
        element.Alpha = 1;
        element.Transform.LocalScale = Vector3.One;
    }
}
