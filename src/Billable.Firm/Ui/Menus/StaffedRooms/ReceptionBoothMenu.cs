/*
 * Extends the station list with widgets for certain room types, a notice during construction and a
 * camera framing of the room. Layout creates the widgets for each type, and each refresh activates
 * only those that match the room's type. PreShow frames the room and PreHide restores the view.
 * When a station's menu opens on top, the controller calls StepAside, and regaining the focus
 * fades this menu in again.
 */
using Billable.Engine.Injection;
using Billable.Engine.Tree;
using Billable.Engine.Tweens;
using Billable.Engine.Ui;
using Billable.Firm.Rooms;
using Billable.Firm.Rooms.StaffedRooms;
using Billable.Firm.Ui.Kit;
using Billable.Firm.Ui.Menus.Construction;
using Billable.Firm.Ui.Menus.Emergencies;
using Billable.Framework.Ui;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Ui.Menus.StaffedRooms;

/// <summary>The menu that a tap on any room of stations opens, with that room in view above it.</summary>
public sealed class ReceptionBoothMenu : StationListMenu<VendrelEmployeeZoneController>
{
    [Inject]
    private readonly RoomFraming _framing = null!;

    private Component _buildingInProgressContent = null!;
    /// <summary>
    /// Filled by LayOutAboveStations, and empty until then.
    /// </summary>
    private ZoneWidgetsData[] _zoneWidgetsData = [];
    private Tween? _fade;

    /// <summary>Fades out until it has the focus again, or it would peep out from behind a station's shorter sheet.</summary>
    public void StepAside() => FadeTo(0);

    public override void Refresh()
    {
        base.Refresh();
        // The base hides the station list under the same condition, so this notice takes its
        // place.
        _buildingInProgressContent.Node.Active = IsUnderConstruction;
        foreach (var (zoneType, widgets) in _zoneWidgetsData)
        {
            foreach (var widget in widgets)
            {
                // Widgets of other room types are switched off and not refreshed.
                widget.Node.Active = zoneType == Zone.ZoneType;
                if (widget.Node.Active)
                    widget.Refresh();
            }
        }
    }

    protected override Component[] LayOutAboveStations()
    {
        var vehicles = AmbulancesTravelWidget.BuildCard(nameof(ReceptionBoothMenu));
        var arrivals = ArrivalsWidget.Build();
        _zoneWidgetsData =
        [
            new ZoneWidgetsData(ZodZonesConstants.EMERGENCIES_TYPE, [vehicles]),
            new ZoneWidgetsData(ZodZonesConstants.RECEPTION_TYPE, [arrivals]),
        ];
        // Both are laid out whatever the room, since one menu serves all types; Refresh decides
        // which one shows.
        return [vehicles, arrivals];
    }

    protected override void InitializeInternal()
    {
        base.InitializeInternal();
        // Relies on the layout having filled the array, or the widgets would have no owner.
        foreach (var widget in _zoneWidgetsData.SelectMany(data => data.Widgets))
            Own(widget);
    }

    protected override Component LayOutFooter() =>
        _buildingInProgressContent = Well(Row(Icon("icon_builder"), Body("UI_STAFFED_ROOM_BUILDING").Flex()));

    protected override void PreShow()
    {
        base.PreShow();
        // Stations at level 0 do not count. Levels 2, 0 and 0 give a count of 1 and the short
        // sheet; levels 2, 1 and 0 give 2 and the tall one.
        var isShort = Zone.Hierarchy.Children.Count(station => station.Model.Level > 0) <= 1;
        _framing.Focus(Zone, isShort ? RoomFraming.OverShortSheet : RoomFraming.OverTallSheet);
    }

    protected override void PreHide()
    {
        base.PreHide();
        _framing.Restore();
    }

    protected override void GainFocusInternal()
    {
        base.GainFocusInternal();
        FadeTo(1);
    }

    private void FadeTo(float alpha)
    {
        // Stops a fade still running, or both would set the alpha at once.
        _fade?.Kill();
        _fade = Node.Group().TweenAlpha(alpha, UIAnimations.StandardDuration);
    }
}
