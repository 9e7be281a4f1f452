using Billable.Firm.Rooms.StorageRooms;

namespace Billable.Firm.Ui.Menus.StaffedRooms;

/// <summary>The menu of a document station. The game does not use it.</summary>
public sealed class GeneratorZoneMenu : CardStationMenu<GeneratorZoneController>
{
    protected override EmployeeZoneInfoWidget BuildCard() => EmployeeZoneInfoWidget.Build();
}
