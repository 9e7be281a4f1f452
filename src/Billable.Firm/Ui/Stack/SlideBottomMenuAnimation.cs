using System.Numerics;
using Billable.Engine.Input;
using Billable.Engine.Tweens;
using Billable.Engine.Ui;
using Billable.Firm.Ui.Kit;
using static Billable.Framework.Ui.UIAnimations;

namespace Billable.Firm.Ui.Stack;

/// <summary>Slides a sheet up from the bottom, or a docked one in from the right.</summary>
public sealed class SlideBottomMenuAnimation : BackdropMenuAnimation
{
    private const float Drop = -500f;

    private Vector2 _startPosition;

    public bool DocksWhenWide { get; init; }

    private bool IsDocked => DocksWhenWide && Stage.Get<Screen>().IsWide;

    public override void Initialize()
    {
        _startPosition = Content.Node.Rect().AnchoredPosition;
        base.Initialize();
    }

    public override void Dispose() => PutBack();

    protected override Sequence MoveIn()
    {
        // It may have left the other way, before the window changed its shape.
        PutBack();
        return IsDocked
            ? Content.AppearHorizontal(-Drop, _startPosition.X, StandardDuration)
            : Content.AppearVertical(Drop, _startPosition.Y, StandardDuration);
    }

    protected override Sequence MoveOut() =>
        IsDocked
            ? Content.DisappearHorizontal(0f, -Drop, StandardDuration)
            : Content.DisappearVertical(0f, Drop, StandardDuration);

    private void PutBack() => Content.Node.Rect().AnchoredPosition = _startPosition;
}
