using Billable.Engine.Tree;
using Billable.Engine.Ui;

namespace Billable.Firm.Ui.Kit;

/// <summary>
/// The menu kit, for <c>using static</c>. Each piece builds an inert node and returns its main component, and takes
/// other pieces as its children, so a layout keeps a reference by assigning in place: <c>Row(menu.Fee = Number())</c>.
/// A null child is left out.
/// </summary>
public static partial class Pieces
{
    /// <summary>Side by side, centred on one line.</summary>
    public static StackLayout Row(params ReadOnlySpan<Component?> children) =>
        Make("Row", new StackLayout(Axis.Horizontal) { Spacing = Space.Normal, Align = Align.Center }, children);

    /// <summary>Side by side, all as wide and as tall as each other.</summary>
    public static StackLayout Split(params ReadOnlySpan<Component?> children)
    {
        foreach (var child in children)
            child?.Flex().Node.Element().PreferredWidth = null;
        return Row(children).Aligned(Align.Stretch);
    }

    /// <summary>From the top down, each the full width.</summary>
    public static StackLayout Column(params ReadOnlySpan<Component?> children) =>
        Make("Column", new StackLayout(Axis.Vertical) { Spacing = Space.Normal }, children);

    /// <summary>A column without gaps, for lines of text that belong together.</summary>
    public static StackLayout Lines(params ReadOnlySpan<Component?> children) =>
        Column(children).Gap(Space.None).Justified(Align.Center);

    public static GridLayout Grid(int columns, params ReadOnlySpan<Component?> children) =>
        Make("Grid", new GridLayout { Columns = columns, Spacing = Space.Normal }, children);

    /// <summary>A column of cards or list rows, which becomes two columns on a widened popup.</summary>
    public static GridLayout Cards(params ReadOnlySpan<Component?> children) =>
        Grid(1, children).Fitting(Widths.Popup - Space.Loose);

    /// <summary>One above the other in a narrow window; side by side and equally wide in a wide one.</summary>
    public static StackLayout Beside(Component first, Component second)
    {
        var stack = Column(first, second).Named("Beside");
        var firstShare = first.Node.Element().Flex;
        var secondShare = second.Node.Element().Flex;
        return stack.Adaptive(isWide =>
        {
            stack.Axis = isWide ? Axis.Horizontal : Axis.Vertical;
            first.Flex(isWide ? 1 : firstShare);
            second.Flex(isWide ? 1 : secondShare);
        });
    }

    /// <summary>Takes up the spare room of a row or column.</summary>
    public static UiRect Spacer() => Make("Spacer", new UiRect()).Flex();

    /// <summary>An unseen rectangle that fills its parent and arranges nothing: its children are pinned or fill it.</summary>
    public static UiRect Layer(params ReadOnlySpan<Component?> children) => Make("Layer", new UiRect(), children);

    /// <summary>Shows a column or grid, and scrolls when the menu has no room for all of it.</summary>
    public static ScrollView Scroll(Layout content) => WithBar(Make("Scroll", new ScrollView(), content).Flex());

    /// <summary>Shows a row, and scrolls sideways.</summary>
    public static ScrollView Shelf(StackLayout row) => WithBar(Make("Shelf", new ScrollView(Axis.Horizontal), row));

    /// <summary>Puts a component of the game's own on a fresh node.</summary>
    public static T Make<T>(string name, T component, params ReadOnlySpan<Component?> children)
        where T : Component => new Node(name).Add(component).With(children);

    private static ScrollView WithBar(ScrollView view) => view.With(ScrollBar.Build(view));
}
