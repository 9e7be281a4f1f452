using System.Numerics;
using Billable.Engine;
using Billable.Engine.Ui;

namespace Billable.Firm.Ui.Kit;

/// <summary>
/// The slim bar beside a list. Its thumb shows how much of the list is in view and can be dragged; a press elsewhere on
/// the bar brings the thumb there. It vanishes when all of the list is in view.
/// </summary>
internal sealed class ScrollBar(ScrollView view, Panel thumb)
    : UiComponent,
        IPointerDownHandler,
        IPointerUpHandler,
        IDragHandler,
        IPointerEnterHandler,
        IPointerExitHandler
{
    private const float RestingThickness = 12;
    private const float LitThickness = 18;
    private const float RestingAlpha = 0.26f;
    private const float LitAlpha = 0.5f;

    private float _grip;
    private bool _isHovered;
    private bool _isHeld;

    public bool TakesPointer => view.MaxOffset > 1;

    public bool FollowsAtOnce => true;

    private float Length => view.Vertical ? view.Rect.Height : view.Rect.Width;

    private float ThumbLength => Math.Max(Length * Length / (Length + view.MaxOffset + 1), IconSize.Small);

    private float Travel => Math.Max(Length - ThumbLength, 1);

    private float ThumbStart => Math.Clamp(view.Progress, 0, 1) * Travel;

    public static ScrollBar Build(ScrollView view)
    {
        // Unseen until its first update has given it a place.
        var thumb = Pieces.Plate(Rgba.Clear, Shapes.Round).Named("Thumb");
        var bar = Pieces.Make(nameof(ScrollBar), new ScrollBar(view, thumb), thumb.Pinned(Anchor.Top)).Filling();
        bar.Rect.AnchorMin = view.Vertical ? Anchor.BottomRight : Anchor.BottomLeft;
        bar.Rect.AnchorMax = view.Vertical ? Anchor.TopRight : Anchor.BottomRight;
        bar.Rect.Pivot = view.Vertical ? Anchor.Left : Anchor.Top;
        bar.Rect.SizeDelta = (view.Vertical ? Vector2.UnitX : Vector2.UnitY) * Space.Normal;
        return bar;
    }

    public void OnPointerDown(PointerEvent pointer)
    {
        var intoThumb = Along(pointer) - ThumbStart;
        _grip = intoThumb >= 0 && intoThumb <= ThumbLength ? intoThumb : ThumbLength / 2;
        _isHeld = true;
        OnDrag(pointer);
    }

    public void OnDrag(PointerEvent pointer) => view.Progress = Math.Clamp((Along(pointer) - _grip) / Travel, 0, 1);

    public void OnPointerUp(PointerEvent pointer) => _isHeld = false;

    public void OnPointerEnter(PointerEvent pointer) => _isHovered = true;

    public void OnPointerExit(PointerEvent pointer) => _isHovered = false;

    protected override void OnDisabled() => _isHeld = false;

    protected override void OnLateUpdate()
    {
        thumb.Enabled = TakesPointer;
        if (!thumb.Enabled)
            return;
        var isLit = _isHovered || _isHeld;
        var thickness = isLit ? LitThickness : RestingThickness;
        thumb.Color = Theme.Ink.WithAlpha(isLit ? LitAlpha : RestingAlpha);
        if (view.Vertical)
            thumb.Rect.Pin(Anchor.Top, new Vector2(thickness, ThumbLength), new Vector2(0, -ThumbStart));
        else
            thumb.Rect.Pin(Anchor.Left, new Vector2(ThumbLength, thickness), new Vector2(ThumbStart, 0));
    }

    /// <summary>How far the pointer is from the bar's top or left end.</summary>
    private float Along(PointerEvent pointer)
    {
        var point = Rect.ToLocal(pointer.Position);
        return view.Vertical ? Length - point.Y : point.X;
    }
}
