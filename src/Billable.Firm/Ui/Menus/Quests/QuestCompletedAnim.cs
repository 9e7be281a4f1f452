/*
 * Brings in the check mark of a completed quest, once for each flag that the base class keeps.
 * Setup hides or shows the mark by that flag, and playing the animation turns it on.
 */
using System.Numerics;
using Billable.Engine.Tree;
using Billable.Engine.Tweens;
using Billable.Firm.Data.Flags;
using Billable.Firm.Ui.Kit.Animations;

namespace Billable.Firm.Ui.Menus.Quests;

/// <summary>A quest's check mark bounces in the first time that the quest is shown complete.</summary>
public sealed class QuestCompletedAnim(Node completedCheck) : BaseWidgetAnimation
{
    private const float Seconds = 0.5f;
    private const float StartScale = 1.8f;

    protected override string Key => ZodFlagsIDService.COMPLETED;

    /// <summary>
    /// Goes by the flag alone, so a completed quest not yet revealed has no mark.
    /// </summary>
    public void Setup() => completedCheck.Active = HasFlag;

    protected override Sequence AnimateInternal() =>
        Node.Sequence()
            .AppendCallback(() =>
            {
                completedCheck.Active = true;
                completedCheck.Transform.LocalScale = new Vector3(StartScale);
            })
            .Append(completedCheck.TweenScale(1, Seconds).SetEase(Ease.OutBack));

    protected override void NoAnimationInternal() => completedCheck.Active = true;
}
