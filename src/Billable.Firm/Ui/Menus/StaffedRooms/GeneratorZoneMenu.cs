using Billable.Firm.Rooms.StorageRooms;
using Billable.Firm.Ui.Menus.Stations;

namespace Billable.Firm.Ui.Menus.StaffedRooms;

/// <summary>The menu of a document station. The game does not use it.</summary>
public sealed class GeneratorZoneMenu : CardStationMenu<GeneratorZoneController>
{
    protected override EmployeeZoneInfoWidget BuildCard() => EmployeeZoneInfoWidget.Build();
}
