using System.Numerics;
using Billable.Engine.Tree;
using Billable.Engine.Tweens;
using Billable.Engine.Ui;
using Billable.Firm.Ui.Kit;

namespace Billable.Firm.Ui.Hud;

/// <summary>Slides a widget in from the screen's left edge and out again. Once out, it is inactive and takes no room.</summary>
/// <param name="reach">How far into the screen the widget reaches, without the margin.</param>
public sealed class EdgeSlide(float reach, float seconds) : Component
{
    private readonly float _hiddenX = -reach - Space.Loose;

    private Tween? _slide;

    /// <summary>Whether it is in its place or on its way there.</summary>
    public bool IsShown { get; private set; }

    public void Show()
    {
        if (!IsShown)
            Node.ComeLast();
        IsShown = true;
        Node.Active = true;
        SlideTo(0).SetEase(Ease.OutBack);
    }

    public void Hide()
    {
        IsShown = false;
        SlideTo(_hiddenX).SetEase(Ease.InBack).OnComplete(() => Node.Active = false);
    }

    public void HideInstantly()
    {
        IsShown = false;
        _slide?.Kill();
        Node.Rect().AnchoredPosition = new Vector2(_hiddenX, 0);
        Node.Active = false;
    }

    private ValueTween SlideTo(float x)
    {
        _slide?.Kill();
        var slide = Node.Rect().TweenAnchoredPosition(new Vector2(x, 0), seconds);
        _slide = slide;
        return slide;
    }
}
