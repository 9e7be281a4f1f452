/*
 * Plays one hint: Play sets the text and starts a single sequence that moves the pill and fades it
 * in and out. When the sequence ends HasCrossed turns true, which the pool polls to take the hint
 * back.
 */
using System.Numerics;
using Billable.Engine.Tree;
using Billable.Engine.Tweens;
using Billable.Engine.Ui;
using Billable.Firm.Ui.Kit;
using Billable.Framework.Ui;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Ui.Menus.Skills;

/// <summary>A hint that drifts once across the screen, from its right edge to its left one.</summary>
public sealed class VendrelSkillTooltipWidget : BaseWidget
{
    private const float CrossingDuration = 8;
    private const float FadeDuration = 1;
    /// <summary>
    /// The fade ends at 6 + 1 = 7 seconds, one second before the crossing does, so the last stretch
    /// is unseen.
    /// </summary>
    private const float FadeOutStart = 6;

    private readonly Label _label = Heading().Tinted(Theme.Gold).MaxLines(1);

    public bool HasCrossed { get; private set; }

    public static Node Build()
    {
        var hint = new VendrelSkillTooltipWidget();
        var pill = Pill(Theme.Smoke, Icon("icon_skills", IconSize.Small), hint._label).Pinned(Anchor.Right);
        pill.RaycastTarget = false;
        return pill.Named("Hint").As(hint).Node;
    }

    public void Play(string text)
    {
        _label.Text = text;
        HasCrossed = false;
        var group = Node.Group();
        // Alpha and position are reset by hand because a reused hint still has those of its last
        // crossing.
        group.Alpha = 0;
        MoveTo(0);
        Node.Sequence()
            .Append(Node.Tween(0f, 1f, CrossingDuration, MoveTo).SetEase(Ease.Linear))
            .Join(group.TweenAlpha(1f, FadeDuration))
            .Insert(FadeOutStart, group.TweenAlpha(0f, FadeDuration))
            .OnComplete(() => HasCrossed = true);
    }

    protected override void DisposeInternal() => Node.KillTweens();

    private void MoveTo(float progress)
    {
        var rect = Node.Rect();
        // Measured anew at each step, so a resized window is followed. In a lane 1000 wide, a hint
        // 200 wide goes from 0 to -800.
        var distance = Node.Parent!.Rect().Width - rect.Width;
        rect.AnchoredPosition = new Vector2(-distance * progress, 0);
    }
}
