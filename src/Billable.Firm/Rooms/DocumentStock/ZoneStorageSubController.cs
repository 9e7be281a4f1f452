/*
 * Counts a room's documents by kind, and keeps additions within a capacity drawn from the room's
 * level, its child rooms, bonuses and a temporary lender. Changes touch only this room's own
 * dictionary, while the totals also walk down through the children. The adding and removing
 * methods alter the dictionary first and then tell the single listener, so it sees the new
 * amounts. Loading and disposing do not tell it.
 */
using Billable.Firm.Rooms.Saves;

namespace Billable.Firm.Rooms.DocumentStock;

/// <summary>
/// A room's documents by kind. Totals and the capacity include the rooms inside it; a capacity of 0 is no limit.
/// </summary>
public sealed class ZoneStorageSubController(ZodZoneController room, IZoneBonusProvider bonuses)
{
    private OrderedDictionary<string, int> _stored = [];
    private IZoneStorageEventsListener? _listener;
    private ITemporaryCapacityProvider? _temporaryCapacity;

    /// <summary>This room's own documents.</summary>
    public IReadOnlyDictionary<string, int> StoredElements => _stored;

    /// <summary>
    /// Worked out on each read, so a new level or bonus counts at once. A level capacity of 10, a
    /// child's 5, a bonus of 2 and a loan of 3 make 20.
    /// </summary>
    public int Capacity =>
        room.ZodModel.GetCapacity(room.Model.Level)
        + SumOfChildren(static storage => storage.Capacity)
        + bonuses.GetStorageBonusAmount(room.Model.Id, room.ZoneType)
        + (_temporaryCapacity?.GetTemporaryCapacity() ?? 0);

    public bool IsEmpty => GetTotalStoredElements() == 0;

    /// <summary>
    /// A capacity of 0 fails the pattern, so an unlimited storage is never full.
    /// </summary>
    public bool IsFull => Capacity is > 0 and var capacity && GetTotalStoredElements() >= capacity;

    public int StillAvailable => Capacity - GetTotalStoredElements();

    public void Dispose()
    {
        _listener = null;
        _stored.Clear();
    }

    /// <summary>There is one listener, which a later one replaces.</summary>
    public void AddListener(IZoneStorageEventsListener? listener) => _listener = listener ?? _listener;

    public void RemoveListener(IZoneStorageEventsListener listener)
    {
        if (_listener == listener)
            _listener = null;
    }

    /// <summary>
    /// Passing null takes the loan back; documents already stored stay, even if they now exceed the
    /// capacity.
    /// </summary>
    public void SetTemporaryCapacityProvider(ITemporaryCapacityProvider? provider) => _temporaryCapacity = provider;

    public int GetTotalStoredElements() => OwnTotal() + SumOfChildren(static storage => storage.GetTotalStoredElements());

    /// <summary>Of this room alone.</summary>
    public int GetTotalStoredElementsOfType(string documentId) => _stored.GetValueOrDefault(documentId);

    /// <summary>
    /// The amount is compared with this room's own stock; documents in child rooms do not help to
    /// meet it.
    /// </summary>
    public bool HasElement(string documentId, int amount) =>
        _stored.TryGetValue(documentId, out var held) && held >= amount && !IsEmpty;

    /// <summary>Takes as many as fit. Only a storage that is full already refuses.</summary>
    public bool TryAddElement(string documentId, int amount)
    {
        if (IsFull)
            return false;
        // In a room without children, a capacity of 10 with 8 stored takes 2 of an offered 5. The
        // listener hears 2, and the result is still true.
        var fitting = Capacity is > 0 and var capacity ? Math.Min(amount, capacity - OwnTotal()) : amount;
        AddElementWithoutRestrictions(documentId, fitting);
        return true;
    }

    /// <summary>
    /// Skips the capacity check, so the total may pass the limit. TryAddElement also stores through
    /// here, after it has cut the amount.
    /// </summary>
    public void AddElementWithoutRestrictions(string documentId, int amount)
    {
        _stored[documentId] = GetTotalStoredElementsOfType(documentId) + amount;
        _listener?.OnAddedElement(documentId, amount);
    }

    public bool TryRemoveElement(string documentId, int amount)
    {
        // All or nothing: when fewer are held than asked for, nothing is taken and the listener is
        // not called.
        if (!HasElement(documentId, amount))
            return false;
        _stored[documentId] -= amount;
        _listener?.OnSubstractElement(documentId, amount);
        return true;
    }

    /// <returns>How many were taken.</returns>
    public int RemoveMaxElementsPossible(string documentId, int maxAmount)
    {
        if (IsEmpty || !_stored.TryGetValue(documentId, out var held))
            return 0;
        // Taking all that is held drops the entry itself: with 3 held and 5 asked for, the kind
        // disappears and 3 is returned.
        if (maxAmount < held)
            _stored[documentId] -= maxAmount;
        else
            _stored.Remove(documentId);
        var taken = Math.Min(maxAmount, held);
        _listener?.OnSubstractElement(documentId, taken);
        return taken;
    }

    /// <summary>
    /// The listener gets one OnClear, not a call for each kind.
    /// </summary>
    public void RemoveAllElements()
    {
        _stored.Clear();
        _listener?.OnClear();
    }

    public ZoneStoragePersistentModel GeneratePersistentData() => new() { StoredElements = new(_stored) };

    /// <summary>
    /// Copies the record's entries, so later changes here leave the record as it was. Whatever was
    /// stored before is replaced.
    /// </summary>
    public void LoadPersistentData(ZoneStoragePersistentModel record) => _stored = new(record.StoredElements);

    private int OwnTotal()
    {
        var total = 0;
        foreach (var amount in _stored.Values)
            total += amount;
        return total;
    }

    private int SumOfChildren(Func<ZoneStorageSubController, int> figure)
    {
        var sum = 0;
        // Children that are not ZodZoneControllers add 0. The figures passed in call this method
        // again on each child's storage, so deeper levels are counted too.
        for (var i = 0; i < room.Hierarchy.Children.Count; i++)
            sum += room.Hierarchy.Children[i] is ZodZoneController child ? figure(child.Storage) : 0;
        return sum;
    }
}
