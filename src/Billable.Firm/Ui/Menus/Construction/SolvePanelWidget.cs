/*
 * Names the first unmet requirement of a zone's next level and sends the player to it through
 * ISolveService. Build leaves the panel hidden, and its host decides when it is visible. SetData
 * only stores the zone, so Refresh has to follow before the message is right.
 */
using Billable.Engine.Injection;
using Billable.Firm.Rooms;
using Billable.Firm.Rooms.ProblemSolving;
using Billable.Firm.Ui.Kit;
using Billable.Firm.Ui.Kit.Buttons;
using Billable.Framework.Ui;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Ui.Menus.Construction;

/// <summary>What a room's next level waits for, and a button that leads there.</summary>
public sealed class SolvePanelWidget : BaseWidget
{
    [Inject]
    private readonly ISolveService _solver = null!;

    [Inject]
    private readonly UIZonesAdapter _zones = null!;

    private ZonesLevelWidget _level = null!;
    private AlertMessageWidget _requirement = null!;
    private SolvableButton _solve = null!;
    private ZodZoneController? _zone;

    public static SolvePanelWidget Build(string menu)
    {
        var widget = new SolvePanelWidget();
        return Row(
                Lines(widget._level = ZonesLevelWidget.Build(), widget._requirement = AlertMessageWidget.Build()).Flex(),
                widget._solve = Button(new SolvableButton(), $"{menu}_Solve", Theme.Action, ButtonText("UI_SHOW_ME"))
                    .Width(Widths.Price)
            )
            .Named("Requirement")
            .Hidden()
            .As(widget);
    }

    public void SetData(ZodZoneController zone)
    {
        _zone = zone;
        _level.SetData(zone);
    }

    public void Refresh()
    {
        if (_zone is null)
            return;
        // A room that is not built yet has no level to show, and only the requirement remains.
        _level.Node.Active = _zone.IsBuilt;
        _level.Refresh();
        // The text is empty when nothing is unmet, so the host should show the panel only for a
        // blocked room.
        _requirement.ShowMessage(_zones.GetZoneDependencyTextShort(_zone));
    }

    /// <summary>
    /// The click passes on the zone's id and the service works out where to go. The zone has to be
    /// set by then.
    /// </summary>
    protected override void InitializeInternal() => Wire(_solve, () => _solver.FocusOnZoneDependency(_zone!.Model.Id));
}
