using Billable.Engine.Tree;
using Billable.Engine.Tweens;
using Billable.Engine.Ui;
using static Billable.Framework.Ui.UIAnimations;

namespace Billable.Firm.Ui.Stack;

/// <summary>How a menu or a page comes and goes.</summary>
public abstract class MenuAnimation : Component
{
    public virtual float ShowAnimationLength => 0f;

    public virtual void Initialize() { }

    public virtual void Dispose() { }

    public abstract Sequence Show();

    public abstract Sequence Hide();
}

/// <summary>Fades the content. The game does not use it.</summary>
public sealed class BaseSubMenuAnimation : MenuAnimation
{
    public required CanvasGroup Content { get; init; }

    public override Sequence Show() => Content.FadeIn(StandardDuration);

    public override Sequence Hide() => Content.FadeOut(StandardDuration);
}

/// <summary>Pops a card up in the middle.</summary>
public sealed class ShowUpMenuAnimation : BackdropMenuAnimation
{
    protected override Sequence MoveIn() => Content.BouncyScaleIn(StandardBounciness, StandardDuration);

    protected override Sequence MoveOut() => Content.BouncyScaleOut(StandardBounciness, StandardDuration);
}
