using System.Numerics;

namespace Billable.Engine.Ui;

/// <summary>Overrides the size that a node asks of its parent's layout.</summary>
public sealed class LayoutElement : UiComponent
{
    /// <summary>The node keeps its own anchors, like a badge on a corner.</summary>
    public bool IgnoreLayout
    {
        get;
        set => SetLayout(ref field, value);
    }

    /// <summary>A fixed width, unless <see cref="MinWidth"/> lets it give way.</summary>
    public float? PreferredWidth
    {
        get;
        set => SetLayout(ref field, value);
    }

    /// <summary>A fixed height, unless <see cref="MinHeight"/> lets it give way.</summary>
    public float? PreferredHeight
    {
        get;
        set => SetLayout(ref field, value);
    }

    public float? MinWidth
    {
        get;
        set => SetLayout(ref field, value);
    }

    public float? MinHeight
    {
        get;
        set => SetLayout(ref field, value);
    }

    public float? MaxWidth
    {
        get;
        set => SetLayout(ref field, value);
    }

    public float? MaxHeight
    {
        get;
        set => SetLayout(ref field, value);
    }

    /// <summary>The node's share of what its unflexible siblings leave of a row or column.</summary>
    public float Flex
    {
        get;
        set => SetLayout(ref field, value);
    }

    /// <summary>Replaces the layout's own alignment across the row or column.</summary>
    public Align? AlignSelf
    {
        get;
        set => SetLayout(ref field, value);
    }

    public Vector2 PreferredSize
    {
        get => new(PreferredWidth ?? Rect.Width, PreferredHeight ?? Rect.Height);
        set
        {
            PreferredWidth = value.X;
            PreferredHeight = value.Y;
        }
    }

    internal Extent ConstrainWidth(Extent own) => Constrain(own, MinWidth, PreferredWidth, MaxWidth);

    internal Extent ConstrainHeight(Extent own) => Constrain(own, MinHeight, PreferredHeight, MaxHeight);

    private static Extent Constrain(Extent own, float? min, float? preferred, float? max)
    {
        var least = preferred is { } length ? min ?? length : Math.Max(min ?? 0, own.Min);
        return new Extent(least, Math.Max(least, Math.Min(preferred ?? own.Preferred, max ?? float.MaxValue)));
    }
}
