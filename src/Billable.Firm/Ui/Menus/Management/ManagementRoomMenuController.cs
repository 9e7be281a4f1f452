using Billable.Firm.Rooms;
using Billable.Firm.Ui.Menus.Construction;
using Billable.Firm.Ui.Menus.Rooms;

namespace Billable.Firm.Ui.Menus.Management;

/// <summary>Opens the vault's menu, from a tap on the vault, from the statistics button or from the top bar.</summary>
public sealed class ManagementRoomMenuController(UIZonesAdapter zones) : ZoneMenuController<ManagementRoomMenu, ZodZoneController>
{
    public void OpenStatisticsTab() => Menu.OpenTab(ManagementRoomMenu.StatisticsTab);

    public void ShowStatistics()
    {
        if (ShowVault())
            OpenStatisticsTab();
    }

    /// <summary>False in a building without a vault.</summary>
    public bool ShowVault()
    {
        if (zones.GetVaultController() is not { } vault)
            return false;

        ShowMenu(vault);
        return true;
    }
}
