/*
 * Animates the loading screen's coming and going on two nested alphas: that of the whole screen
 * and that of the logo column.
 */
using Billable.Engine.Tweens;
using Billable.Engine.Ui;
using Billable.Framework.Ui;
using Billable.Framework.Ui.StartUp;

namespace Billable.Firm.Hud.Loading;

/// <summary>The firm's loading screen. When it leaves, its logo goes first.</summary>
public sealed partial class ZodLoadingScreen : LoadingScreen
{
    private const float FadeOutDuration = 0.3f;

    public CanvasGroup Logo { get; set; } = null!;

    /// <summary>
    /// Hiding leaves the logo at alpha 0, so it is set back to 1 before the screen fades in.
    /// </summary>
    protected override Sequence ShowInternal() =>
        Node.Sequence().AppendCallback(() => Logo.Alpha = 1f).Append(CanvasGroup.FadeIn(UIAnimations.StandardDuration));

    protected override Sequence HideInternal() =>
        Node.Sequence().Append(Logo.TweenAlpha(0f, UIAnimations.StandardDuration)).Append(CanvasGroup.FadeOut(FadeOutDuration));
}
