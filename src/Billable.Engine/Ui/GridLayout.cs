namespace Billable.Engine.Ui;

/// <summary>Equal columns filled row by row from the top left. A row is as tall as its tallest cell.</summary>
public sealed class GridLayout : Layout
{
    public int Columns
    {
        get;
        set => SetLayout(ref field, Math.Max(value, 1));
    } = 2;

    public float Spacing
    {
        get;
        set => SetLayout(ref field, value);
    }

    /// <summary>Gives every row this height instead.</summary>
    public float? CellHeight
    {
        get;
        set => SetLayout(ref field, value);
    }

    /// <summary>Where the cells of an unfilled last row gather.</summary>
    public Align Justify
    {
        get;
        set => SetLayout(ref field, value);
    }

    private protected override Extent MeasureWidth(List<UiRect> items)
    {
        Extent widest = default;
        foreach (var item in items)
            widest = Extent.Larger(widest, item.MeasureWidth());
        return new Extent(widest.Min * Columns, widest.Preferred * Columns) + Extent.Exactly(Spacing * (Columns - 1));
    }

    private protected override Extent MeasureHeight(List<UiRect> items, float width)
    {
        var height = 0f;
        for (var first = 0; first < items.Count; first += Columns)
            height += RowHeight(items, first, CellWidth(width)) + (first > 0 ? Spacing : 0);
        return Extent.Exactly(height);
    }

    private protected override void Arrange(List<UiRect> items, Box area)
    {
        var width = CellWidth(area.Size.X);
        var top = area.Max.Y;
        for (var first = 0; first < items.Count; first += Columns)
        {
            var height = RowHeight(items, first, width);
            var count = Math.Min(Columns, items.Count - first);
            var left = area.Min.X + Justify.Lead((Columns - count) * (width + Spacing));
            for (var column = 0; column < count; column++)
                items[first + column].Slot = Box.At(left + column * (width + Spacing), top - height, width, height);
            top -= height + Spacing;
        }
    }

    private float CellWidth(float width) => (width - Spacing * (Columns - 1)) / Columns;

    private float RowHeight(List<UiRect> items, int first, float cellWidth)
    {
        var tallest = 0f;
        for (var i = first; i < Math.Min(first + Columns, items.Count); i++)
            tallest = Math.Max(tallest, CellHeight ?? items[i].MeasureHeight(cellWidth).Preferred);
        return tallest;
    }
}
