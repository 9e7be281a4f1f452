using System.Numerics;
using Billable.Engine.Input;
using Billable.Engine.Tree;

namespace Billable.Engine.Ui;

/// <summary>A clipped window onto its first child, moved by drag and wheel, with a glide and springy ends.</summary>
public sealed class ScrollView(Axis axis = Axis.Vertical)
    : Layout,
        IBeginDragHandler,
        IDragHandler,
        IEndDragHandler,
        IWheelHandler
{
    private const float UnitsPerNotch = 200f;
    private const float Friction = 3.5f;
    private const float SpringRate = 16f;
    private const float OverscrollResistance = 0.35f;
    private const float RestingSpeed = 12f;
    private const float SideOverhang = 24f;

    private readonly ListPlaces _places = new();
    private float _dragOrigin;
    private float _lastOffset;
    private float _wheelLeft;

    public bool Horizontal => axis == Axis.Horizontal;

    public bool Vertical => axis == Axis.Vertical;

    public UiRect Content => Node.Children[0].Rect();

    /// <summary>
    /// Makes the content one view long for each of its active children. Whoever turns the pages does the settling.
    /// </summary>
    public bool Paged
    {
        get;
        set => SetLayout(ref field, value);
    }

    public bool IsDragging { get; private set; }

    /// <summary>Of <see cref="Offset"/>, in units a second.</summary>
    public float Velocity { get; private set; }

    /// <summary>How far the view is from the top or the left of the content.</summary>
    public float Offset
    {
        get
        {
            LayOut();
            return Position;
        }
        set
        {
            LayOut();
            StopMovement();
            Position = value;
        }
    }

    public float MaxOffset => Math.Max(0, Along(Content.Size - Rect.Size) + (Horizontal ? Padding.Horizontal : Padding.Vertical));

    /// <summary>0 at the left end, 1 at the right.</summary>
    public float HorizontalNormalizedPosition
    {
        get => Progress;
        set => Progress = value;
    }

    /// <summary>1 at the top, 0 at the bottom.</summary>
    public float VerticalNormalizedPosition
    {
        get => 1 - Progress;
        set => Progress = 1 - value;
    }

    /// <summary>0 at the start of the content, 1 at its end.</summary>
    public float Progress
    {
        get => MaxOffset is > 0 and var max ? Offset / max : 0;
        set => Offset = value * MaxOffset;
    }

    /// <summary>Across the view nothing scrolls away, so badges and shadows may hang over a little.</summary>
    internal Vector2 ClipMargin => (Horizontal ? Vector2.UnitY : Vector2.UnitX) * SideOverhang;

    /// <summary>The offset as it stands, which a change to the content may still move.</summary>
    private float Position
    {
        get => Horizontal ? -Content.AnchoredPosition.X : Content.AnchoredPosition.Y;
        set => Content.AnchoredPosition = Horizontal ? new Vector2(-value, 0) : new Vector2(0, value);
    }

    public void StopMovement()
    {
        Velocity = 0;
        _wheelLeft = 0;
    }

    /// <summary>The offset that brings part of the content as near to the middle of the view as the ends allow.</summary>
    public float OffsetOf(UiRect item)
    {
        var fromMiddle = Rect.ToLocal(item.ScreenBox.Center) - Rect.Size / 2;
        return Math.Clamp(Offset + (Horizontal ? fromMiddle.X : -fromMiddle.Y), 0, MaxOffset);
    }

    public void ScrollTo(UiRect item) => Offset = OffsetOf(item);

    public void OnBeginDrag(PointerEvent pointer)
    {
        StopMovement();
        IsDragging = IsActive;
        _lastOffset = Offset;

        // A list caught beyond its end goes on from where it is.
        var within = Math.Clamp(Offset, 0, MaxOffset);
        var pulled = within + (Offset - within) / OverscrollResistance;
        _dragOrigin = pulled - Pull(pointer.Position - pointer.Delta);
    }

    public void OnDrag(PointerEvent pointer)
    {
        if (!IsDragging)
            return;
        var wanted = _dragOrigin + Pull(pointer.Position);
        Position = float.Lerp(Math.Clamp(wanted, 0, MaxOffset), wanted, OverscrollResistance);
    }

    public void OnEndDrag(PointerEvent pointer)
    {
        IsDragging = false;
        if (Paged || Stage.Clock.IsMakingUp)
            StopMovement();
    }

    public void OnWheel(PointerEvent pointer)
    {
        if (Horizontal && Node.Parent?.FindAbove<ScrollView>() is { Vertical: true } outer)
            outer.OnWheel(pointer);
        else if (!Paged)
        {
            Velocity = 0;
            _wheelLeft = Math.Clamp(Offset + _wheelLeft - pointer.Wheel * UnitsPerNotch, 0, MaxOffset) - Offset;
        }
    }

    protected override void OnDisabled()
    {
        IsDragging = false;
        StopMovement();
    }

    protected override void OnLateUpdate()
    {
        var deltaTime = Stage.Clock.RealDeltaTime;
        if (Node.Children.Count == 0)
            return;
        if (IsDragging && Stage.Clock.IsMakingUp)
        {
            // How fast the hand was is not known.
            StopMovement();
            _lastOffset = Offset;
        }

        if (deltaTime <= 0)
            return;
        var ease = 1 - MathF.Exp(-SpringRate * deltaTime);
        if (IsDragging)
        {
            Velocity = float.Lerp(Velocity, (Offset - _lastOffset) / deltaTime, ease);
            _lastOffset = Offset;
        }
        else if (!Paged && (Position != 0 || Velocity != 0 || _wheelLeft != 0))
            Glide(deltaTime, ease);
    }

    private protected override Extent MeasureWidth(List<UiRect> items) =>
        items.Count == 0 ? default : items[0].MeasureWidth() with { Min = 0 };

    private protected override Extent MeasureHeight(List<UiRect> items, float width)
    {
        if (items.Count == 0)
            return default;
        return Horizontal
            ? items[0].MeasureHeight(ContentWidth(items[0], width))
            : items[0].MeasureHeight(width) with
            {
                Min = 0,
            };
    }

    private protected override void Arrange(List<UiRect> items, Box area)
    {
        if (items.Count == 0)
            return;
        var content = items[0];
        var size = area.Size;
        if (Horizontal)
            size.X = ContentWidth(content, size.X);
        else
            size.Y = Paged ? size.Y * CountPages(content) : Math.Max(size.Y, content.MeasureHeight(size.X).Preferred);
        content.Slot = Box.At(area.Min.X, area.Max.Y - size.Y, size.X, size.Y);
        if (Vertical && !Paged)
            KeepInPlace(content, area);
    }

    private static int CountPages(UiRect content)
    {
        var pages = 0;
        for (var i = 0; i < content.Node.Children.Count; i++)
            pages += content.Node.Children[i].Active ? 1 : 0;
        return Math.Max(pages, 1);
    }

    private float ContentWidth(UiRect content, float view) =>
        Paged ? view * CountPages(content) : Math.Max(view, content.MeasureWidth().Preferred);

    private void Glide(float deltaTime, float ease)
    {
        // A press catches the list, or what was aimed at would slip away before the release.
        if (Stage.Get<PointerDispatcher>().Holds(Node))
        {
            StopMovement();
            return;
        }

        var wheelStep = MathF.Abs(_wheelLeft) < 1 ? _wheelLeft : _wheelLeft * ease;
        _wheelLeft -= wheelStep;
        var offset = Offset + wheelStep + Velocity * deltaTime;
        var beyond = offset - Math.Clamp(offset, 0, MaxOffset);
        Velocity *= MathF.Exp(-(beyond == 0 ? Friction : SpringRate * 2) * deltaTime);
        if (MathF.Abs(Velocity) < RestingSpeed)
            Velocity = 0;
        Position = offset - (MathF.Abs(beyond) < 1 ? beyond : beyond * ease);
    }

    // A layout that is still due may move the view, which must not happen between a look at the offset and its use.
    private void LayOut() => _ = Content.Size;

    /// <summary>
    /// Things come and go while a list is open. What is nearest to the pointer stays there, as far as the ends allow, or the
    /// player would press something else.
    /// </summary>
    private void KeepInPlace(UiRect content, Box area)
    {
        var pointer = Vector2.Clamp(Rect.ToLocal(Stage.Get<InputState>().PointerPosition), area.Min, area.Max);
        var sunk = _places.Update(content, new Vector2(pointer.X - area.Min.X, Position + area.Max.Y - pointer.Y));

        // Someone at the very top is to see what is new there.
        if (Position < 1 || MathF.Abs(sunk) < 1)
            return;
        var shift = Math.Clamp(Position + sunk, 0, content.Slot.Size.Y - area.Size.Y) - Position;
        Position += shift;
        _dragOrigin += shift;
        _lastOffset += shift;
    }

    private float Along(Vector2 vector) => Horizontal ? vector.X : vector.Y;

    private float Pull(Vector2 screenPoint) => Along(Rect.ToLocal(screenPoint)) * (Horizontal ? -1 : 1);
}
