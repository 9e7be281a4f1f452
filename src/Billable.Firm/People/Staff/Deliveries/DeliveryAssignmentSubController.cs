/*
 * Keeps one courier's delivery plan as two tallies: the amounts promised to each office, and the
 * amounts of each document still to be taken off the shelves. TryAssign raises both together
 * through Plan; OnDocumentsCollected later lowers the second and OnDocumentsDelivered the first.
 * While planning, the tallies of the other couriers are read directly, so a promise counts against
 * their plans as soon as it is made. Initialize has to run before any planning, because it fills
 * the lists of offices and storage rooms.
 */
using System.Diagnostics.CodeAnalysis;
using Billable.Engine.Diagnostics;
using Billable.Engine.Injection;
using Billable.Firm.Rooms.Deliveries;
using Billable.Firm.Rooms.Offices;
using Billable.Firm.Rooms.Offices.Procedures;
using Billable.Firm.Rooms.StorageRooms;
using Billable.Modules.Zones;

namespace Billable.Firm.People.Staff.Deliveries;

/// <summary>
/// One courier's plan: what to collect, and for which offices. There is no dispatcher; each courier plans around the plans
/// of the others, so no document is promised twice.
/// </summary>
public sealed class DeliveryAssignmentSubController(DeliveryWorkerController worker)
{
    [Inject]
    private readonly IZonesSystem _zones = null!;

    [Inject]
    private readonly EmployeesSystem _employees = null!;

    /// <summary>
    /// Office id, then document id, then planned amount. An entry lasts from planning until
    /// delivery, whether the documents are still on the shelf or already in the load. An office
    /// with nothing left is removed, so a count above zero means there is work to do.
    /// </summary>
    private readonly OrderedDictionary<string, OrderedDictionary<string, int>> _assignedOfficesDeliveries = [];
    private readonly Dictionary<string, int> _pendingDocumentsToRetrieve = [];
    /// <summary>
    /// Kinds already collected on this trip, which MayFetch refuses to plan again. It is emptied
    /// once nothing is left to collect.
    /// </summary>
    private readonly HashSet<string> _retrievedDocuments = [];
    private List<OfficeRoomController> _offices = [];
    private List<StorageRoomController> _storageRooms = [];

    public bool HasPendingDocumentsToRetrieve => _pendingDocumentsToRetrieve.Count > 0;

    public bool HasPendingDocumentsToDeliver => _assignedOfficesDeliveries.Count > 0;

    /// <summary>Where the first document still to be collected is kept.</summary>
    public StorageRoomController? NextStorage =>
        StorageOf(DocumentsOrdered.FirstOrDefault(_pendingDocumentsToRetrieve.ContainsKey));

    /// <summary>Offices are visited in the order in which they entered the plan.</summary>
    public OfficeRoomController? NextOffice =>
        HasPendingDocumentsToDeliver ? _zones.Find(_assignedOfficesDeliveries.GetAt(0).Key) as OfficeRoomController : null;

    /// <summary>
    /// This order decides which kinds get the space when the load is short, and which storage room
    /// comes next.
    /// </summary>
    private IEnumerable<string> DocumentsOrdered => worker.ZodModel.ZodStaticModel.DocumentsOrder;

    // What is still to be collected counts as carried already.
    private int RoomLeft => (worker.AssociatedZoneStorage?.StillAvailable ?? 0) - _pendingDocumentsToRetrieve.Values.Sum();

    public void Initialize()
    {
        // The filters let everything through, unbuilt offices included, which is why TryAssign
        // checks IsBuilt on each pass.
        _offices = _zones.Find<OfficeRoomController>(static _ => true);
        _storageRooms = _zones.Find<StorageRoomController>(static _ => true);
        ClearAssignedDeliveries();
    }

    public void ClearAssignedDeliveries()
    {
        _retrievedDocuments.Clear();
        _pendingDocumentsToRetrieve.Clear();
        _assignedOfficesDeliveries.Clear();
    }

    /// <summary>Adds as much to the plan as the load can take: emergencies first, then whoever has waited longest.</summary>
    public void TryAssign()
    {
        // Temporary couriers have to be asked for explicitly. Without them, their promises would
        // be overlooked and documents planned twice.
        var others = _employees
            .Find<DeliveryWorkerController>(other => other != worker, includeTemporaryWorkers: true)
            .ConvertAll(other => other.AssignmentSubController);
        // True sorts before false when descending, so emergencies lead. The sort is stable:
        // offices that tie on both keys keep their order from the last pass.
        _offices = [.. _offices.OrderByDescending(HasEmergency).ThenByDescending(office => office.TimeWaitingForDocuments)];

        foreach (
            var office in _offices.Where(static office =>
                office.IsBuilt && !ProcedureFeatureService.HasAllRequiredDocuments(office)
            )
        )
        {
            var needs = office.GetNeededDocuments();
            foreach (var document in DocumentsOrdered)
            {
                // Asked again for each document, because every successful Plan uses up room. Once
                // the load is full no later office can get anything, so the whole pass ends.
                // Without a booth the room is zero or less and nothing is planned.
                if (RoomLeft <= 0)
                    return;

                if (needs.TryGetValue(document, out var need) && MayFetch(document))
                    Plan(office.Model.Id, document, need, others);
            }
        }
    }

    /// <summary>At each storage room, for the needs that have come up on the way there.</summary>
    public void TryRefreshAssignment() => TryAssign();

    public bool TryGetNextStorageToGo([NotNullWhen(true)] out string? storageId)
    {
        storageId = NextStorage?.Model.Id;
        return storageId is not null;
    }

    public bool TryGetNextOfficeToGo([NotNullWhen(true)] out string? officeId)
    {
        officeId = NextOffice?.Model.Id;
        return officeId is not null;
    }

    /// <summary>
    /// Takes the first room that keeps this kind, so Available counts the stock of that one room.
    /// </summary>
    public StorageRoomController? StorageOf(string? documentId) =>
        _storageRooms.Find(room => room.ZodModel.ZodStaticModel.DocumentId == documentId);

    /// <summary>A copy, so it can be walked while the documents are handed over.</summary>
    public OrderedDictionary<string, int> GetDocumentsForOffice(string officeId)
    {
        if (_assignedOfficesDeliveries.TryGetValue(officeId, out var documents))
            return new(documents);

        Log.Error($"This worker is not delivering to {officeId}!");
        return [];
    }

    public int GetAmountRequested(string documentId) => _pendingDocumentsToRetrieve.GetValueOrDefault(documentId);

    /// <summary>
    /// Despite the name, this is the amount planned and not yet handed over. It is 0 when the
    /// office or the document is not in the plan.
    /// </summary>
    public int GetAmountDeliveredToOffice(string officeId, string documentId) =>
        _assignedOfficesDeliveries.GetValueOrDefault(officeId)?.GetValueOrDefault(documentId) ?? 0;

    public void OnDocumentsCollected(string documentId, int amount)
    {
        // The amount is what was really taken. With 6 requested and 4 taken, 2 stay pending and
        // the kind is not marked as collected, so it can still be planned and fetched.
        var remaining = GetAmountRequested(documentId) - amount;
        if (remaining > 0)
        {
            Log.Warning($"Still {remaining} remaining elements, something went wrong");
            _pendingDocumentsToRetrieve[documentId] = remaining;
            return;
        }

        _pendingDocumentsToRetrieve.Remove(documentId);
        _retrievedDocuments.Add(documentId);
        if (!HasPendingDocumentsToRetrieve)
            _retrievedDocuments.Clear();
    }

    public void OnDocumentsDelivered(string officeId, string documentId, int amount)
    {
        // Both lookups throw if the pair is not in the plan, so callers should take office and
        // document from GetDocumentsForOffice.
        var documents = _assignedOfficesDeliveries[officeId];
        var remaining = documents[documentId] - amount;
        documents[documentId] = remaining;
        if (remaining < 0)
            Log.Error("You delivered more than you should!");
        if (remaining <= 0)
            documents.Remove(documentId);
        // Dropping the emptied office is what moves NextOffice on to the following one.
        if (documents.Count == 0)
            _assignedOfficesDeliveries.Remove(officeId);
    }

    private static bool HasEmergency(OfficeRoomController office) => office.Client?.ClientModel.EmergencyId is not null;

    // A kind is collected once a trip; otherwise new needs could keep the courier at the shelves for good.
    private bool MayFetch(string documentId) =>
        !_retrievedDocuments.Contains(documentId)
        && worker.Booth?.DeliveryBoothModel?.DocumentsToRetrieve is { } filter
        && (filter == eDocumentsToRetrieve.ALL || filter.ToString() == documentId);

    private void Plan(string officeId, string documentId, int need, List<DeliveryAssignmentSubController> others)
    {
        // A pair already in the plan is never topped up. If the office needs more by now, the rest
        // can be planned after this delivery.
        if (GetAmountDeliveredToOffice(officeId, documentId) > 0)
            return;

        // Promises cover what others are still to collect as well as what they already carry,
        // since both stay in their plans until delivery.
        var unpromised = need - others.Sum(other => other.GetAmountDeliveredToOffice(officeId, documentId));
        // The smallest limit wins. With a need of 5, 2 promised by others, 10 free on the shelf
        // and room for 2, the unpromised part is 3 and the planned amount 2.
        var amount = Math.Min(Math.Min(unpromised, Available(documentId, others)), RoomLeft);
        if (amount <= 0)
            return;

        _assignedOfficesDeliveries.TryAdd(officeId, []);
        _assignedOfficesDeliveries[officeId][documentId] = amount;
        // Added to the earlier request, because several offices can want the same kind and it is
        // fetched for all of them in one go.
        _pendingDocumentsToRetrieve[documentId] = GetAmountRequested(documentId) + amount;
    }

    private int Available(string documentId, List<DeliveryAssignmentSubController> others)
    {
        if (StorageOf(documentId) is not { } room)
            return 0;

        // Only uncollected amounts are reserved, because collected documents have already left the
        // shelf. With 10 stored, 3 requested here and 4 by others, 3 are free.
        var reserved = GetAmountRequested(documentId) + others.Sum(other => other.GetAmountRequested(documentId));
        var available = room.Storage.GetTotalStoredElementsOfType(documentId) - reserved;
        if (available < 0)
            Log.Warning("Negative availability ???");
        return Math.Max(available, 0);
    }
}
