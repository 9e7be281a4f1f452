/*
 * Caches what a rectangle's content and LayoutElement ask for, and the size its children were last
 * arranged in. Adopt records the components that matter as they are attached, and the measuring
 * methods consult them. Invalidate drops the cached results here and in the ancestors, so the next
 * question works them out again.
 */
using System.Numerics;

namespace Billable.Engine.Ui;

// What a rectangle asks of its parent's layout. Widths are settled first, since wrapped text needs one to know its height.
public sealed partial class UiRect
{
    private bool _isAttached;
    private IMeasurable? _content;
    private Extent? _width;
    private (float Width, Extent Extent)? _height;
    private Vector2? _arrangedSize;

    internal Canvas? Canvas { get; private set; }

    internal CanvasGroup? Group { get; private set; }

    internal Layout? Layout { get; private set; }

    internal LayoutElement? Element { get; private set; }

    /// <summary>How far outside the rectangle its subtree is cut off, if it is.</summary>
    internal Vector2? ClipMargin { get; private set; }

    /// <summary>The place the parent's layout last gave this rectangle.</summary>
    internal Box Slot { get; set; }

    public Extent MeasureWidth()
    {
        if (_width is { } known)
            return known;
        var own = _content?.MeasureWidth() ?? default;
        // With both anchors at one X the span is zero, so SizeDelta.X is the whole width: 200 asks
        // for exactly 200. Stretched or fitted rectangles ask their content instead.
        if (!FitWidth && AnchorMin.X == AnchorMax.X)
            own = Extent.Exactly(SizeDelta.X);
        _width = Element?.ConstrainWidth(own) ?? own;
        return _width.Value;
    }

    public Extent MeasureHeight(float width)
    {
        // Only the last width's answer is kept, as wrapped content may need another height at
        // another width.
        if (_height is { } known && known.Width == width)
            return known.Extent;
        var own =
            !FitHeight && AnchorMin.Y == AnchorMax.Y ? Extent.Exactly(SizeDelta.Y) : _content?.MeasureHeight(width) ?? default;
        _height = (width, Element?.ConstrainHeight(own) ?? own);
        return _height.Value.Extent;
    }

    internal override void OnAttached() => _isAttached = true;

    internal override void OnChildrenChanged() => Invalidate();

    internal void Adopt(UiComponent component)
    {
        Canvas ??= component as Canvas;
        Group ??= component as CanvasGroup;
        Layout ??= component as Layout;
        Element ??= component as LayoutElement;
        ClipMargin ??= component is Clip ? Vector2.Zero : (component as ScrollView)?.ClipMargin;
        // A layout outranks other measurable content, whichever came first; without one, the first
        // measurable component stays.
        _content = Layout ?? _content ?? component as IMeasurable;
        Invalidate();
    }

    internal void Invalidate()
    {
        // Ancestors may have measured themselves from this rectangle, so they are cleared too. The
        // walk ends at a rectangle that is not attached yet, before its Parent would need a node.
        for (var rect = this; rect is { _isAttached: true }; rect = rect.Parent)
        {
            rect._width = null;
            rect._height = null;
            rect._arrangedSize = null;
        }
    }

    private void Arrange(Vector2 size)
    {
        if (_arrangedSize == size)
            return;
        Layout!.Arrange(size);
        _arrangedSize = size;
    }
}
