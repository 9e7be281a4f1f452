/*
 * Grows a clue from half size while fading it in, then fades out the flash that covers it. Setup
 * gives the clue its alpha before anything plays, and both the animated and the plain path end
 * with it at 1.
 */
using System.Numerics;
using Billable.Engine.Tweens;
using Billable.Engine.Ui;
using Billable.Firm.Ui.Kit;
using Billable.Firm.Ui.Kit.Animations;

namespace Billable.Firm.Ui.Menus.Cases;

/// <summary>A clue's first appearance: it grows into view under a white flash.</summary>
public sealed class CaseElementRevealAnim(CanvasGroup element, Graphic flash) : BaseWidgetAnimation
{
    private const float StepSeconds = 0.2f;

    protected override string Key => "REVEAL_{0}";

    /// <summary>Keeps a clue unseen until its reveal has played.</summary>
    public void Setup() => element.Alpha = HasFlag ? 1 : 0;

    protected override Sequence AnimateInternal()
    {
        flash.Color = Theme.White;
        flash.Node.Active = true;
        element.Alpha = 0;
        element.Transform.LocalScale = new Vector3(0.5f);
        // Scale and alpha run together for 0.2 s, then the flash fades for another 0.2 s, 0.4 s in
        // all.
        return Node.Sequence()
            .Append(element.Node.TweenScale(1f, StepSeconds))
            .Join(element.TweenAlpha(1, StepSeconds))
            .Append(flash.TweenAlpha(0, StepSeconds))
            .AppendCallback(() => flash.Node.Active = false);
    }

    protected override void NoAnimationInternal() => element.Alpha = 1;
}
