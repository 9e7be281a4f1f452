/*
 * Plays a short reveal on the parent node: a white plate appears, the parent stretches from half
 * to full height, then the plate fades and is switched off.
 */
using Billable.Engine.Tweens;
using Billable.Engine.Ui;
using Billable.Firm.Ui.Kit;
using Billable.Firm.Ui.Kit.Animations;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Ui.Menus.Investigations;

/// <summary>Unfolds the card that it lies on under a white flash.</summary>
public sealed class ResearchWidgetRevealAnim : BaseWidgetAnimation
{
    private const float UnfoldSeconds = 0.2f;
    private const float FadeSeconds = 0.4f;

    private Panel _flashIcon = null!;

    protected override string Key => "RESEARCH_WIDGET_{0}";

    public static ResearchWidgetRevealAnim Build()
    {
        var reveal = new ResearchWidgetRevealAnim
        {
            _flashIcon = Plate(Theme.White, new PanelShape(Shapes.Card.Radius)).Hidden(),
        };
        return Layer(reveal._flashIcon).Named("Flash").Filling().As(reveal);
    }

    protected override Sequence AnimateInternal()
    {
        // The parent is scaled, not this node, so the animation must already be attached to a card
        // when it plays.
        var card = Node.Parent!.Transform;
        return Node.Sequence()
            .AppendCallback(() =>
            {
                _flashIcon.Node.Active = true;
                // The last run faded the plate to nothing, so its colour is reset before each
                // flash.
                _flashIcon.Color = Theme.White;
            })
            .Append(Node.Tween(0.5f, 1f, UnfoldSeconds, height => card.LocalScale = card.LocalScale with { Y = height }))
            .Append(_flashIcon.TweenAlpha(0, FadeSeconds))
            .AppendCallback(() => _flashIcon.Node.Active = false);
    }

    protected override void NoAnimationInternal() { }
}
