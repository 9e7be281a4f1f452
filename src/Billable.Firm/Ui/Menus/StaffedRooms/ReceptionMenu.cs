/*
 * Shows one station of any kind, with its worker line, its figures and, for a delivery booth, the
 * choice of document. Refresh passes the current zone to the widgets again each time, so nothing
 * is bound elsewhere. The menu listens to the chooser, and a changed document refreshes only the
 * badge and the chooser.
 */
using Billable.Firm.Rooms.Deliveries;
using Billable.Firm.Rooms.StaffedRooms;
using Billable.Firm.Ui.Kit;
using Billable.Firm.Ui.Menus.Construction;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Ui.Menus.StaffedRooms;

/// <summary>The menu of any one station: its worker and figures and, for a delivery booth, what it fetches.</summary>
public sealed class ReceptionMenu
    : StationMenu<VendrelEmployeeZoneController>,
        IDeliveryBoothChooseDocumentToRetrieveWidgetListener
{
    private EmployeeZoneInfoWidgetInner _worker = null!;
    private ZoneStatsWidget _stats = null!;
    private DeliveryDocumentToRetrieveWidget _document = null!;
    private DeliveryBoothChooseDocumentToRetrieveWidget _chooseDocument = null!;

    public override void Refresh()
    {
        base.Refresh();
        _worker.SetData(Zone);
        _stats.SetData(Zone);

        // Only a real change may switch the arrows off and on, or it would cancel a press on one.
        var booth = Zone as DeliveryBoothController;
        // False for a station that is no booth, which hides both document widgets.
        var canChoose = booth is not null && ZonesAdapter.DeliveryBoothCanUseChooseDocumentToRetrieve(booth);
        _document.Node.Active = canChoose;
        _chooseDocument.Node.Active = canChoose;
        // Past this check the booth is not null.
        if (canChoose)
        {
            _document.SetData(booth);
            _chooseDocument.SetData(booth, this);
            OnDocumentToRetrieveChanged();
        }
    }

    public void OnDocumentToRetrieveChanged()
    {
        // This sets the badge's visibility again by its own rule, so the badge shows only if the
        // booth can both choose and show a document.
        _document.Refresh();
        // Always true here, as the chooser is active only when Refresh found that the booth can
        // use it.
        _chooseDocument.Refresh(canUse: true);
    }

    protected override void BuildLayout() =>
        BuildSheet(
            Row((_worker = EmployeeZoneInfoWidgetInner.Build()).Flex(), _document = DeliveryDocumentToRetrieveWidget.Build()),
            _stats = ZoneStatsWidget.Build(),
            _chooseDocument = DeliveryBoothChooseDocumentToRetrieveWidget.Build(nameof(ReceptionMenu))
        );

    protected override void InitializeInternal()
    {
        base.InitializeInternal();
        Own(_stats);
        Own(_worker);
        Own(_document);
        Own(_chooseDocument);
    }
}
