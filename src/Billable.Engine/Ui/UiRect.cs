using System.Numerics;
using Billable.Engine.Tree;

namespace Billable.Engine.Ui;

/// <summary>
/// A node's rectangle in canvas units, y up. It fills its parent until it is anchored otherwise or a parent's
/// <see cref="Layout"/> gives it a place. The node's transform scales, turns and shifts it about its pivot without
/// disturbing any layout. Sizes are worked out when asked for, and kept until something they depend on changes.
/// </summary>
public sealed partial class UiRect : Component
{
    public Vector2 AnchorMin
    {
        get;
        set => Set(ref field, value);
    } = Vector2.Zero;

    public Vector2 AnchorMax
    {
        get;
        set => Set(ref field, value);
    } = Vector2.One;

    public Vector2 Pivot { get; set; } = Anchor.Center;

    /// <summary>The pivot's distance from its anchors, or from the place a layout gave it.</summary>
    public Vector2 AnchoredPosition { get; set; }

    /// <summary>How much larger the rectangle is than the span of its anchors.</summary>
    public Vector2 SizeDelta
    {
        get;
        set => Set(ref field, value);
    }

    /// <summary>Takes the width its content prefers instead of the one its anchors give.</summary>
    public bool FitWidth
    {
        get;
        set => Set(ref field, value);
    }

    /// <inheritdoc cref="FitWidth"/>
    public bool FitHeight
    {
        get;
        set => Set(ref field, value);
    }

    /// <summary>
    /// Scales only the picture of the rectangle and of what is in it, about the pivot. To the pointer the rectangle keeps its
    /// size, so a pressed button does not shrink away from a pointer at its edge.
    /// </summary>
    public float PictureScale { get; set; } = 1;

    public UiRect? Parent => Node.Parent?.Get<UiRect>();

    /// <summary>The actual size. Setting it keeps the anchors.</summary>
    public Vector2 Size
    {
        get => IsRoot ? Canvas!.RootSize : BoxIn(Parent, ParentSize).Size;
        set => SizeDelta = value - (AnchorMax - AnchorMin) * ParentSize;
    }

    public float Width
    {
        get => Size.X;
        set => SizeDelta = SizeDelta with { X = SizeDelta.X + value - Width };
    }

    public float Height
    {
        get => Size.Y;
        set => SizeDelta = SizeDelta with { Y = SizeDelta.Y + value - Height };
    }

    /// <summary>From the rectangle's own units, counted from its bottom left corner, to screen pixels.</summary>
    public Matrix3x2 ToScreen =>
        IsRoot
            ? Matrix3x2.CreateScale(Canvas!.ScaleFactor)
            : ToParent(BoxIn(Parent, ParentSize)) * (Parent?.ToScreen ?? Matrix3x2.Identity);

    public Box ScreenBox => new Box(Vector2.Zero, Size).Transform(ToScreen);

    /// <summary>Where the pivot is on the screen, in pixels.</summary>
    public Vector2 ScreenPosition
    {
        get => Vector2.Transform(Pivot * Size, ToScreen);
        set => AnchoredPosition += Parent is { } parent ? parent.ToLocal(value) - parent.ToLocal(ScreenPosition) : default;
    }

    private bool IsRoot => Canvas is { IsRoot: true };

    private Vector2 ParentSize => Parent?.Size ?? CanvasScaler.DefaultReferenceSize;

    /// <summary>A screen point in the rectangle's own units, counted from its bottom left corner.</summary>
    public Vector2 ToLocal(Vector2 screenPoint) =>
        Matrix3x2.Invert(ToScreen, out var inverse) ? Vector2.Transform(screenPoint, inverse) : Vector2.Zero;

    /// <summary>Pins the same point of this rectangle to a point of its parent. Without a size it fits its content.</summary>
    public UiRect Pin(Vector2 anchor, Vector2? size = null, Vector2 offset = default)
    {
        Pivot = anchor;
        AnchorMax = anchor;
        AnchorMin = anchor;
        FitHeight = size is null;
        FitWidth = size is null;
        SizeDelta = size ?? Vector2.Zero;
        AnchoredPosition = offset;
        return this;
    }

    /// <summary>Fills the parent but for a margin.</summary>
    public UiRect Fill(Insets margin = default)
    {
        AnchorMin = Vector2.Zero;
        AnchorMax = Vector2.One;
        FitWidth = false;
        FitHeight = false;
        SizeDelta = -new Vector2(margin.Horizontal, margin.Vertical);
        AnchoredPosition = new Vector2(margin.Left, margin.Bottom) + SizeDelta * Pivot;
        return this;
    }

    internal Box BoxIn(UiRect? parent, Vector2 parentSize)
    {
        var isPlaced = parent?.Layout is not null && Element is not { IgnoreLayout: true };
        if (isPlaced && Node.Active)
        {
            parent!.Arrange(parentSize);
            return new Box(Slot.Min + AnchoredPosition, Slot.Max + AnchoredPosition);
        }

        var span = (AnchorMax - AnchorMin) * parentSize;
        var width = FitWidth || isPlaced ? MeasureWidth().Preferred : span.X + SizeDelta.X;
        var size = new Vector2(width, FitHeight || isPlaced ? MeasureHeight(width).Preferred : span.Y + SizeDelta.Y);
        var corner = AnchorMin * parentSize + (span - size) * Pivot + AnchoredPosition;
        return new Box(corner, corner + size);
    }

    internal Matrix3x2 ToParent(Box box)
    {
        var transform = Transform;
        var pivot = box.Size * Pivot;
        var matrix = Matrix3x2.CreateScale(transform.LocalScale.X, transform.LocalScale.Y, pivot);
        if (transform.LocalRotation is { Z: not 0 } turn)
            matrix *= Matrix3x2.CreateRotation(2 * MathF.Atan2(turn.Z, turn.W), pivot);
        matrix.Translation += box.Min + new Vector2(transform.LocalPosition.X, transform.LocalPosition.Y);
        return matrix;
    }

    private void Set<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        field = value;
        if (Element is not { IgnoreLayout: true })
            Invalidate();
    }
}
