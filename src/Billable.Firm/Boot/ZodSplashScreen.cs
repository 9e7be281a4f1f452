using Billable.Engine.Ui;
using Billable.Firm.Hud.Kit;
using Billable.Framework.Ui.StartUp;
using static Billable.Firm.Hud.Kit.Pieces;

namespace Billable.Firm.Boot;

/// <summary>The splash in the firm's look.</summary>
public sealed class ZodSplashScreen : SplashScreen
{
    // The bar and the tip are pinned, so that the logo stays put while they come and go.
    protected override void BuildLayout() => this.With(
        Curtain(),
        Column(Logo()).Width(Widths.Column).Pinned(Anchor.Center, up: IconSize.Hero),
        ProgressBarArea = Column(ProgressBar = ProgressBar(Theme.Gold))
            .Width(Widths.Bubble).Pinned(Anchor.Center, up: -IconSize.Small).Grouped(),
        TipArea = Banner(Theme.Smoke, TipLabel = Body().OnDark().Centered())
            .Padded(Space.Wide).Width(Widths.Popup).Pinned(Anchor.Center, up: -IconSize.Huge).Grouped(),
        VersionArea = Lines(VersionLabel = Caption().OnDark().RightAligned(), UserIdLabel = Caption().OnDark().RightAligned())
            .Width(Widths.Popup).Pinned(Anchor.TopRight, up: -Space.Loose).Grouped());
}
