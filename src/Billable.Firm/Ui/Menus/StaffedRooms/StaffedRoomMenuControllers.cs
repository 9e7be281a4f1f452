using Billable.Engine.Injection;
using Billable.Engine.Routines;
using Billable.Firm.Rooms;
using Billable.Firm.Rooms.Deliveries;
using Billable.Firm.Rooms.StaffedRooms;
using Billable.Firm.Rooms.StorageRooms;
using Billable.Firm.Ui.Menus.Rooms;
using Billable.Firm.Ui.Stack;
using Billable.Modules.Zones;

namespace Billable.Firm.Ui.Menus.StaffedRooms;

/// <summary>Opens the menu of a room of stations, and leads on from its cards.</summary>
public sealed class ReceptionBoothMenuController
    : ZoneMenuController<ReceptionBoothMenu, ZodZoneController>,
        IEmployeeStorageRoomMenuEventsListener
{
    [Inject]
    private readonly ZodUISystem _ui = null!;

    public void OnGoToGeneratorButtonClick(ZoneController zone)
    {
        if (IsVisible)
            Menu.StepAside();
        _ui.ReceptionMenuController.ShowMenu((VendrelEmployeeZoneController)zone);
    }

    public void OnGoToEmergencyButtonClicked() => GoToEmergency().Forget();

    private async Future GoToEmergency()
    {
        while (_ui.CurrentMenuInStack is not null)
            await _ui.HideTopMostMenuAsync();

        _ui.EmergenciesMenuController.ShowCurrentEmergency();
    }
}

/// <summary>Opens the menu of one station.</summary>
public sealed class ReceptionMenuController : ZoneMenuController<ReceptionMenu, VendrelEmployeeZoneController>;

/// <summary>Opens the card-headed menu of a document station.</summary>
public sealed class GeneratorZoneMenuController : ZoneMenuController<GeneratorZoneMenu, GeneratorZoneController>;

/// <summary>Opens the card-headed menu of a delivery booth.</summary>
public sealed class DeliveryZoneMenuController : ZoneMenuController<DeliveryZoneMenu, DeliveryBoothController>;
