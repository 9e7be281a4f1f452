using System.Numerics;

namespace Billable.Engine.Ui;

/// <summary>A component whose content has a size of its own.</summary>
internal interface IMeasurable
{
    Extent MeasureWidth();

    Extent MeasureHeight(float width);
}

/// <summary>Gives each active child of its node a place, and asks for the room they need together.</summary>
public abstract class Layout : UiComponent, IMeasurable
{
    private readonly List<UiRect> _items = [];

    public Insets Padding
    {
        get;
        set => SetLayout(ref field, value);
    }

    /// <summary>The gap between two neighbours.</summary>
    public float Spacing
    {
        get;
        set => SetLayout(ref field, value);
    }

    Extent IMeasurable.MeasureWidth() => MeasureWidth(CollectItems()) + Extent.Exactly(Padding.Horizontal);

    Extent IMeasurable.MeasureHeight(float width) =>
        MeasureHeight(CollectItems(), width - Padding.Horizontal) + Extent.Exactly(Padding.Vertical);

    internal void Arrange(Vector2 size) =>
        Arrange(CollectItems(), Box.At(Padding.Left, Padding.Bottom, size.X - Padding.Horizontal, size.Y - Padding.Vertical));

    private protected abstract Extent MeasureWidth(List<UiRect> items);

    private protected abstract Extent MeasureHeight(List<UiRect> items, float width);

    private protected abstract void Arrange(List<UiRect> items, Box area);

    private List<UiRect> CollectItems()
    {
        _items.Clear();
        var children = Node.Children;
        for (var i = 0; i < children.Count; i++)
        {
            if (children[i].Active && children[i].Rect() is { Element: not { IgnoreLayout: true } } item)
                _items.Add(item);
        }

        return _items;
    }
}
