using System.Numerics;
using Billable.Engine.Tree;
using Billable.Engine.Tweens;
using Billable.Engine.Ui;

namespace Billable.Firm.Ui.Hud;

/// <summary>Slides a widget of the HUD in from the screen's edge and out again. Once out, it is inactive and takes no room.</summary>
/// <param name="hiddenX">How far it lies from its place while hidden: below 0 at the left edge.</param>
public sealed class EdgeSlide(float hiddenX, float seconds) : Component
{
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
        SlideTo(hiddenX).SetEase(Ease.InBack).OnComplete(() => Node.Active = false);
    }

    public void HideInstantly()
    {
        IsShown = false;
        _slide?.Kill();
        Node.Rect().AnchoredPosition = new Vector2(hiddenX, 0);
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
