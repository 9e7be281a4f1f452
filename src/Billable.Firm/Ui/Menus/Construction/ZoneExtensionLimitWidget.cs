using Billable.Engine.Injection;
using Billable.Firm.Rooms;
using Billable.Firm.Ui.Kit;
using Billable.Framework.Ui;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Ui.Menus.Construction;

/// <summary>
/// A banner that spells out what a room's next level waits for. It hides itself when nothing is missing.
/// The game does not use it.
/// </summary>
public sealed class ZoneExtensionLimitWidget : BaseWidget
{
    [Inject]
    private readonly UIZonesAdapter _zones = null!;

    private AlertMessageWidget _message = null!;
    private ZodZoneController? _zone;

    public bool ShowWidgetAtMaxLevel { get; set; }

    public static ZoneExtensionLimitWidget Build()
    {
        var widget = new ZoneExtensionLimitWidget();
        return Well(widget._message = AlertMessageWidget.Build()).Hidden().As(widget);
    }

    public void SetData(ZodZoneController zone) => _zone = zone;

    public void Refresh()
    {
        Node.Active = _zone is not null && !_zones.AreZoneDependenciesMet(_zone) && (ShowWidgetAtMaxLevel || !_zone.IsAtMaxLevel);
        if (Node.Active)
            _message.ShowMessage(_zones.GetZoneDependencyTextLong(_zone!));
    }
}
