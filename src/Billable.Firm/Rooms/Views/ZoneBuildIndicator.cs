using System.Numerics;
using Billable.Engine.Tree;
using Billable.Engine.Tweens;

namespace Billable.Firm.Rooms.Views;

/// <summary>Pops the sign of a room that can be built in and out.</summary>
public sealed class ZoneBuildIndicator : Component
{
    private const float Seconds = 0.2f;

    private bool _isShown;

    public void Show()
    {
        if (_isShown)
            return;
        _isShown = Node.Active = true;
        Node.KillTweens();
        Node.TweenScale(1f, Seconds).SetEase(Ease.OutCubic);
    }

    public void Hide()
    {
        if (!_isShown)
            return;
        _isShown = false;
        Node.KillTweens();
        Node.TweenScale(0f, Seconds).SetEase(Ease.InCubic).OnComplete(() => Node.Active = false);
    }

    protected override void OnCreated() => Transform.LocalScale = Vector3.Zero;
}
