using Billable.Engine.Tweens;
using Billable.Firm.Hud.MenuStack;
using Billable.Firm.Rooms.Offices;

namespace Billable.Firm.Menus.Offices;

/// <summary>Opens the office menu on a room, and answers the buttons of its lawyer tab.</summary>
public sealed class OfficeRoomMenuController : MenuController<OfficeRoomMenu>
{
    public OfficeRoomController OfficeRoomController => Menu.Zone;

    public Sequence ShowMenu(OfficeRoomController office)
    {
        Menu.SetData(office);
        return ShowMenu();
    }

    public void TryRefresh()
    {
        if (IsVisible)
            Menu.Refresh();
    }
}
