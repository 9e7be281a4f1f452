using Billable.Firm.Rooms.Deliveries;

namespace Billable.Firm.Ui.Menus.StaffedRooms;

/// <summary>The delivery room's booths. The game does not use it.</summary>
public sealed class DeliveryRoomMenu : StationListMenu<DeliveryBoothController>;
