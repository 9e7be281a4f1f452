/*
 * Keeps the stock of a storage room and tells those who depend on it when it changes. The methods
 * that add or remove documents end in OnStoredElementsUpdated, which informs the stations, then
 * brings the bubble over the room and the racks up to date. New documents take a longer way:
 * TrySpawnSuppliesBox puts them in a box, and they enter the stock through TryAddSuppliesToShelf
 * when it is unloaded.
 */
using System.Numerics;
using Billable.Engine.Injection;
using Billable.Firm.Data.Statistics;
using Billable.Firm.Rooms.Supplies;

namespace Billable.Firm.Rooms.StorageRooms;

/// <summary>Keeps one kind of document, which its stations make and couriers take away.</summary>
public sealed class StorageRoomController : ZodZoneController
{
    [Inject]
    private readonly StorageRoomDocumentsBubbleViewPool _bubbles = null!;

    [Inject]
    private readonly ISuppliesBoxSpawnService _boxes = null!;

    [Inject]
    private readonly ZodStatisticsService _statistics = null!;

    private StorageRoomDocumentsBubbleView? _bubble;

    public string DocumentId => ZodModel.ZodStaticModel.DocumentId;

    public bool IsEmpty => Storage.IsEmpty;

    public bool IsFull => Storage.IsFull;

    public override void Dispose()
    {
        base.Dispose();
        _bubbles.Despawn(_bubble);
        // Once despawned, the bubble may serve another room, so GetDocumentBubblePosition must not
        // read it any more.
        _bubble = null;
    }

    /// <summary>Takes as many as fit; false only when the room is already full.</summary>
    public bool TryAddElement(string documentId, int amount) => RefreshIf(Storage.TryAddElement(documentId, amount));

    public void AddElementWithoutRestrictions(string documentId, int amount)
    {
        Storage.AddElementWithoutRestrictions(documentId, amount);
        OnStoredElementsUpdated();
    }

    public bool TryAddSuppliesToShelf(string suppliesId, int amount)
    {
        // A refusal returns before the statistics, so a delivery to a full room does not count as
        // generated. The plain TryAddElement leaves the statistics alone altogether.
        if (!TryAddElement(suppliesId, amount))
            return false;

        _statistics.OnElementGenerated(suppliesId, amount);
        return true;
    }

    public bool TryRemoveElement(string documentId, int amount) => RefreshIf(Storage.TryRemoveElement(documentId, amount));

    public int RemoveMaxElementsPossible(string documentId, int maxAmount)
    {
        var removed = Storage.RemoveMaxElementsPossible(documentId, maxAmount);
        // Taking nothing changes nothing, so the stations and the bubble are left in peace when
        // removed is 0.
        RefreshIf(removed > 0);
        return removed;
    }

    /// <summary>Sends a new document down the belt. It counts only once it has landed on its shelf.</summary>
    public void TrySpawnSuppliesBox(string documentId, Vector3 dropPosition)
    {
        // SpawnBox may return a box already on its way, so several documents can share one. When
        // it returns null, the document is dropped.
        if (!IsFull)
            _boxes.SpawnBox(documentId)?.AddContent(new SuppliesBoxContentData(documentId, dropPosition));
    }

    /// <summary>Where a document that is picked up flies from.</summary>
    public Vector3 GetDocumentBubblePosition() => _bubble?.Transform.Position ?? Vector3.Zero;

    protected override void RefreshZoneLogicInternal()
    {
        base.RefreshZoneLogicInternal();
        OnStoredElementsUpdated();
    }

    private bool RefreshIf(bool hasChanged)
    {
        if (hasChanged)
            OnStoredElementsUpdated();
        return hasChanged;
    }

    private void OnStoredElementsUpdated()
    {
        // Unbuilt stations are in this list too; they are filtered out only for the racks below.
        var stations = Hierarchy.FindAll<GeneratorZoneController>();
        foreach (var station in stations)
            station.OnStoredElementsUpdated();

        // Comes after the stations have been told, so their workers hear of the change in any
        // case. For a disposed room it also prevents a new bubble from being spawned.
        if (!IsBuilt || IsDisposed)
            return;

        var stored = Storage.GetTotalStoredElements();
        var capacity = Storage.Capacity;
        if (_bubble is null)
        {
            // Spawned at the first update of a built room, then kept until Dispose.
            _bubble = _bubbles.Spawn();
            _bubble.PopUp(DocumentId, View?.DocumentsIndicatorPivot);
        }

        // A room without a limit never looks any fuller.
        var occupancy = capacity > 0 ? (float)stored / capacity : 0;
        // With 15 stored of 20 the occupancy is 0.75; without the cast to float, whole-number
        // division would make it 0.
        _bubble.UpdateFromStorage(stored, occupancy);
        foreach (var station in stations.Where(station => station.IsBuilt))
            station.UpdateShelvesVisuals(occupancy);
    }
}
