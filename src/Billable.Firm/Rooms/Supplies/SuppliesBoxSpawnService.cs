using Billable.Firm.Rooms.StorageRooms;
using Billable.Modules.Zones;

namespace Billable.Firm.Rooms.Supplies;

/// <summary>Gathers new documents of one kind into one box.</summary>
public interface ISuppliesBoxSpawnService
{
    void Initialize();

    void Dispose();

    /// <summary>The box of that kind that is on its way, else a new one; null without a built room to take it.</summary>
    SuppliesBoxView? SpawnBox(string resourceType);
}

/// <summary>Sends boxes down the storage rooms' belts and shelves what they bring.</summary>
public sealed class SuppliesBoxSpawnService(
    IZonesSystem zones,
    SuppliesBoxViewPool boxPool,
    SuppliesBoxContentViewPool contentPool
) : ISuppliesBoxSpawnService, ISuppliesBoxEventsListener
{
    private readonly List<SuppliesBoxView> _boxes = [];

    public void Initialize() => Dispose();

    // The pools outlive the building: a box left on its way would arrive in the next one.
    public void Dispose()
    {
        while (_boxes is [var box, ..])
            OnSuppliesBoxFell(box);
    }

    public SuppliesBoxView? SpawnBox(string resourceType)
    {
        if (_boxes.Find(box => box.State == eSuppliesBoxState.TRAVELING && box.ResourceType == resourceType) is { } travelling)
            return travelling;

        if (RoomOf(resourceType)?.View is not WarehouseSectorZoneView room)
            return null;

        var box = boxPool.Spawn();
        _boxes.Add(box);
        box.Transform.Position = room.BeltTransform.Position;
        box.SetData(resourceType, this, contentPool);
        box.StartAnimation(room.BeltDoorAnimator, room.BeltTrapdoorAnimator);
        return box;
    }

    public void OnSuppliesBoxFell(SuppliesBoxView box)
    {
        _boxes.Remove(box);
        box.Dispose();
        boxPool.Despawn(box);
    }

    public void OnSuppliesBoxAddedToShelf(SuppliesBoxView box, int amount) =>
        RoomOf(box.ResourceType)?.TryAddSuppliesToShelf(box.ResourceType, amount);

    private StorageRoomController? RoomOf(string documentId) =>
        zones.FindFirst<StorageRoomController>(room => room.DocumentId == documentId && room.IsBuilt);
}
