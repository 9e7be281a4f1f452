/*
 * Lets the player choose which documents a delivery booth fetches, and supplies the icon and text
 * of the choice. The choice lives in the booth's model, and ChangeDocumentToRetrieve moves it
 * through the kinds that IsAvailable accepts. Two separate conditions guard the control: showing
 * it takes a built archive storage room, while using it takes an unlocked investigation.
 */
using Billable.Framework.Ui;
using Billable.Engine.Injection;
using Billable.Engine.Ui;
using Billable.Firm.Core.Cities;
using Billable.Firm.Hud.Formatting;
using Billable.Firm.Progression.Investigations;
using Billable.Firm.Rooms.Deliveries;
using Billable.Firm.Rooms.Warehouses;
using static Billable.Firm.Rooms.ZodZonesConstants;
using Kind = Billable.Firm.Rooms.Deliveries.eDocumentsToRetrieve;

namespace Billable.Firm.Menus.Construction;

// Which documents a delivery booth fetches.
public sealed partial class UIZonesAdapter
{
    [Inject] private readonly IVendrelDependantDataProvider _ids = null!;
    [Inject] private readonly IInvestigationSystem _investigations = null!;

    // Each building does its own research.
    private string DeliveryControlInvestigationId => _ids.GetIdByCurrentVendrel("DELIVERY_CONTROL");

    public bool DeliveryBoothCanShowDocumentToRetrieve(DeliveryBoothController booth) => booth.IsBuilt && IsAvailable(Kind.ARCHIVE);

    public bool DeliveryBoothCanUseChooseDocumentToRetrieve(DeliveryBoothController booth) =>
        booth.IsBuilt && _investigations.IsInvestigationUnlocked(DeliveryControlInvestigationId);

    public string GetAlertMessageForDeliveryControlInvestigation() =>
        GetInvestigationDependencyTextFromInvestigationId(Short, DeliveryControlInvestigationId);

    /// <summary>Steps round the kinds whose storage room is built.</summary>
    public void ChangeDocumentToRetrieve(DeliveryBoothController booth, bool forward)
    {
        // GetValues orders the kinds by their numeric value, which sets the order of the steps.
        // ALL needs no storage room, so the array is never empty.
        var kinds = Array.FindAll(Enum.GetValues<Kind>(), IsAvailable);
var model = ModelOf(booth);
        // IndexOf gives -1 when the stored kind is not available; Max then makes the step start
        // from the first kind.
        var current = Math.Max(Array.IndexOf(kinds, model.DocumentsToRetrieve), 0);
        // Mod wraps at both ends: with three kinds, one step back from index 0 is -1, which
        // becomes 2. The % operator would keep -1 and index outside the array.
        model.DocumentsToRetrieve = kinds[(current + (forward ? 1 : -1)).Mod(kinds.Length)];
    }

    /// <summary>
    /// The name comes from the enum member, so ARCHIVE gives icon_resource_archive and a new kind
    /// needs an icon to match.
    /// </summary>
    public Sprite GetDeliveryBoothDocumentToRetrieveSprite(DeliveryBoothController booth) =>
        $"icon_resource_{ModelOf(booth).DocumentsToRetrieve}".ToLowerInvariant();

    public string GetDeliveryBoothDocumentToRetrieveLocalization(DeliveryBoothController booth) =>
        _texts.Get($"UI_DELIVERY_BOOTH_RETRIEVE_{ModelOf(booth).DocumentsToRetrieve}", TextSheets.Ui);

    private static DeliveryBoothModel ModelOf(DeliveryBoothController booth) => (DeliveryBoothModel)booth.Model;

    private bool IsAvailable(Kind kind) => kind switch
    {
        Kind.PARALEGAL => HasStorage(PARALEGAL_STORAGE_TYPE),
        Kind.ARCHIVE => HasStorage(ARCHIVE_STORAGE_TYPE),
        Kind.DETECTIVE => HasStorage(DETECTIVE_STORAGE_TYPE),
        _ => kind == Kind.ALL,
    };

    private bool HasStorage(string zoneType) =>
        _zones.FindFirst<StorageRoomController>(room => room.IsBuilt && room.ZoneType == zoneType) is not null;
}
