/*
 * Scrolls through a long list with a fixed handful of rows. Build makes one row more than fits in
 * view, Reload sets the content's height from the number of entries, and Arrange, on every late
 * update, moves rows that scrolled out to the entries that scrolled in. Build has to run before
 * Reload, since Arrange reads the scroll view that Build creates.
 */
using System.Numerics;
using Billable.Engine.Tree;
using Billable.Engine.Ui;
using Billable.Firm.Ui.Kit;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Templates.Menus;

/// <summary>A list of any length that makes only as many rows as can be seen, and fills them again as it scrolls.</summary>
public sealed class RecyclingList(float rowHeight, Func<Node> buildRow, Action<Node, int> fillRow) : Component
{
    private readonly List<(Node Node, int Index)> _rows = [];
    private readonly StackLayout _content = Column();
    private ScrollView _scroll = null!;
    private int _count;

    public RecyclingList Build(int visibleRows)
    {
        _scroll = Scroll(_content).Height(visibleRows * rowHeight);
        // The extra row fills the gap when the top and bottom rows are both cut by the edge.
        for (var i = 0; i <= visibleRows; i++)
        {
            var row = buildRow();
            row.Element().IgnoreLayout = true;
            var rect = row.Rect();
            rect.AnchorMin = Anchor.TopLeft;
            rect.AnchorMax = Anchor.TopRight;
            rect.Pivot = Anchor.Top;
            rect.SizeDelta = new Vector2(0, rowHeight - Space.Tight);
            _rows.Add((_content.Node.AddChild(row), -1));
        }

        return _scroll.As(this);
    }

    public void Reload(int count)
    {
        _count = count;
        var element = _content.Node.Element();
        element.MinHeight = count * rowHeight;
        element.PreferredHeight = count * rowHeight;
        Arrange(refillAll: true);
    }

    protected override void OnLateUpdate() => Arrange(refillAll: false);

    private void Arrange(bool refillAll)
    {
        // An entry's slot is its index modulo the number of rows: with 3 rows and first = 4,
        // entries 4, 5 and 6 use slots 1, 2 and 0, and scrolling on by one row refills only slot
        // 1.
        var first = Math.Max(0, (int)(_scroll.Offset / rowHeight));
        for (var index = first; index < first + _rows.Count; index++)
        {
            var (row, shown) = _rows[index % _rows.Count];
            if (shown == index && !refillAll)
                continue;

            _rows[index % _rows.Count] = (row, index);
            row.Name = $"Cell {index}";
            // Rows past the end are hidden and not filled, so fillRow gets no index beyond the
            // count.
            row.Active = index < _count;
            row.Rect().AnchoredPosition = new Vector2(0, -index * rowHeight);
            if (row.Active)
                fillRow(row, index);
        }
    }
}
