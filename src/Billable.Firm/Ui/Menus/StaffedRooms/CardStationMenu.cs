/*
 * Puts a worker's card at the head of a station's menu. Subclasses supply the card through
 * BuildCard; the layout stores it, so that must run before initialisation takes ownership or
 * Refresh hands it the zone.
 */
using Billable.Firm.Rooms.StaffedRooms;

namespace Billable.Firm.Ui.Menus.StaffedRooms;

/// <summary>A station's menu that is headed by the card of its worker.</summary>
public abstract class CardStationMenu<T> : StationMenu<T>
    where T : VendrelEmployeeZoneController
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
