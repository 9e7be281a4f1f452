using Billable.Engine.Tree;
using Billable.Engine.Tweens;
using Billable.Engine.Ui;
using Billable.Framework.Ui;
using static Billable.Framework.Ui.UIAnimations;

namespace Billable.Firm.Hud.MenuStack;

/// <summary>How a menu or a page comes and goes.</summary>
public abstract class MenuAnimation : Component
{
    public virtual float ShowAnimationLength => 0f;

    public virtual void Initialize() { }

    public virtual void Dispose() { }

    public abstract Sequence Show();

    public abstract Sequence Hide();
}

/// <summary>Fades the content.</summary>
public sealed class BaseSubMenuAnimation : MenuAnimation
{
    public required CanvasGroup Content { get; init; }

    public override Sequence Show() => Content.FadeIn(StandardDuration);

    public override Sequence Hide() => Content.FadeOut(StandardDuration);
}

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

/// <summary>Pops a card up in the middle.</summary>
public sealed class ShowUpMenuAnimation : BackdropMenuAnimation
{
    protected override Sequence MoveIn() => Content.BouncyScaleIn(StandardBounciness, StandardDuration);

    protected override Sequence MoveOut() => Content.BouncyScaleOut(StandardBounciness, StandardDuration);
}

/// <summary>Slides a sheet up from the bottom.</summary>
public sealed class SlideBottomMenuAnimation : BackdropMenuAnimation
{
    private const float Drop = -500f;

    private float _startY;

    public override void Initialize()
    {
        _startY = Content.Node.Rect().AnchoredPosition.Y;
        base.Initialize();
    }

    public override void Dispose() =>
        Content.Node.Rect().AnchoredPosition = Content.Node.Rect().AnchoredPosition with { Y = _startY };

    protected override Sequence MoveIn() => Content.AppearVertical(Drop, _startY, StandardDuration);

    protected override Sequence MoveOut() => Content.DisappearVertical(0f, Drop, StandardDuration);
}
