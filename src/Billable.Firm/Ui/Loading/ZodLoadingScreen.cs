/*
 * Builds a curtain with a logo and progress bar over it, and supplies the sequences that bring the
 * screen in and out. The logo column is a canvas group of its own, which lets it fade apart from
 * the screen.
 */
using Billable.Engine.Tweens;
using Billable.Engine.Ui;
using Billable.Firm.Ui.Kit;
using Billable.Framework.Ui;
using Billable.Framework.Ui.StartUp;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Ui.Loading;

/// <summary>The firm's loading screen. When it leaves, its logo goes first.</summary>
public sealed class ZodLoadingScreen : LoadingScreen
{
    private const float FadeOutDuration = 0.3f;

    public CanvasGroup Logo { get; set; } = null!;

    /// <summary>
    /// Hiding leaves the logo at alpha 0, so it is restored before the screen fades in again.
    /// </summary>
    protected override Sequence ShowInternal() =>
        Node.Sequence().AppendCallback(() => Logo.Alpha = 1f).Append(CanvasGroup.FadeIn(UIAnimations.StandardDuration));

    /// <summary>
    /// The fades are appended, not joined, so leaving takes StandardDuration plus 0.3 seconds.
    /// </summary>
    protected override Sequence HideInternal() =>
        Node.Sequence().Append(Logo.TweenAlpha(0f, UIAnimations.StandardDuration)).Append(CanvasGroup.FadeOut(FadeOutDuration));

    protected override void BuildLayout() =>
        this.With(
            Curtain(),
            Logo = Column(Logo(), ProgressBar = ProgressBar(Theme.Gold).Width(Widths.Bubble))
                .Gap(Space.Loose)
                .Width(Widths.Column)
                .Pinned(Anchor.Center, up: IconSize.Huge)
                .Grouped()
        );
}
