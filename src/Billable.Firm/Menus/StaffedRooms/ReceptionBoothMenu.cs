using Billable.Engine.Injection;
using Billable.Engine.Tree;
using Billable.Firm.Hud.Kit;
using Billable.Firm.Menus.Construction;
using Billable.Firm.Menus.Skills;
using Billable.Firm.Menus.Stations;
using Billable.Firm.Rooms.Staffing;
using static Billable.Firm.Hud.Kit.Pieces;

namespace Billable.Firm.Menus.StaffedRooms;

/// <summary>The menu that a tap on any room of stations opens, with that room in view above it.</summary>
// TODO: the list of ambulances under the stations of an "Emergencies" room, once emergencies are built.
public sealed class ReceptionBoothMenu : StationListMenu<VendrelEmployeeZoneController>, IRefreshableMenu
{
    [Inject] private readonly RoomFraming _framing = null!;

    private Component _buildingInProgressContent = null!;

    public override void Refresh()
    {
        base.Refresh();
        _buildingInProgressContent.Node.Active = IsUnderConstruction;
    }

    protected override Component LayOutFooter() =>
        _buildingInProgressContent = Well(Row(Icon("icon_builder"), Body("UI_STAFFED_ROOM_BUILDING").Flex()));

    protected override void PreShow()
    {
        base.PreShow();
        _framing.Focus(Zone);
    }

    protected override void PreHide()
    {
        base.PreHide();
        _framing.Restore();
    }
}
