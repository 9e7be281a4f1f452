using Billable.Engine.Tweens;
using Billable.Engine.Ui;
using static Billable.Framework.Ui.UIAnimations;

namespace Billable.Firm.Ui.Stack;

/// <summary>Moves the content in some way while it and its backdrop fade.</summary>
public abstract class BackdropMenuAnimation : MenuAnimation
{
    public CanvasGroup? Background { get; init; }

    public required CanvasGroup Content { get; init; }

    // A menu is active while the HUD is still leaving, so it has to start out of sight.
    public override void Initialize() => Hide().Complete();

    public override Sequence Show() => Together(MoveIn(), Content.FadeIn(StandardDuration), Background?.FadeIn(StandardDuration));

    public override Sequence Hide() =>
        Together(MoveOut(), Content.FadeOut(StandardDuration), Background?.FadeOut(StandardDuration));

    protected abstract Sequence MoveIn();

    protected abstract Sequence MoveOut();

    private Sequence Together(Sequence motion, Sequence contentFade, Sequence? backgroundFade) =>
        Node.Sequence().Append(contentFade).Join(motion).Join(backgroundFade ?? Node.Sequence());
}
