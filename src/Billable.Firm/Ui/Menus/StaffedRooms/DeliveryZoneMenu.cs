using Billable.Firm.Rooms.Deliveries;

namespace Billable.Firm.Ui.Menus.StaffedRooms;

/// <summary>The menu of a delivery booth, whose card also chooses what the courier fetches. The game does not use it.</summary>
public sealed class DeliveryZoneMenu : CardStationMenu<DeliveryBoothController>
{
    protected override EmployeeZoneInfoWidget BuildCard() => DeliveryWorkerZoneInfoWidget.Build(nameof(DeliveryZoneMenu));
}
