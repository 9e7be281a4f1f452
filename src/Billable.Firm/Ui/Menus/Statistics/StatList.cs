/*
 * Offers a row of figures in a roomy and a compact form, which differ only in the node builder and
 * the gap; both fill their figures through SetStatProvider.
 */
using Billable.Engine.Tree;
using Billable.Firm.Rooms.Statistics;
using Billable.Firm.Ui.Kit;
using Billable.Firm.Ui.Kit.Lists;

namespace Billable.Firm.Ui.Menus.Statistics;

/// <summary>A row of figures.</summary>
public sealed class StatList(Func<Node> build)
    : WidgetList<StatDisplayer, StatModel>(build, static (figure, stat) => figure.SetStatProvider(stat))
{
    /// <summary>Tiles of equal width.</summary>
    public static StatList Build() => Of(StatDisplayer.Build, Space.Tight);

    public static StatList BuildCompact() => Of(StatDisplayer.BuildCompact, Space.Normal);

    private static StatList Of(Func<Node> build, float gap) => Pieces.Row().Gap(gap).Named("Stats").As(new StatList(build));
}
