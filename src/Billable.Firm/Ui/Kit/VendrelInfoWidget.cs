using System.Numerics;
using Billable.Engine.Input;
using Billable.Engine.Tree;
using Billable.Engine.Tweens;
using Billable.Engine.Ui;
using Billable.Framework.Ui;

namespace Billable.Firm.Ui.Kit;

/// <summary>
/// A bubble that explains one element of a menu. It leaves at the next tap anywhere, or when the element's list moves.
/// </summary>
public sealed class VendrelInfoWidget : BaseWidget
{
    private Sequence? _sequence;
    private ScrollView? _scroll;
    private float _scrollOffset;
    private bool _toggleRequested;

    public Label DescriptionLabel { get; set; } = null!;

    public float TransitionTime { get; set; } = 0.25f;

    /// <summary>The element being explained, if any is.</summary>
    public UiRect? Target { get; private set; }

    /// <summary>Shows a text over an element, or hides the bubble if it is over that element already.</summary>
    public void Toggle(string description, UiRect target)
    {
        _toggleRequested = true;
        if (target == Target)
        {
            Hide();
            return;
        }

        HideInstantly();
        Target = target;
        _scroll = target.Node.FindAbove<ScrollView>();
        if (_scroll is not null)
        {
            _scrollOffset = Math.Clamp(_scroll.Offset, 0f, _scroll.MaxOffset);
            _scroll.Offset = _scrollOffset;
        }

        DescriptionLabel.Text = description;
        Node.Rect().ScreenPosition = target.ScreenPosition;
        AnimateTo(1f);
    }

    public void Hide()
    {
        Target = null;
        _scroll = null;
        AnimateTo(0f);
    }

    protected override void InitializeInternal() => HideInstantly();

    protected override void DisposeInternal() => HideInstantly();

    protected override void TickInternal(float deltaTime)
    {
        // The tap that asked for the bubble must not also dismiss it.
        var tapped = !_toggleRequested && Stage.Get<InputState>().PointerReleased;
        _toggleRequested = false;
        if (Target is not null && (tapped || (_scroll is not null && _scroll.Offset != _scrollOffset)))
            Hide();
    }

    private void HideInstantly()
    {
        _sequence?.Kill();
        Target = null;
        _scroll = null;
        Node.Group().Alpha = 0f;
        Transform.LocalScale = Vector3.Zero;
    }

    private void AnimateTo(float presence)
    {
        _sequence?.Kill();
        _sequence = Node.Sequence()
            .Append(Node.TweenScale(presence, TransitionTime))
            .Join(Node.Group().TweenAlpha(presence, TransitionTime));
    }
}
