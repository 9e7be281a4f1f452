/*
 * Splits the content width into equal columns and stacks the children in rows from the top down.
 * Measuring and arranging share ColumnsIn, CellWidth and RowHeight, so the same width gives the
 * same rows in both. The width they take is the whole content area's, not a cell's.
 */
namespace Billable.Engine.Ui;

/// <summary>Equal columns filled row by row from the top left. A row is as tall as its tallest cell.</summary>
public sealed class GridLayout : Layout
{
    public int Columns
    {
        get;
        // At least 1, since the row loops step by the column count and CellWidth divides by it.
        set => SetLayout(ref field, Math.Max(value, 1));
    } = 2;

    /// <summary>Adds columns for as long as each stays this wide.</summary>
    public float? MinCellWidth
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
        // No width is known yet, so this counts Columns alone, without those MinCellWidth may add.
        return new Extent(widest.Min * Columns, widest.Preferred * Columns) + Extent.Exactly(Spacing * (Columns - 1));
    }

    private protected override Extent MeasureHeight(List<UiRect> items, float width)
    {
        var columns = ColumnsIn(width);
        var height = 0f;
        for (var first = 0; first < items.Count; first += columns)
            height += RowHeight(items, first, width) + (first > 0 ? Spacing : 0);
        return Extent.Exactly(height);
    }

    private protected override void Arrange(List<UiRect> items, Box area)
    {
        var columns = ColumnsIn(area.Size.X);
        var width = CellWidth(area.Size.X);
        var top = area.Max.Y;
        for (var first = 0; first < items.Count; first += columns)
        {
            var height = RowHeight(items, first, area.Size.X);
            var count = Math.Min(columns, items.Count - first);
            // With 3 columns of 100, gaps of 10 and one item left, 220 is spare, and Center starts
            // the item at 110, the middle column.
            var left = area.Min.X + Justify.Lead((columns - count) * (width + Spacing));
            for (var column = 0; column < count; column++)
                items[first + column].Slot = Box.At(left + column * (width + Spacing), top - height, width, height);
            top -= height + Spacing;
        }
    }

    /// <summary>
    /// The extra Spacing is there because n cells have n - 1 gaps: for 320 wide, cells of 100 and
    /// gaps of 10, 330 / 110 gives 3. Columns still wins when its cells come out narrower than
    /// MinCellWidth.
    /// </summary>
    private int ColumnsIn(float width) =>
        MinCellWidth is { } least ? Math.Max(Columns, (int)((width + Spacing) / (least + Spacing))) : Columns;

    private float CellWidth(float width) => ((width + Spacing) / ColumnsIn(width)) - Spacing;

    private float RowHeight(List<UiRect> items, int first, float width)
    {
        var tallest = 0f;
        // The last row may be short, so the end is capped at the item count.
        for (var i = first; i < Math.Min(first + ColumnsIn(width), items.Count); i++)
            tallest = Math.Max(tallest, CellHeight ?? items[i].MeasureHeight(CellWidth(width)).Preferred);
        return tallest;
    }
}
