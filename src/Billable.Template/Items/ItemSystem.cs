using System.Globalization;
using Autofac;
using Billable.Engine.Injection;
using Billable.Framework.Core.Messaging;
using Billable.Framework.GameData;
using Billable.Framework.GameData.Warehouses;
using Billable.Framework.Server;
using Billable.Framework.Server.Calls;
using static Billable.Framework.Server.ErrorCodes;

namespace Billable.Templates.Items;

/// <summary>
/// Changes items at once and has the server confirm it. A refused operation returns its code and changes nothing. When the
/// server disagrees, nothing is rolled back: a sync error restarts the game from the server's state.
/// </summary>
public partial class ItemSystem
{
    [Inject] private readonly IGameStaticModel _staticModel = null!;
    [Inject] private readonly IGameDynamicModel _dynamicModel = null!;
    [Inject] private readonly IWarehouse<Item> _items = null!;
    [Inject] private readonly IWarehouse<Inventory> _inventories = null!;
    [Inject] private readonly IMessageBusGlobalSubscriber _bus = null!;
    [Inject] private readonly ServerTimeController _serverTime = null!;
    [Inject] private readonly CallFactory _calls = null!;

    public int MoveOrSwap(string sourceInventoryId, int sourceSlotId, string targetInventoryId, int targetSlotId) =>
        sourceInventoryId == targetInventoryId
            ? Swap(sourceInventoryId, sourceSlotId, targetSlotId)
            : Move(sourceInventoryId, sourceSlotId, targetInventoryId, targetSlotId);

    /// <summary>Whatever lies in the target slot goes to the source slot. Categories are the caller's to test.</summary>
    public int Move(string sourceInventoryId, int sourceSlotId, string targetInventoryId, int targetSlotId) =>
        Exchange<CallMove>(sourceInventoryId, sourceSlotId, targetInventoryId, targetSlotId, call =>
            {
call.SoruceSlotID = Text(sourceSlotId);
call.TargetInventoryId = targetInventoryId;
call.TargetSlotID = Text(targetSlotId);
});

    public int Swap(string inventoryId, int sourceSlotId, int targetSlotId) =>
        Exchange<CallSwap>(inventoryId, sourceSlotId, inventoryId, targetSlotId, call =>
            {
call.SoruceSlotID = Text(sourceSlotId);
call.TargetSlotID = Text(targetSlotId);
});

    public int Remove(string inventoryId, int slotId, int quantity)
    {
        if (_inventories.Find(inventoryId) is not { } inventory)
            return InventoryInvalidInstanceId;
        if (inventory.GetItemBySlotPosition(slotId) is not { } item)
            return InventoryInvalidSlot;
        if (quantity < 0 || item.Quantity < quantity)
            return ItemsNoQuantity;

        var left = item.Quantity -= quantity;
        if (left == 0)
            inventory.RemoveSlot(slotId);
        return Confirm<CallRemove>(
            inventoryId, call => {
call.ItemId = item.Id;
call.Quantity = quantity;
},
            () => ValidateRemove(inventoryId, slotId, item.Id, left));
    }

    public bool ValidateMove(
        string sourceInventoryId, int sourceSlotId, string targetInventoryId, int targetSlotId, string sourceItemId, string? targetItemId) =>
        SlotHolds(sourceInventoryId, sourceSlotId, targetItemId) && SlotHolds(targetInventoryId, targetSlotId, sourceItemId);

    public bool ValidateSwap(string inventoryId, int sourceSlotId, int targetSlotId, string sourceItemId, string? targetItemId) =>
        ValidateMove(inventoryId, sourceSlotId, inventoryId, targetSlotId, sourceItemId, targetItemId);

    public bool ValidateRemove(string inventoryId, int slotId, string itemId, int quantityLeft) => quantityLeft == 0
        ? SlotHolds(inventoryId, slotId, null)
        : SlotHolds(inventoryId, slotId, itemId) && _dynamicModel.GetItem(itemId)?.Quantity == quantityLeft;

    public void SendSyncErrorEvent(int errorCode) => _bus.Notify(new SyncErrorEvent(errorCode));

    private static string Text(int position) => position.ToString(CultureInfo.InvariantCulture);

    private bool SlotHolds(string inventoryId, int position, string? itemId) =>
        _dynamicModel.GetInventory(inventoryId)?.GetSlotByPosition(position).ItemId == (itemId ?? "");

    private int Exchange<T>(string sourceId, int sourceSlot, string targetId, int targetSlot, Action<T> fill) where T : InventoryCall
    {
        if (_inventories.Find(sourceId) is not { } source || _inventories.Find(targetId) is not { } target)
            return InventoryInvalidInstanceId;
        if (source.GetItemBySlotPosition(sourceSlot) is not { } moved)
            return InventoryInvalidSlot;
        if (moved.Quantity < 1)
            return ItemsNoQuantity;

        var displacedId = target.GetItemBySlotPosition(targetSlot)?.Id;
        source.SetOrRemoveSlot(sourceSlot, displacedId);
        target.SetOrRemoveSlot(targetSlot, moved.Id);
        return Confirm(sourceId, fill, () => ValidateMove(sourceId, sourceSlot, targetId, targetSlot, moved.Id, displacedId));
    }

    private int Confirm<T>(string inventoryId, Action<T> fill, Func<bool> serverAgrees) where T : InventoryCall
    {
        var call = _calls.Create<T>();
        call.Time = _serverTime.Time;
call.SourceInventoryId = inventoryId;
        fill(call);
        call.Call(Compare, Compare);
        return ItemsNone;

        void Compare(CallBase reply)
        {
            if (!reply.IsOk || !serverAgrees())
                SendSyncErrorEvent(reply.ErrorCode);
        }
    }
}

/// <summary>Binds the item system.</summary>
public sealed class DIItemInstaller : IInstaller
{
    public void Install(ContainerBuilder builder) => builder.Single<ItemSystem>();
}
