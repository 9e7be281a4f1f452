/*
 * Runs a courier's booth as a staffed room whose storage stands for the load in hand. Adding and
 * removing go straight to that storage, which applies the limits and tells its listener. The
 * choice of rooms to fetch from lives in the model, and is copied to the save record and back.
 */
using Billable.Firm.People.Staff.Deliveries;
using Billable.Firm.Rooms.Saves;
using Billable.Firm.Rooms.StaffedRooms;
using Billable.Modules.Zones;

namespace Billable.Firm.Rooms.Deliveries;

/// <summary>A courier's post. Its storage is the load that they carry.</summary>
public sealed class DeliveryBoothController : VendrelEmployeeZoneController
{
    public const string GHOST_BOOTH_TEMPLATE = "GHOST_DELIVERY_BOOTH";

    /// <summary>
    /// The model must have been created as a DeliveryBoothModel, or this cast throws.
    /// </summary>
    public DeliveryBoothModel DeliveryBoothModel => (DeliveryBoothModel)Model;

    public bool IsEmpty => Storage.IsEmpty;

    public bool IsFull => Storage.IsFull;

    public int SpaceLeft => Storage.StillAvailable;

    public bool CanDistributeElements => IsBuilt && Employee.AssociatedEmployee is not null;

    /// <summary>
    /// True does not mean that the whole amount went in: the storage takes what fits, and
    /// StoredElements shows the result.
    /// </summary>
    public bool TryAddElement(string documentId, int amount) => Storage.TryAddElement(documentId, amount);

    public bool TryRemoveElement(string documentId, int amount) => Storage.TryRemoveElement(documentId, amount);

    public int RemoveMaxElementsPossible(string documentId, int maxAmount) =>
        Storage.RemoveMaxElementsPossible(documentId, maxAmount);

    /// <summary>
    /// Does nothing while the booth has no delivery worker.
    /// </summary>
    public override void RefreshAfterImprovementUpgrade() =>
        (Employee.AssociatedEmployee as DeliveryWorkerController)?.UpdateSpeed();

    // The ghost booths share one hidden view, which must stay as it is.
    protected override void RefreshZoneLogicInternal()
    {
        if (Model.Template.Id != GHOST_BOOTH_TEMPLATE)
            base.RefreshZoneLogicInternal();
    }

    protected override ZodZonePersistentModel GeneratePersistentModel() =>
        new DeliveryBoothPersistentModel { DocumentsToRetrieve = DeliveryBoothModel.DocumentsToRetrieve };

    protected override void LoadInternal(ZoneSaveModel saveModel)
    {
        // The choice is restored before the base class loads the rest. A record of another type
        // leaves the model's present choice alone.
        if (saveModel is DeliveryBoothPersistentModel record)
            DeliveryBoothModel.DocumentsToRetrieve = record.DocumentsToRetrieve;
        base.LoadInternal(saveModel);
    }
}
