/*
 * Fades and slides a quest's card in, once for each flag that the base class keeps. SetUp puts the
 * card in its waiting state, and playing the animation brings it out.
 */
using Billable.Engine.Tweens;
using Billable.Engine.Ui;
using Billable.Firm.Data.Flags;
using Billable.Firm.Ui.Kit.Animations;

namespace Billable.Firm.Ui.Menus.Quests;

/// <summary>A quest's card fades in from the left the first time that it is shown.</summary>
public sealed class QuestAppearAnim(CanvasGroup canvasGroup, UiRect content) : BaseWidgetAnimation
{
    private const float Seconds = 0.2f;
    private const float StartX = -50;

    protected override string Key => ZodFlagsIDService.REVEAL;

    /// <summary>
    /// A card without its flag stays invisible until the animation is played, so SetUp alone is not
    /// enough to show it.
    /// </summary>
    public void SetUp() => canvasGroup.Alpha = HasFlag ? 1 : 0;

    protected override Sequence AnimateInternal() =>
        Node.Sequence()
            .AppendCallback(() =>
            {
                // Start values are set as the sequence begins; X then runs from -50 to 0 while the
                // alpha rises to 1.
                canvasGroup.Alpha = 0;
                content.AnchoredPosition = content.AnchoredPosition with { X = StartX };
            })
            .Append(canvasGroup.TweenAlpha(1, Seconds))
            .Join(Node.Tween(StartX, 0, Seconds, x => content.AnchoredPosition = content.AnchoredPosition with { X = x }));

    /// <summary>
    /// Undoes the alpha of 0 that SetUp may have left.
    /// </summary>
    protected override void NoAnimationInternal() => canvasGroup.Alpha = 1;
}
