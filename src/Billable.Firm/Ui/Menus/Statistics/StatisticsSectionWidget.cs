/*
 * Puts a heading over a column of module cards and hides both together when there are no modules.
 */
using Billable.Firm.Ui.Kit;
using Billable.Firm.Ui.Kit.Lists;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Ui.Menus.Statistics;

/// <summary>A heading over a list of modules. It hides while it has none.</summary>
public sealed class StatisticsSectionWidget()
    : WidgetList<StatisticsModuleWidget, StatisticsModule>(
        StatisticsModuleWidget.Build,
        static (card, data) => card.SetData(data)
    )
{
    public static StatisticsSectionWidget Build(string titleKey)
    {
        var list = Column().Gap(Space.Tight);
        // The cards go into the inner column, while the widget sits on the outer one, so hiding
        // its node takes the heading along.
        return Column(Section(Heading(titleKey)), list)
            .Gap(Space.Tight)
            .As(new StatisticsSectionWidget { WidgetParent = list.Node });
    }

    public void SetData(IEnumerable<StatisticsModule> modules)
    {
        Show(modules);
        Node.Active = Widgets.Count > 0;
    }
}
