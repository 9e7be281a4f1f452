/*
 * Measures and places children along one axis, with a fixed spacing between them. Measuring a
 * row's height and arranging either axis both rely on Share, which turns the available length into
 * one length per child. Share squeezes children when room is short and otherwise lets Grow hand
 * the surplus to the flexible ones. What neither can use comes back to Arrange, where Justify
 * turns it into the starting offset.
 */
namespace Billable.Engine.Ui;

/// <summary>A row from the left or a column from the top. Short of room, children give way down to their least size.</summary>
public sealed class StackLayout(Axis axis) : Layout
{
    public Axis Axis
    {
        get;
        set => SetLayout(ref field, value);
    } = axis;

    /// <summary>Where the children gather along the stack when none is flexible.</summary>
    public Align Justify
    {
        get;
        set => SetLayout(ref field, value);
    }

    /// <summary>Where each child sits across the stack. A child with a fixed size is centred instead of stretched.</summary>
    public Align Align
    {
        get;
        set => SetLayout(ref field, value);
    } = Align.Stretch;

    private protected override Extent MeasureWidth(List<UiRect> items)
    {
        var total = Axis == Axis.Horizontal ? Extent.Exactly(Gaps(items.Count)) : default;
        foreach (var item in items)
            total = Axis == Axis.Horizontal ? total + item.MeasureWidth() : Extent.Larger(total, item.MeasureWidth());
        return total;
    }

    private protected override Extent MeasureHeight(List<UiRect> items, float width)
    {
        if (Axis == Axis.Vertical)
        {
            var total = Extent.Exactly(Gaps(items.Count));
            foreach (var item in items)
                total += item.MeasureHeight(WidthInColumn(item, width));
            return total;
        }

        // A child's height may depend on its width, so the row's width is divided first, just as
        // Arrange will do it. The column width of 0 is not read for a row.
        Span<float> widths = stackalloc float[items.Count];
        Share(items, width, 0, widths);
        Extent tallest = default;
        for (var i = 0; i < items.Count; i++)
            tallest = Extent.Larger(tallest, items[i].MeasureHeight(widths[i]));
        return tallest;
    }

    private protected override void Arrange(List<UiRect> items, Box area)
    {
        Span<float> lengths = stackalloc float[items.Count];
        var size = area.Size;
        var along = Justify.Lead(Share(items, Axis == Axis.Horizontal ? size.X : size.Y, size.X, lengths));
        for (var i = 0; i < items.Count; i++)
        {
            var item = items[i];
            var length = lengths[i];
            if (Axis == Axis.Horizontal)
            {
                var align = AlignOf(item, item.Element?.PreferredHeight);
                var height = Across(align, item.MeasureHeight(length), size.Y);
                // Y grows upwards, so places are counted down from the top edge of the area.
                item.Slot = Box.At(area.Min.X + along, area.Max.Y - align.Lead(size.Y - height) - height, length, height);
            }
            else
            {
                var width = WidthInColumn(item, size.X);
                var lead = AlignOf(item, item.Element?.PreferredWidth).Lead(size.X - width);
                item.Slot = Box.At(area.Min.X + lead, area.Max.Y - along - length, width, length);
            }

            along += length + Spacing;
        }
    }

    /// <summary>
    /// Only Stretch may go below the least size; otherwise a child keeps its minimum even if that
    /// exceeds the room.
    /// </summary>
    private static float Across(Align align, Extent wanted, float room) =>
        align == Align.Stretch ? room : Math.Max(wanted.Min, Math.Min(wanted.Preferred, room));

    private static float FlexOf(UiRect item) => item.Element?.Flex ?? 0;

    private float Gaps(int count) => Spacing * Math.Max(count - 1, 0);

    /// <summary>
    /// The child's own choice wins over the rule for fixed sizes.
    /// </summary>
    private Align AlignOf(UiRect item, float? fixedSize) =>
        item.Element?.AlignSelf ?? (Align == Align.Stretch && fixedSize is not null ? Align.Center : Align);

    private float WidthInColumn(UiRect item, float room) =>
        Across(AlignOf(item, item.Element?.PreferredWidth), item.MeasureWidth(), room);

    /// <summary>Divides the length of the stack among the items, and returns what is left over.</summary>
    private float Share(List<UiRect> items, float length, float columnWidth, Span<float> lengths)
    {
        Span<float> least = stackalloc float[items.Count];
        var spare = length - Gaps(items.Count);
        var give = 0f;
        for (var i = 0; i < items.Count; i++)
        {
            var item = items[i];
            var wanted = Axis == Axis.Horizontal ? item.MeasureWidth() : item.MeasureHeight(WidthInColumn(item, columnWidth));
            least[i] = wanted.Min;
            // Flexible items start from their least size and so have nothing to give in a squeeze;
            // the others start from what they prefer.
            lengths[i] = FlexOf(item) > 0 ? wanted.Min : wanted.Preferred;
            spare -= lengths[i];
            give += lengths[i] - least[i];
        }

        if (spare >= 0)
            return Grow(items, spare, lengths);
        // For a length of 100 without spacing, items preferring 80 and 60 with minimums of 50 and
        // 40 lack 40 and can give 50. The squeeze is 0.8, which makes them 56 and 44. At the cap
        // of 1 all are at their minimum, and the result is negative if they still do not fit.
        var squeeze = give > 0 ? Math.Min(-spare / give, 1) : 0;
        for (var i = 0; i < items.Count; i++)
            lengths[i] = float.Lerp(lengths[i], least[i], squeeze);
        return spare + give * squeeze;
    }

    private static float Grow(List<UiRect> items, float spare, Span<float> lengths)
    {
        // An item whose least size is more than its share keeps that size, which lowers the others' share in turn.
        var unit = float.MaxValue;
        var sharers = -1;
        // Take a length of 100 and two items of flex 1 with minimums 80 and 10, so 10 is spare.
        // The first round gives a unit of 50, which drops the first item; the second gives 20, and
        // the third finds the same count and stops. They end at 80 and 20. The unit never rises,
        // so a dropped item does not return.
        while (true)
        {
            var room = spare;
            var flex = 0f;
            var count = 0;
            for (var i = 0; i < items.Count; i++)
            {
                if (FlexOf(items[i]) is > 0 and var share && lengths[i] <= unit * share)
                {
                    room += lengths[i];
                    flex += share;
                    count++;
                }
            }

            if (count == 0)
                return spare;
            if (count == sharers)
                break;
            unit = Math.Min(unit, room / flex);
            sharers = count;
        }

        for (var i = 0; i < items.Count; i++)
            lengths[i] = Math.Max(lengths[i], unit * FlexOf(items[i]));
        return 0;
    }
}
