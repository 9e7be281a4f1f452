/*
 * Shows one group of investigations as a heading over a grid of tiles, three to a row. Build makes
 * the nodes and names the grid as the parent for spawned tiles. SetData then stores the group with
 * its listener, spawns the tiles and sets the heading, while the overrides below supply the
 * elements and fill each tile.
 */
using Billable.Engine.Injection;
using Billable.Engine.Localisation;
using Billable.Engine.Tree;
using Billable.Engine.Ui;
using Billable.Firm.Progression.Investigations;
using Billable.Firm.Ui.Kit;
using Billable.Framework.Ui;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Ui.Menus.Investigations;

/// <summary>The tiles of one subtype, under its title.</summary>
public sealed class InvestigationsGroupWidget : WidgetsDisplayer<InvestigationSquareWidget, InvestigationController>
{
    [Inject]
    private readonly Localizer _texts = null!;

    private Label _titleLabel = null!;
    private IEnumerable<InvestigationController> _investigations = [];
    private IInvestigationWidgetEventsListener _listener = null!;

    public static Node Build()
    {
        var tiles = Grid(3);
        var group = new InvestigationsGroupWidget
        {
            WidgetTemplate = new Template(InvestigationSquareWidget.Build),
            WidgetParent = tiles.Node,
        };
        return Column(Section(group._titleLabel = Heading()), tiles).Gap(Space.Tight).Named("Group").As(group).Node;
    }

    /// <summary>
    /// Both fields are set before SpawnWidgets because the overrides read them. The heading uses
    /// the subtype alone, so "lab" asks for UI_INVESTIGATION_GROUP_LAB_NAME whether IsNew is true
    /// or false.
    /// </summary>
    public void SetData(
        IGrouping<(string Subtype, bool IsNew), InvestigationController> subtype,
        IInvestigationWidgetEventsListener listener
    )
    {
        _investigations = subtype;
        _listener = listener;
        SpawnWidgets();
        _titleLabel.Text = _texts.Get($"UI_INVESTIGATION_GROUP_{subtype.Key.Subtype.ToUpperInvariant()}_NAME", TextSheets.Ui);
    }

    protected override IEnumerable<InvestigationController> GetDependantElements() => _investigations;

    protected override void SetDataToSpawnedWidget(InvestigationSquareWidget tile, InvestigationController investigation) =>
        tile.SetData(investigation, _listener);

    protected override void TickInternal(float deltaTime) => TickWidgets(deltaTime);
}
