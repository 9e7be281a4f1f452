/*
 * Hands the zone to the menu before the ShowMenu without parameters opens it, as the menu needs
 * its zone when it shows.
 */
using Billable.Firm.Ui.Stack;
using Billable.Modules.Zones;

namespace Billable.Firm.Ui.Menus.Rooms;

/// <summary>Opens a room's menu on a room.</summary>
public abstract class ZoneMenuController<TMenu, TZone> : MenuController<TMenu>
    where TMenu : ZodSkillZoneMenu<TZone>, new()
    where TZone : ZoneController
{
    public void ShowMenu(TZone zone)
    {
        Menu.SetZone(zone);
        ShowMenu();
    }
}
