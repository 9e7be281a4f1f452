using Billable.Firm.Ui.Stack;
using Billable.Modules.Zones;

namespace Billable.Firm.Ui.Menus.Skills;

/// <summary>A menu that can read its subject again.</summary>
public interface IRefreshableMenu
{
    void Refresh();
}

/// <summary>Opens a room's menu on a room, and refreshes it while it shows.</summary>
public abstract class ZoneMenuController<TMenu, TZone> : MenuController<TMenu>
    where TMenu : ZodSkillZoneMenu<TZone>, IRefreshableMenu, new()
    where TZone : ZoneController
{
    public void ShowMenu(TZone zone)
    {
        Menu.SetZone(zone);
        ShowMenu();
    }

    public void TryRefresh()
    {
        if (IsVisible)
            Menu.Refresh();
    }
}
