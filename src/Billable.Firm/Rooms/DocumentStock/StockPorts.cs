namespace Billable.Firm.Rooms.DocumentStock;

/// <summary>Lends a storage some room, as a courier does to their booth.</summary>
public interface ITemporaryCapacityProvider
{
    int GetTemporaryCapacity();
}

/// <summary>Hears of each change to a storage, after it is made.</summary>
public interface IZoneStorageEventsListener
{
    void OnAddedElement(string documentId, int amount);

    void OnSubstractElement(string documentId, int amount);

    void OnClear();
}
