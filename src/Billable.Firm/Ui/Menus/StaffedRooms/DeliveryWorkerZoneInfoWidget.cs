/*
 * Adds to the employee card a badge with the document to fetch and a chooser for it. The base's
 * SetData stores the station, hands it to SetDataInternal here and then refreshes. The card gives
 * itself to the chooser as listener, and a reported change refreshes the whole card.
 */
using Billable.Firm.Rooms.Deliveries;
using Billable.Firm.Rooms.StaffedRooms;
using Billable.Firm.Ui.Kit;

namespace Billable.Firm.Ui.Menus.StaffedRooms;

/// <summary>A delivery booth's card, with the choice of what its courier fetches.</summary>
public sealed class DeliveryWorkerZoneInfoWidget : EmployeeZoneInfoWidget, IDeliveryBoothChooseDocumentToRetrieveWidgetListener
{
    private DeliveryDocumentToRetrieveWidget _badge = null!;
    private DeliveryBoothChooseDocumentToRetrieveWidget _chooser = null!;

    public static DeliveryWorkerZoneInfoWidget Build(string menu)
    {
        var card = new DeliveryWorkerZoneInfoWidget();
        return card.LayOutCard(
                card.LayOutWorker(card._badge = DeliveryDocumentToRetrieveWidget.Build()),
                card._chooser = DeliveryBoothChooseDocumentToRetrieveWidget.Build(menu)
            )
            .As(card);
    }

    public void OnDocumentToRetrieveChanged() => Refresh();

    protected override void SetDataInternal(ZodEmployeeZoneController station)
    {
        // A station that is no delivery booth becomes null here, which hides the badge and, with
        // it, the chooser.
        _badge.SetData(station as DeliveryBoothController);
        _chooser.SetData(station as DeliveryBoothController, this);
    }

    protected override void RefreshInternal(ZodEmployeeZoneController station)
    {
        base.RefreshInternal(station);
        _badge.Refresh();
        // Must follow the badge's Refresh, which has just decided whether the badge is active.
        _chooser.Node.Active = _badge.Node.Active;
        _chooser.Refresh(
            station is DeliveryBoothController booth && ZonesAdapter.DeliveryBoothCanUseChooseDocumentToRetrieve(booth)
        );
    }

    protected override void InitializeInternal()
    {
        // The base takes ownership of the figures, so this call has to stay.
        base.InitializeInternal();
        Own(_badge);
        Own(_chooser);
    }
}
