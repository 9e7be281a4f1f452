/*
 * Plays two entrances for a quest, each tied to a flag key that the base class checks through
 * HasFlag. The set-up methods put the card or check mark in the state that fits the flag: visible
 * if it is set, hidden if not. AnimateInternal then plays the entrance, while NoAnimationInternal
 * goes straight to the visible state.
 */
using System.Numerics;
using Billable.Engine.Tree;
using Billable.Engine.Tweens;
using Billable.Engine.Ui;
using Billable.Firm.Core.Flags;
using Billable.Firm.Hud.Reveals;

namespace Billable.Firm.Menus.Quests;

/// <summary>A quest's card fades in from the left the first time that it is shown.</summary>
public sealed class QuestAppearAnim(CanvasGroup canvasGroup, UiRect content) : BaseWidgetAnimation
{
    private const float Seconds = 0.2f;
    private const float StartX = -50;

    protected override string Key => ZodFlagsIDService.REVEAL;

    public void SetUp() => canvasGroup.Alpha = HasFlag ? 1 : 0;

    /// <summary>
    /// The card starts transparent at X -50, and Join runs the slide alongside the fade, so both
    /// end after 0.2 seconds. Only X is written, which keeps the current Y.
    /// </summary>
    protected override Sequence AnimateInternal() => Node.Sequence()
        .AppendCallback(() => {
canvasGroup.Alpha = 0;
content.AnchoredPosition = content.AnchoredPosition with { X = StartX };
})
        .Append(canvasGroup.TweenAlpha(1, Seconds))
        .Join(Node.Tween(StartX, 0, Seconds, x => content.AnchoredPosition = content.AnchoredPosition with { X = x }));

    protected override void NoAnimationInternal() => canvasGroup.Alpha = 1;
}

/// <summary>A quest's check mark bounces in the first time that the quest is shown complete.</summary>
public sealed class QuestCompletedAnim(Node completedCheck) : BaseWidgetAnimation
{
    private const float Seconds = 0.5f;
    private const float StartScale = 1.8f;

    protected override string Key => ZodFlagsIDService.COMPLETED;

    public void Setup() => completedCheck.Active = HasFlag;

    /// <summary>
    /// The check mark appears at 1.8 times its size and shrinks to 1; OutBack carries it a little
    /// below 1 before it settles.
    /// </summary>
    protected override Sequence AnimateInternal() => Node.Sequence()
        .AppendCallback(() => {
completedCheck.Active = true;
completedCheck.Transform.LocalScale = new Vector3(StartScale);
})
        .Append(completedCheck.TweenScale(1, Seconds).SetEase(Ease.OutBack));

    protected override void NoAnimationInternal() => completedCheck.Active = true;
}
