/*
 * Puts a heading over a column of module cards and hides both when there are no cards. SetData
 * keeps the modules, spawns a card for each and then sets the visibility.
 */
using Billable.Engine.Tree;
using Billable.Firm.Hud.Kit;
using Billable.Framework.Ui;
using static Billable.Firm.Hud.Kit.Pieces;

namespace Billable.Firm.Menus.Statistics;

/// <summary>A heading over a list of modules. It hides while it has none.</summary>
public sealed class StatisticsSectionWidget : WidgetsDisplayer<StatisticsModuleWidget, StatisticsModule>
{
    private IEnumerable<StatisticsModule> _modules = [];

    public static StatisticsSectionWidget Build(string titleKey)
    {
        var list = Column().Gap(Space.Tight);
        // WidgetParent is the inner column, so cards are spawned below the heading and not beside
        // it.
        return Column(Section(Heading(titleKey)), list).Gap(Space.Tight).As(
            new StatisticsSectionWidget { WidgetTemplate = new Template(StatisticsModuleWidget.Build), WidgetParent = list.Node });
    }

    public void SetData(IEnumerable<StatisticsModule> modules)
    {
        _modules = modules;
        SpawnWidgets();
        // Runs after spawning, since the count must be that of the new cards.
        Node.Active = Widgets.Count > 0;
    }

    protected override IEnumerable<StatisticsModule> GetDependantElements() => _modules;

    protected override void SetDataToSpawnedWidget(StatisticsModuleWidget spawnedWidget, StatisticsModule dependantElement) =>
        spawnedWidget.SetData(dependantElement);
}
