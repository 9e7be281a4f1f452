using Billable.Engine.Injection;
using Billable.Firm.Rooms;
using Billable.Firm.Ui.Menus.Construction;
using Billable.Firm.Ui.Menus.Skills;

namespace Billable.Firm.Ui.Menus.Management;

/// <summary>Opens the vault's menu, from a tap on the vault or from the statistics button.</summary>
public sealed class ManagementRoomMenuController : ZoneMenuController<ManagementRoomMenu, ZodZoneController>
{
    [Inject]
    private readonly UIZonesAdapter _zonesAdapter = null!;

    public void OpenStatisticsTab() => Menu.OpenTab(ManagementRoomMenu.StatisticsTab);

    public void ShowStatistics()
    {
        if (_zonesAdapter.GetVaultController() is not { } vault)
            return;

        ShowMenu(vault);
        OpenStatisticsTab();
    }
}
