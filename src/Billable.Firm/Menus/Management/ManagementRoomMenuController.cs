using Billable.Firm.Menus.Skills;
using Billable.Firm.Rooms;

namespace Billable.Firm.Menus.Management;

/// <summary>Opens the vault's menu, from a tap on the vault or from the statistics button.</summary>
public sealed class ManagementRoomMenuController : ZoneMenuController<ManagementRoomMenu, ZodZoneController>
{
    public void OpenStatisticsTab() => Menu.OpenTab(ManagementRoomMenu.StatisticsTab);
}
