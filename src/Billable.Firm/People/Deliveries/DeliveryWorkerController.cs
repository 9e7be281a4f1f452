/*
 * Holds the courier's state and ties together the booth, the delivery plan, the skill bonuses and
 * the bubble that shows the load. The courier owns no storage: the load lives in the associated
 * booth, so without a booth there is nothing to carry and the storage steps do nothing.
 * InitializeInternal builds the helpers that the other methods rely on. Speed and bubble both need
 * a view, so they are set again when one appears, and the bubble is dropped when the view goes.
 */
using Billable.Engine.Injection;
using Billable.Firm.Core.Globals;
using Billable.Firm.People.Staff;
using Billable.Firm.Progression.Bonuses;
using Billable.Firm.Rooms.Deliveries;
using Billable.Firm.Rooms.Stock;

namespace Billable.Firm.People.Deliveries;

/// <summary>A courier, who carries documents from the storage rooms to the offices. The load is the booth's storage.</summary>
public sealed partial class DeliveryWorkerController(ZodPeopleModel model) : EmployeeController(model), ITemporaryCapacityProvider
{
    public const string DELIVERY_FINISHED_EVENT = "DELIVERY_FINISHED";

    [Inject] private readonly Injector _injector = null!;
    [Inject] private readonly ZodBonusesService _bonuses = null!;
    [Inject] private readonly IGlobalsSystem _globals = null!;

    private DeliveryWorkerSkillBonusesSubController _skillBonuses = null!;
    /// <summary>
    /// Made on first need and tied to the current view; null while the courier is out of the world.
    /// </summary>
    private DeliveryWorkerDocumentsBubbleView? _bubble;

    public DeliveryAssignmentSubController AssignmentSubController { get; private set; } = null!;

    /// <summary>
    /// Null when the courier has no room or the room is of another kind.
    /// </summary>
    public DeliveryBoothController? Booth => AssociatedZone.AssociatedZone as DeliveryBoothController;

    public ZoneStorageSubController? AssociatedZoneStorage => Booth?.Storage;

    /// <summary>
    /// Documents still to fetch count as well as those still to deliver, so an empty-handed courier
    /// can have work pending.
    /// </summary>
    public bool HasPendingAssignment =>
        AssignmentSubController.HasPendingDocumentsToRetrieve || AssignmentSubController.HasPendingDocumentsToDeliver;

    /// <summary>
    /// Read by the booth's storage once TakeUpBooth has registered this courier as its provider.
    /// </summary>
    public int GetTemporaryCapacity() => _skillBonuses.CapacityBonus;

    public void CreateAssignment() => AssignmentSubController.TryAssign();

    /// <summary>
    /// To be called once the booth is associated: speed, bubble and storage all depend on it.
    /// </summary>
    public void TakeUpBooth()
    {
        UpdateSpeed();
        CheckDocumentsBubbleView();
        AssociatedZoneStorage?.SetTemporaryCapacityProvider(this);
    }

    /// <summary>
    /// The trolley stands in the booth while the courier is in. Skills apply from setting out until coming back.
    /// </summary>
    public void SetDeliveryBoothTrolleyActive(bool active)
    {
        // Bonuses are settled before the speed is worked out, or the courier would set out at the
        // old pace.
        if (active)
            _skillBonuses.ResetBonuses();
        else
            _skillBonuses.UpdateBonuses();

        UpdateSpeed();
    }

    public void UpdateSpeed()
    {
        // Speed lives on the view. A call before spawning has no effect, which is why
        // SpawnInWorldInternal calls this again.
        if (View is not { } view)
            return;

        var speed = _globals.GetFloat(
            ZodModel.Temporary ? VendrelGlobalsConstants.FLASH_DELIVERY_BASE_SPEED : VendrelGlobalsConstants.DELIVERY_BASE_SPEED);
        // The booth's multiplier applies only while there is a booth; the base speed already
        // depends on whether the courier is temporary.
        if (Booth is { } booth)
            speed *= _bonuses.GetTotalDeliverySpeedMultiplier(booth.Model.Id);

        view.Animator?.SetInteger("walkType", ZodModel.Temporary ? 1 : 0);
        // Worked out from the base each time, so repeated calls do not pile up. A base of 2, a
        // booth multiplier of 1.5 and a skill bonus of 0.2 give 2 × 1.5 × 1.2 = 3.6.
        view.Speed = speed * (1 + _skillBonuses.SpeedBonus);
    }

    /// <summary>Puts the load back on the shelves, as far as it fits, and drops the plan.</summary>
    public void ReturnDocumentsToStorages()
    {
        // Walks a copy of the load. A document without a storage room is passed over, and leaves
        // the load with the rest below.
        foreach (var (document, amount) in AssociatedZoneStorage?.StoredElements.ToList() ?? [])
            AssignmentSubController.StorageOf(document)?.TryAddElement(document, amount);

        ClearAssociatedStorage();
    }

    public void ClearAssociatedStorage()
    {
        // The animation stops first, so that no hand-over callback comes for a load that is gone.
        // The bubble is refreshed last, to show the emptied storage.
        StopTransfer();
        AssociatedZoneStorage?.RemoveAllElements();
        AssignmentSubController.ClearAssignedDeliveries();
        CheckDocumentsBubbleView();
    }

    public void CheckDocumentsBubbleView()
    {
        if (AssociatedZoneStorage is not { } load || View is not { } view)
            return;

        // Created once per view and reused; later calls only bring its contents up to date.
        _bubble ??= DeliveryWorkerDocumentsBubbleView.Over(view.Node, ZodModel.ZodStaticModel.DocumentsOrder);
        _bubble.UpdateFromStorage(load);
    }

    public override void Fired()
    {
        base.Fired();
        // The load goes back while the courier still provides the extra capacity; the provider is
        // withdrawn last.
        ReturnDocumentsToStorages();
        AssociatedZoneStorage?.SetTemporaryCapacityProvider(null);
    }

    protected override void InitializeInternal()
    {
        base.InitializeInternal();
        // Both helpers are null until here, and UpdateSpeed reads the skill bonuses, so this must
        // run before the courier spawns.
        AssignmentSubController = _injector.Inject(new DeliveryAssignmentSubController(this));
        AssignmentSubController.Initialize();
        _skillBonuses = _injector.Inject(new DeliveryWorkerSkillBonusesSubController(this));
    }

    protected override void SpawnInWorldInternal()
    {
        base.SpawnInWorldInternal();
        UpdateSpeed();
    }

    // The view goes back to its pool and on to somebody else.
    protected override void DespawnFromWorldInternal()
    {
        base.DespawnFromWorldInternal();
        // The sequence animates the bubble, so it is stopped before the bubble is removed.
        // Clearing the field lets the next view get a bubble of its own.
        StopTransfer();
        _bubble?.Remove();
        _bubble = null;
    }

    protected override void DisposeInternal()
    {
        // Gives up the plan while the courier's own state still stands, before the base class
        // disposes of it.
        AssignmentSubController.ClearAssignedDeliveries();
        base.DisposeInternal();
    }

    protected override ZodPeoplePersistentModel GeneratePersistentModel() => new DeliveryWorkerPersistentModel();
}
