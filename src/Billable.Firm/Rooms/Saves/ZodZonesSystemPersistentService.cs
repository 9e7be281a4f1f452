using Billable.Firm.Rooms.Meetings;
using Billable.Firm.Rooms.StorageRooms;
using Billable.Modules.Zones;

namespace Billable.Firm.Rooms.Saves;

/// <summary>Writes and reads the records of a building's rooms, by room id.</summary>
public interface IZonesSystemPersistentService
{
    OrderedDictionary<string, ZodZonePersistentModel> GeneratePersistentData();

    /// <summary>Before the building's people are loaded.</summary>
    void LoadPersistentData(OrderedDictionary<string, ZodZonePersistentModel> records);

    /// <summary>After the building's people are loaded.</summary>
    void PostLoad(OrderedDictionary<string, ZodZonePersistentModel> records);
}

/// <inheritdoc/>
public sealed class ZodZonesSystemPersistentService(IZonesSystem zones) : IZonesSystemPersistentService
{
    private List<ZodZoneController> LastingRooms => zones.Find<ZodZoneController>(static room => !room.IsTemporary);

    public OrderedDictionary<string, ZodZonePersistentModel> GeneratePersistentData()
    {
        var records = new OrderedDictionary<string, ZodZonePersistentModel>(
            LastingRooms
                // The meeting room may hold a case before it is built.
                .Where(room => room.IsBuilt || room.Build.IsBuilding || room is MeetingRoomController)
                .Select(room => KeyValuePair.Create(room.Model.Id, (ZodZonePersistentModel)room.Save()))
        );
        PutTemporaryLoadsBack(records);
        return records;
    }

    public void LoadPersistentData(OrderedDictionary<string, ZodZonePersistentModel> records)
    {
        var rooms = LastingRooms;
        foreach (var room in rooms)
        {
            if (records.TryGetValue(room.Model.Id, out var record))
                room.Load(record);
            room.ShowViewCurrentLevel();
        }
    }

    public void PostLoad(OrderedDictionary<string, ZodZonePersistentModel> records)
    {
        foreach (var room in LastingRooms)
        {
            if (records.TryGetValue(room.Model.Id, out var record))
                room.PostLoad(record);
            // The arrow hangs on money and research, which were loaded after the room.
            room.CheckUpgradableZoneView();
        }
    }

    // Temporary couriers are not saved, so what they carry is saved on the shelves that it came from.
    private void PutTemporaryLoadsBack(OrderedDictionary<string, ZodZonePersistentModel> records)
    {
        foreach (var booth in zones.Find<ZodZoneController>(static room => room.IsTemporary))
        {
            foreach (var (document, amount) in booth.Storage.StoredElements)
            {
                if (zones.FindFirst<StorageRoomController>(room => room.DocumentId == document) is not { } store)
                    continue;
                var shelves = records[store.Model.Id].Storage.StoredElements;
                shelves[document] = shelves.GetValueOrDefault(document) + amount;
            }
        }
    }
}
