using Billable.Engine.Injection;
using Billable.Firm.Menus.Construction;
using Billable.Firm.Menus.Skills;
using Billable.Firm.Rooms;

namespace Billable.Firm.Menus.Management;

/// <summary>Opens the vault's menu, from a tap on the vault or from the statistics button.</summary>
public sealed class ManagementRoomMenuController : ZoneMenuController<ManagementRoomMenu, ZodZoneController>
{
    [Inject] private readonly UIZonesAdapter _zonesAdapter = null!;

    public void OpenStatisticsTab() => Menu.OpenTab(ManagementRoomMenu.StatisticsTab);

    public void ShowStatistics()
    {
        if (_zonesAdapter.GetVaultController() is not { } vault)
            return;

        ShowMenu(vault);
        OpenStatisticsTab();
    }
}
