/*
 * Shows the sprite of the document that a delivery booth is set to fetch. SetData only stores the
 * booth, or null for another kind of station; nothing changes on screen until the owner calls
 * Refresh.
 */
using Billable.Engine.Injection;
using Billable.Engine.Ui;
using Billable.Firm.Rooms.Deliveries;
using Billable.Firm.Ui.Kit;
using Billable.Firm.Ui.Menus.Construction;
using Billable.Framework.Ui;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Ui.Menus.StaffedRooms;

/// <summary>A badge with the kind of document that a booth fetches. Hidden while the firm makes only one kind.</summary>
public sealed class DeliveryDocumentToRetrieveWidget : BaseWidget
{
    [Inject]
    private readonly UIZonesAdapter _zones = null!;

    private Image _icon = null!;
    private DeliveryBoothController? _booth;

    public static DeliveryDocumentToRetrieveWidget Build()
    {
        var badge = new DeliveryDocumentToRetrieveWidget();
        return Pill(Theme.Cream, badge._icon = Icon(size: IconSize.Tiny))
            .Padded(Space.Tight / 2)
            .Named("Fetches")
            .Hidden()
            .As(badge);
    }

    public void SetData(DeliveryBoothController? booth) => _booth = booth;

    public void Refresh()
    {
        // A null booth hides the badge, so a card for any kind of station can carry one.
        Node.Active = _booth is not null && _zones.DeliveryBoothCanShowDocumentToRetrieve(_booth);
        // The sprite is set even while the badge is hidden. Without a booth the old one stays,
        // unseen.
        if (_booth is not null)
            _icon.Sprite = _zones.GetDeliveryBoothDocumentToRetrieveSprite(_booth);
    }

    protected override void DisposeInternal() => _booth = null;
}
