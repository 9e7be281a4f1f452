/*
 * Runs a courier's round: plan, collect at the storage rooms, hand over at the offices.
 * CreateAssignment fills the plan, StartAnimationGetDocumentsFromStorage moves documents from a
 * shelf into the booth's storage, and StartAnimationGiveDocumentsToOffice flies them out before
 * GiveDocumentsToOffice changes the stocks. The assignment sub-controller holds what is planned,
 * the booth's storage holds what is carried, and the bubble only mirrors that load. One transfer
 * runs at a time, and starting another stops the one before. Most steps depend on the booth, so
 * the courier must be linked to it first and must return the load before losing it.
 */
using Billable.Engine.Diagnostics;
using Billable.Engine.Injection;
using Billable.Engine.Tweens;
using Billable.Firm.Data.Globals;
using Billable.Firm.Data.Statistics;
using Billable.Firm.Progression.Bonuses;
using Billable.Firm.Rooms.Deliveries;
using Billable.Firm.Rooms.DocumentStock;
using Billable.Firm.Rooms.Offices;
using Billable.Firm.Rooms.StorageRooms;

namespace Billable.Firm.People.Staff.Deliveries;

/// <summary>A courier, who carries documents from the storage rooms to the offices. The load is the booth's storage.</summary>
public sealed class DeliveryWorkerController(ZodPeopleModel model) : EmployeeController(model), ITemporaryCapacityProvider
{
    public const string DELIVERY_FINISHED_EVENT = "DELIVERY_FINISHED";

    private const float BubbleAppearTime = 0.4f;
    /// <summary>
    /// Flights to an office start this far apart. Three kinds leave at 0, 0.2 and 0.4 seconds.
    /// </summary>
    private const float TimeBetweenFlights = 0.2f;

    [Inject]
    private readonly Injector _injector = null!;

    [Inject]
    private readonly ZodBonusesService _bonuses = null!;

    [Inject]
    private readonly IGlobalsSystem _globals = null!;

    [Inject]
    private readonly Tweener _tweener = null!;

    [Inject]
    private readonly ZodStatisticsService _statistics = null!;

    private DeliveryWorkerSkillBonusesSubController _skillBonuses = null!;
    /// <summary>
    /// Created when first needed and dropped on despawn, because it hangs on the node of the
    /// current view.
    /// </summary>
    private DeliveryWorkerDocumentsBubbleView? _bubble;
    private Sequence? _transfer;

    public DeliveryAssignmentSubController AssignmentSubController { get; private set; } = null!;

    public DeliveryBoothController? Booth => AssociatedZone.AssociatedZone as DeliveryBoothController;

    /// <summary>
    /// The load belongs to the booth and not to the courier, so it is null as soon as the booth is
    /// freed.
    /// </summary>
    public ZoneStorageSubController? AssociatedZoneStorage => Booth?.Storage;

    public bool HasPendingAssignment =>
        AssignmentSubController.HasPendingDocumentsToRetrieve || AssignmentSubController.HasPendingDocumentsToDeliver;

    public int GetTemporaryCapacity() => _skillBonuses.CapacityBonus;

    public void CreateAssignment() => AssignmentSubController.TryAssign();

    /// <summary>
    /// Needs the booth to be linked already: the speed multiplier, the bubble's counts and the
    /// extra capacity all come from or go to it.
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
        // Updating the bonuses counts a use of each skill, so pass false just once per departure.
        if (active)
            _skillBonuses.ResetBonuses();
        else
            _skillBonuses.UpdateBonuses();

        // Has to follow the bonus change, since the speed is computed from SpeedBonus and does not
        // track it.
        UpdateSpeed();
    }

    public void UpdateSpeed()
    {
        // Without a view there is nothing to set. Spawning calls this again once the view exists.
        if (View is not { } view)
            return;

        var speed = _globals.GetFloat(
            ZodModel.Temporary ? VendrelGlobalsConstants.FLASH_DELIVERY_BASE_SPEED : VendrelGlobalsConstants.DELIVERY_BASE_SPEED
        );
        if (Booth is { } booth)
            speed *= _bonuses.GetTotalDeliverySpeedMultiplier(booth.Model.Id);

        view.Animator?.SetInteger("walkType", ZodModel.Temporary ? 1 : 0);
        // The factors multiply. A base of 2, a booth multiplier of 1.5 and a skill bonus of 0.2
        // give 2 * 1.5 * 1.2 = 3.6.
        view.Speed = speed * (1 + _skillBonuses.SpeedBonus);
    }

    /// <summary>Puts the load back on the shelves, as far as it fits, and drops the plan.</summary>
    public void ReturnDocumentsToStorages()
    {
        foreach (var (document, amount) in AssociatedZoneStorage?.StoredElements.ToList() ?? [])
            AssignmentSubController.StorageOf(document)?.TryAddElement(document, amount);

        ClearAssociatedStorage();
    }

    public void ClearAssociatedStorage()
    {
        // Stopped before the load and the plan are emptied, because the closing callback of a
        // handover works from both.
        StopTransfer();
        AssociatedZoneStorage?.RemoveAllElements();
        AssignmentSubController.ClearAssignedDeliveries();
        CheckDocumentsBubbleView();
    }

    public void CheckDocumentsBubbleView()
    {
        if (AssociatedZoneStorage is not { } load || View is not { } view)
            return;

        _bubble ??= DeliveryWorkerDocumentsBubbleView.Over(view.Node, ZodModel.ZodStaticModel.DocumentsOrder);
        _bubble.UpdateFromStorage(load);
    }

    public override void Fired()
    {
        // Relies on the booth still being linked, as the load is read through it. EmployeesSystem
        // frees the room only after this returns.
        base.Fired();
        ReturnDocumentsToStorages();
        AssociatedZoneStorage?.SetTemporaryCapacityProvider(null);
    }

    /// <summary>Takes the documents at once; the callback comes when they have flown into the bubble.</summary>
    public void StartAnimationGetDocumentsFromStorage(Action<eGetDocumentsResult> onComplete)
    {
        // The room is settled before the plan is refreshed. A new need for a kind earlier in the
        // order would change NextStorage while the courier is already at this one.
        if (AssignmentSubController.NextStorage is not { } room)
        {
            Log.Error("No storage! where are you going?");
            onComplete(eGetDocumentsResult.STORAGE_NOT_FOUND);
            return;
        }

        AssignmentSubController.TryRefreshAssignment();

        // Read before the load changes. A hidden bubble gets 0.4 seconds to appear before the
        // flight starts; one already shown needs no wait.
        var flightStart = _bubble is { IsShown: true } ? 0 : BubbleAppearTime;
        var transfer = BeginTransfer().AppendInterval(flightStart);
        var document = room.ZodModel.ZodStaticModel.DocumentId;
        if (room.Storage.HasElement(document, 1))
        {
            var wanted = AssignmentSubController.GetAmountRequested(document);
            var isLoaded = TryGetElementFromStorage(room, document, wanted, out var taken);
            // Reports the amount really taken, which can be below the wanted one, so that a
            // shortfall stays in the plan.
            AssignmentSubController.OnDocumentsCollected(document, taken);
            // Must come before the flight: it creates the bubble if needed and updates the counts
            // that the flight then shows.
            CheckDocumentsBubbleView();
            if (isLoaded && _bubble is not null)
                transfer.Insert(flightStart, _bubble.GetDocumentFromZoneSequence(document, room.GetDocumentBubblePosition()));
        }

        // SUCCESS says that the visit is over. It also comes when nothing could be loaded.
        transfer.AppendCallback(() => onComplete(eGetDocumentsResult.SUCCESS));
    }

    /// <summary>The documents change hands when the last has landed; then the courier hears "DELIVERY_FINISHED".</summary>
    public void StartAnimationGiveDocumentsToOffice()
    {
        if (FindNextOffice() is not { } office)
            return;

        var transfer = BeginTransfer();
        var flights = 0;
        foreach (var (document, planned) in AssignmentSubController.GetDocumentsForOffice(office.Model.Id))
        {
            // A skipped document does not raise the flight count, so it leaves no gap between the
            // others.
            if (!Carries(document) || _bubble is null)
                continue;

            var target = office.GetDocumentBubblePosition(document);
            // Building the sequence lowers the bubble's count at once, while the load stays as it
            // is until GiveDocumentsToOffice runs.
            transfer.Insert(flights * TimeBetweenFlights, _bubble.SendDocumentToZoneSequence(document, planned, target));
            flights++;
        }

        transfer.AppendCallback(GiveDocumentsToOffice);
    }

    public void GiveDocumentsToOffice()
    {
        if (FindNextOffice() is not { } office || AssociatedZoneStorage is not { } load)
            return;

        // The office was looked up before the loop because the last delivery takes it off the
        // plan, after which NextOffice is another one.
        foreach (var (document, planned) in AssignmentSubController.GetDocumentsForOffice(office.Model.Id))
        {
            // Taken off the plan even if the courier does not carry it. Otherwise they would come back to this office for ever.
            AssignmentSubController.OnDocumentsDelivered(office.Model.Id, document, planned);
            if (!Carries(document))
                Log.Error($"You should have {document}!");
            else if (office.Storage.TryAddElement(document, load.RemoveMaxElementsPossible(document, planned)))
                _statistics.OnElementDelivered(document, planned);
            else
                Log.Warning($"Why couldn't you deliver {document} to {office.Model.Id}?");
        }

        CheckDocumentsBubbleView();
        // Sent last, so that listeners find the plan and the bubble already up to date when they
        // ask for the next office.
        SendEvent(DELIVERY_FINISHED_EVENT);
    }

    protected override void InitializeInternal()
    {
        base.InitializeInternal();
        // Injected before Initialize, which needs the zones system to find the rooms.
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
        // The transfer is stopped while the bubble still exists, because stopping also hides its
        // flying pictures.
        StopTransfer();
        _bubble?.Remove();
        _bubble = null;
    }

    protected override void DisposeInternal()
    {
        AssignmentSubController.ClearAssignedDeliveries();
        base.DisposeInternal();
    }

    protected override ZodPeoplePersistentModel GeneratePersistentModel() => new DeliveryWorkerPersistentModel();

    /// <summary>
    /// True from a single document upwards; it does not check for the planned amount. False without
    /// a booth.
    /// </summary>
    private bool Carries(string document) => AssociatedZoneStorage?.HasElement(document, 1) ?? false;

    private OfficeRoomController? FindNextOffice()
    {
        var office = AssignmentSubController.NextOffice;
        if (office is null)
            Log.Error("No office! where are you going?");
        return office;
    }

    private bool TryGetElementFromStorage(StorageRoomController room, string document, int wanted, out int taken)
    {
        taken = 0;
        // A full load leaves the shelf untouched and reports 0 taken.
        if (AssociatedZoneStorage is not { StillAvailable: > 0 } load)
            return false;

        // Limited by the free space first, so nothing leaves the shelf that the load cannot hold.
        // With 6 wanted and 4 free, 4 are asked for, and fewer come if the shelf has fewer.
        taken = room.RemoveMaxElementsPossible(document, Math.Min(load.StillAvailable, wanted));
        return load.TryAddElement(document, taken) && taken > 0;
    }

    private Sequence BeginTransfer()
    {
        StopTransfer();
        _transfer = _tweener.Sequence();
        return _transfer;
    }

    private void StopTransfer()
    {
        _transfer?.Kill();
        _transfer = null;
        // The flying pictures are hidden here because a stopped sequence cannot be relied on to
        // reach the callback that hides them.
        _bubble?.ResetAllDocumentAnimations();
    }
}
