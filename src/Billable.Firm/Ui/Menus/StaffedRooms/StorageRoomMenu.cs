using Billable.Engine.Tree;
using Billable.Engine.Ui;
using Billable.Firm.Rooms.StorageRooms;
using Billable.Firm.Ui.Kit;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Ui.Menus.StaffedRooms;

/// <summary>A storage room's desks, and how full its shelves are. The game does not use it.</summary>
public sealed class StorageRoomMenu : StationListMenu<GeneratorZoneController>
{
    private Label _fill = null!;

    public override void Refresh()
    {
        base.Refresh();
        _fill.Text = $"{Zone.Storage.GetTotalStoredElements()}/{Zone.Storage.Capacity}";
    }

    protected override Component LayOutHeaderFigure() =>
        Pill(Theme.Slate, Icon("icon_docs", IconSize.Tiny), Lines(Tag("UI_IN_STOCK"), _fill = Tag()));
}
