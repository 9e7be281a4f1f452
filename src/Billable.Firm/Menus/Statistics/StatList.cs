/*
 * Lays out a row of stat widgets, one for each model handed to Show. The base class spawns them
 * from the template that Of sets, reads the models through GetDependantElements and binds each
 * through SetDataToSpawnedWidget.
 */
using Billable.Engine.Tree;
using Billable.Firm.Hud.Kit;
using Billable.Firm.Rooms.Stats;
using Billable.Framework.Ui;

namespace Billable.Firm.Menus.Statistics;

/// <summary>A row of figures.</summary>
public sealed class StatList : WidgetsDisplayer<StatDisplayer, StatModel>
{
    private IReadOnlyList<StatModel> _stats = [];

    /// <summary>Tiles of equal width.</summary>
    public static StatList Build() => Of(StatDisplayer.Build, Space.Tight);

    public static StatList BuildCompact() => Of(StatDisplayer.BuildCompact, Space.Normal);

    public void Show(IReadOnlyList<StatModel> stats)
    {
        // Stored before spawning, because GetDependantElements reads this field while the widgets
        // are made.
        _stats = stats;
        SpawnWidgets();
    }

    protected override IEnumerable<StatModel> GetDependantElements() => _stats;

    protected override void SetDataToSpawnedWidget(StatDisplayer spawnedWidget, StatModel dependantElement) =>
        spawnedWidget.SetStatProvider(dependantElement);

    private static StatList Of(Func<Node> build, float gap) =>
        Pieces.Row().Gap(gap).Named("Stats").As(new StatList { WidgetTemplate = new Template(build) });
}
