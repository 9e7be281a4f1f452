/*
 * Builds a curtain with one centred column over it, grouped so that the logo and its progress bar
 * can fade together as Logo.
 */
using Billable.Engine.Ui;
using Billable.Firm.Hud.Kit;
using static Billable.Firm.Hud.Kit.Pieces;

namespace Billable.Firm.Hud.Loading;

public sealed partial class ZodLoadingScreen
{
    protected override void BuildLayout() => this.With(
        Curtain(),
        Logo = Column(Logo(), ProgressBar = ProgressBar(Theme.Gold).Width(Widths.Bubble))
            .Gap(Space.Loose).Width(Widths.Column).Pinned(Anchor.Center, up: IconSize.Huge).Grouped());
}
