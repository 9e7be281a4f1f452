/*
 * Builds one figure in either of two layouts, and fills both through SetStatProvider. The build
 * methods create the widget, assign its labels and icon, and return its node, so a caller gets at
 * SetStatProvider through the StatDisplayer on that node.
 */
using Billable.Engine.Tree;
using Billable.Engine.Ui;
using Billable.Firm.Hud.Kit;
using Billable.Firm.Rooms.Stats;
using Billable.Framework.Ui;
using static Billable.Firm.Hud.Kit.Pieces;

namespace Billable.Firm.Menus.Statistics;

/// <summary>One figure: a tile with its icon, name and value, or only the icon and value where room is short.</summary>
public sealed class StatDisplayer : BaseWidget
{
    private Image _icon = null!;
    /// <summary>
    /// Null in the compact layout, which has no label for the name.
    /// </summary>
    private Label? _title;
    private Label _label = null!;

    public static Node Build()
    {
        var stat = new StatDisplayer();
        var lines = Lines(stat._title = Caption().MaxLines(1), stat._label = Heading().MaxLines(1));
        return Well(Row(stat._icon = Icon(size: IconSize.Small), lines.Flex()).Gap(Space.Tight))
            .Padded(Space.Tight).Tinted(Theme.Cream).Named("Stat").Width(0).Flex().As(stat).Node;
    }

    public static Node BuildCompact()
    {
        var stat = new StatDisplayer();
        return Row(stat._icon = Icon(size: IconSize.Tiny), stat._label = Body().MaxLines(1)).Gap(Space.Tight / 2).Named("Stat").As(stat).Node;
    }

    public void SetStatProvider(StatModel stat)
    {
        _icon.Sprite = stat.IconName;
        // In the compact layout the assignment is skipped, and the stat's title isn't even read.
        _title?.Text = stat.Title;
        _label.Text = stat.Value;
    }
}
