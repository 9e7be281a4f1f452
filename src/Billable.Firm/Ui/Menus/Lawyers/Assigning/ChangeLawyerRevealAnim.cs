/*
 * Animates a row of buttons in two steps, with the starting values set first so that nothing shows
 * at full size beforehand.
 */
using System.Numerics;
using Billable.Engine.Tweens;
using Billable.Engine.Ui;
using Billable.Firm.Ui.Kit.Animations;

namespace Billable.Firm.Ui.Menus.Lawyers.Assigning;

/// <summary>Opens the row on its node, and then pops the change-lawyer button into it.</summary>
public sealed class ChangeLawyerRevealAnim(CanvasGroup button) : BaseWidgetAnimation
{
    private const float PanelSeconds = 1;
    private const float ButtonSeconds = 0.5f;
    private const float StartScale = 0.5f;

    protected override string Key => "CHANGE_LAWYER_{0}";

    protected override Sequence AnimateInternal()
    {
        button.Alpha = 0;
        button.Transform.LocalScale = new Vector3(StartScale);
        // Only the height is flattened, so the row unfolds downwards or upwards at full width.
        Transform.LocalScale = new Vector3(1, 0, 1);
        return AnimationID
            .Sequence()
            .Append(Node.TweenScale(1f, PanelSeconds).SetEase(Ease.OutBounce))
            .Append(button.Node.TweenScale(1f, ButtonSeconds).SetEase(Ease.OutCirc))
            .Join(button.TweenAlpha(1, ButtonSeconds));
    }

    protected override void NoAnimationInternal() => Node.Active = true;
}
