using System.Numerics;
using Billable.Engine.Tweens;
using Billable.Engine.Ui;
using Billable.Firm.Ui.Kit.Animations;

namespace Billable.Firm.Ui.Menus.Lawyers.Attributes;

/// <summary>Flips the attribute card on its node in under a flash, which then gives way to what the card says.</summary>
public sealed class AttributeRevealAnim(CanvasGroup info, CanvasGroup flash) : BaseWidgetAnimation
{
    private const float StepSeconds = 0.5f;

    protected override string Key => "REVEAL_ATTRIBUTE_{0}";

    protected override Sequence AnimateInternal()
    {
        Node.Group().Alpha = 0;
        info.Alpha = 0;
        flash.Alpha = 1;
        flash.Node.Active = true;
        return AnimationID
            .Sequence()
            .Append(Node.Tween(0, 1, StepSeconds, Flip))
            .Append(flash.TweenAlpha(0, StepSeconds))
            .Join(info.TweenAlpha(1, StepSeconds))
            .AppendCallback(() => flash.Node.Active = false);
    }

    protected override void NoAnimationInternal()
    {
        Node.Group().Alpha = 1;
        info.Alpha = 1;
    }

    // The interface is flat, so a turn about the horizontal axis is drawn as a squash.
    private void Flip(float progress)
    {
        var size = float.Lerp(0.5f, 1, progress);
        Transform.LocalScale = new Vector3(size, size * MathF.Abs(MathF.Cos(progress * MathF.Tau)), 1);
        Node.Group().Alpha = progress;
    }
}
