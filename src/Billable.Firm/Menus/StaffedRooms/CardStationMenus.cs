using Billable.Firm.Menus.Stations;
using Billable.Firm.Rooms.Deliveries;
using Billable.Firm.Rooms.Staffing;
using Billable.Firm.Rooms.Warehouses;

namespace Billable.Firm.Menus.StaffedRooms;

/// <summary>A station's menu that is headed by the card of its worker.</summary>
public abstract class CardStationMenu<T> : StationMenu<T> where T : VendrelEmployeeZoneController
{
    private EmployeeZoneInfoWidget _card = null!;

    public override void Refresh()
    {
        _card.SetData(Zone);
        base.Refresh();
    }

    protected abstract EmployeeZoneInfoWidget BuildCard();

    protected override void BuildLayout() => BuildSheet(_card = BuildCard());

    protected override void InitializeInternal()
    {
        base.InitializeInternal();
        Own(_card);
    }
}

/// <summary>The menu of a document station.</summary>
public sealed class GeneratorZoneMenu : CardStationMenu<GeneratorZoneController>
{
    protected override EmployeeZoneInfoWidget BuildCard() => EmployeeZoneInfoWidget.Build();
}

/// <summary>The menu of a delivery booth, whose card also chooses what the courier fetches.</summary>
public sealed class DeliveryZoneMenu : CardStationMenu<DeliveryBoothController>
{
    protected override EmployeeZoneInfoWidget BuildCard() => DeliveryWorkerZoneInfoWidget.Build(nameof(DeliveryZoneMenu));
}
