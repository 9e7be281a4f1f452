using Billable.Engine.Tweens;
using Billable.Engine.Ui;
using static Billable.Framework.Ui.UIAnimations;

namespace Billable.Firm.Ui.Stack;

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
