/*
 * Carries out moves, swaps, removals, improvements and crafting on the player's items. Slot
 * changes pass from MoveOrSwap through Move or Swap into Exchange, and Confirm sends the call and
 * later compares the record with the outcome noted beforehand. Improving and crafting gather their
 * materials through FindMaterials, change the items and report the reply through a callback. The
 * warehouses give the live items and inventories, while the slot checks read the player's record
 * directly.
 */
using System.Globalization;
using Autofac;
using Billable.Engine.Diagnostics;
using Billable.Engine.Injection;
using Billable.Framework.Core.Messaging;
using Billable.Framework.Core.Utilities;
using Billable.Framework.GameData;
using Billable.Framework.GameData.Items;
using Billable.Framework.GameData.Users;
using Billable.Framework.GameData.Warehouses;
using Billable.Framework.Server;
using Billable.Framework.Server.Calls;
using static Billable.Framework.Server.ErrorCodes;

namespace Billable.Templates.Items;

/// <summary>
/// Changes items at once and has the server confirm it. A refused operation returns its code and changes nothing. When the
/// server disagrees, nothing is rolled back: a sync error restarts the game from the server's state.
/// </summary>
public class ItemSystem
{
    [Inject]
    private readonly IGameStaticModel _staticModel = null!;

    [Inject]
    private readonly IGameDynamicModel _dynamicModel = null!;

    [Inject]
    private readonly IWarehouse<Item> _items = null!;

    [Inject]
    private readonly IWarehouse<Inventory> _inventories = null!;

    [Inject]
    private readonly IMessageBusGlobalSubscriber _bus = null!;

    [Inject]
    private readonly ServerTimeController _serverTime = null!;

    [Inject]
    private readonly CallFactory _calls = null!;

    [Inject]
    private readonly UserController _user = null!;

    [Inject]
    private readonly RandomIdGenerator _ids = null!;

    /// <summary>
    /// The two cases differ only in the kind of call sent, as both end in Exchange. A swap names a
    /// single inventory, a move names two.
    /// </summary>
    public int MoveOrSwap(string sourceInventoryId, int sourceSlotId, string targetInventoryId, int targetSlotId) =>
        sourceInventoryId == targetInventoryId
            ? Swap(sourceInventoryId, sourceSlotId, targetSlotId)
            : Move(sourceInventoryId, sourceSlotId, targetInventoryId, targetSlotId);

    /// <summary>Whatever lies in the target slot goes to the source slot. Categories are the caller's to test.</summary>
    public int Move(string sourceInventoryId, int sourceSlotId, string targetInventoryId, int targetSlotId) =>
        Exchange<CallMove>(
            sourceInventoryId,
            sourceSlotId,
            targetInventoryId,
            targetSlotId,
            call =>
            {
                call.SoruceSlotID = Text(sourceSlotId);
                call.TargetInventoryId = targetInventoryId;
                call.TargetSlotID = Text(targetSlotId);
            }
        );

    public int Swap(string inventoryId, int sourceSlotId, int targetSlotId) =>
        Exchange<CallSwap>(
            inventoryId,
            sourceSlotId,
            inventoryId,
            targetSlotId,
            call =>
            {
                call.SoruceSlotID = Text(sourceSlotId);
                call.TargetSlotID = Text(targetSlotId);
            }
        );

    public int Remove(string inventoryId, int slotId, int quantity)
    {
        if (_inventories.Find(inventoryId) is not { } inventory)
            return InventoryInvalidInstanceId;
        if (inventory.GetItemBySlotPosition(slotId) is not { } item)
            return InventoryInvalidSlot;
        // Zero is accepted, and on a stack that is already used up it leaves 0 below and so clears
        // the slot.
        if (quantity < 0 || item.Quantity < quantity)
            return ItemsNoQuantity;

        // Taking 2 from a stack of 5 leaves 3 and the slot stays. Taking all 5 leaves 0, and
        // RemoveSlot then deletes the item as well as freeing the position. The amount is kept in
        // a local for the check made on the reply.
        var left = item.Quantity -= quantity;
        if (left == 0)
            inventory.RemoveSlot(slotId);
        return Confirm<CallRemove>(
            inventoryId,
            call =>
            {
                call.ItemId = item.Id;
                call.Quantity = quantity;
            },
            () => ValidateRemove(inventoryId, slotId, item.Id, left)
        );
    }

    /// <summary>
    /// The ids are expected crosswise: the source slot must now hold the target's former item, and
    /// the target slot the moved one. A null targetItemId means that the source slot should be
    /// free.
    /// </summary>
    public bool ValidateMove(
        string sourceInventoryId,
        int sourceSlotId,
        string targetInventoryId,
        int targetSlotId,
        string sourceItemId,
        string? targetItemId
    ) => SlotHolds(sourceInventoryId, sourceSlotId, targetItemId) && SlotHolds(targetInventoryId, targetSlotId, sourceItemId);

    public bool ValidateSwap(string inventoryId, int sourceSlotId, int targetSlotId, string sourceItemId, string? targetItemId) =>
        ValidateMove(inventoryId, sourceSlotId, inventoryId, targetSlotId, sourceItemId, targetItemId);

    /// <summary>
    /// With nothing left the slot must be free. Otherwise it must hold the same item, and the
    /// record must show exactly the remaining quantity.
    /// </summary>
    public bool ValidateRemove(string inventoryId, int slotId, string itemId, int quantityLeft) =>
        quantityLeft == 0
            ? SlotHolds(inventoryId, slotId, null)
            : SlotHolds(inventoryId, slotId, itemId) && _dynamicModel.GetItem(itemId)?.Quantity == quantityLeft;

    public void SendSyncErrorEvent(int errorCode) => _bus.Notify(new SyncErrorEvent(errorCode));

    /// <summary>
    /// The invariant culture keeps the number's text independent of the machine's regional
    /// settings.
    /// </summary>
    private static string Text(int position) => position.ToString(CultureInfo.InvariantCulture);

    /// <summary>
    /// A null itemId asks whether the position is free. It is replaced by non-null text before
    /// comparing, so an inventory that is not found gives null and the answer is false.
    /// </summary>
    private bool SlotHolds(string inventoryId, int position, string? itemId) =>
        _dynamicModel.GetInventory(inventoryId)?.GetSlotByPosition(position).ItemId == (itemId ?? "");

    private int Exchange<T>(string sourceId, int sourceSlot, string targetId, int targetSlot, Action<T> fill)
        where T : InventoryCall
    {
        if (_inventories.Find(sourceId) is not { } source || _inventories.Find(targetId) is not { } target)
            return InventoryInvalidInstanceId;
        if (source.GetItemBySlotPosition(sourceSlot) is not { } moved)
            return InventoryInvalidSlot;
        // A used-up stack can keep its slot after an improvement, but it cannot be moved.
        if (moved.Quantity < 1)
            return ItemsNoQuantity;

        // Must be read before the writes, which overwrite it. If slot 2 holds A and slot 5 holds
        // B, slot 2 gets B and slot 5 gets A. With an empty target the id is null, and that frees
        // the source slot.
        var displacedId = target.GetItemBySlotPosition(targetSlot)?.Id;
        source.SetOrRemoveSlot(sourceSlot, displacedId);
        target.SetOrRemoveSlot(targetSlot, moved.Id);
        return Confirm(sourceId, fill, () => ValidateMove(sourceId, sourceSlot, targetId, targetSlot, moved.Id, displacedId));
    }

    /// <summary>
    /// Fills in what all inventory calls share, then lets the caller add the rest. ItemsNone here
    /// means that the change was made locally and the call sent, not that the server agreed.
    /// </summary>
    private int Confirm<T>(string inventoryId, Action<T> fill, Func<bool> serverAgrees)
        where T : InventoryCall
    {
        var call = _calls.Create<T>();
        call.Time = _serverTime.Time;
        call.SourceInventoryId = inventoryId;
        fill(call);
        // The same handler takes success and failure, because an accepted call must still match
        // the record. The record is compared only if the reply is ok.
        call.Call(Compare, Compare);
        return ItemsNone;

        void Compare(CallBase reply)
        {
            if (!reply.IsOk || !serverAgrees())
                SendSyncErrorEvent(reply.ErrorCode);
        }
    }

    /// <summary>Raises the item's level for its materials. A stack that is used up keeps its slot.</summary>
    public int ImproveItem(string itemId, Inventory resourcesInventory, Action<bool>? callback)
    {
        if (_items.Find(itemId) is not { } item)
            return ItemsInvalidInstanceId;
        if (FindMaterials(item.Template, resourcesInventory, out var materials) is not ItemsNone and var refusal)
            return refusal;

        // Every material has passed its check by now, so no stack drops below zero and no later
        // return can leave the cost half paid.
        foreach (var (stack, amount) in materials)
            stack.Quantity -= amount;
        item.LevelUp();
        _calls
            .Create<CallImproveItem>(call =>
            {
                call.Time = _serverTime.Time;
                call.DynamicItemId = itemId;
            })
            .Call(
                _ => callback?.Invoke(true),
                reply =>
                {
                    // The callback runs first, so the caller learns of the failure before the sync
                    // error is announced.
                    callback?.Invoke(false);
                    SendSyncErrorEvent(reply.ErrorCode);
                }
            );
        return ItemsNone;
    }

    public int CraftItem(Item item, Inventory resourcesInventory, Action<bool>? onFinish, int quantity) =>
        DoCraftItem(item.Id, item.TemplateId, resourcesInventory, onFinish, quantity);

    /// <summary>Crafts into the inventory's stack of that template, or into a new item.</summary>
    public int CraftItem(string templateId, Inventory resourcesInventory, Action<bool>? onFinish, int quantity) =>
        DoCraftItem(resourcesInventory.GetitemByTemplate(templateId)?.Id, templateId, resourcesInventory, onFinish, quantity);

    /// <summary>One item under an unused id. It is not stored anywhere.</summary>
    public Item CreateNewItem(string templateId)
    {
        var record = new ItemDynamicModel
        {
            TemplateId = templateId,
            Quantity = 1,
            StatsModified = [],
            StatsModifiedValues = [],
        };
        // Repeats until the id is not in the player's record, since a shared id would make two
        // items indistinguishable in lookups.
        do record.Id = _ids.GenerateNewId();
        while (_dynamicModel.GetItem(record.Id) is not null);
        return new Item(
            _staticModel.GetItem(templateId) ?? throw new ArgumentException($"There is no item {templateId}."),
            record
        );
    }

    /// <summary>The item of that id, or the one given when there is no id; failing that, a new one that the player then owns.</summary>
    public Item FinItemValidInstance(string? itemId, string templateId, Item? item)
    {
        // With an id, only the warehouse is asked and the item argument is ignored. A miss in
        // either case falls through to creating one.
        if ((itemId is null ? item : _items.Find(itemId)) is { } found)
            return found;

        // The record entry makes the player own the item, and the warehouse entry lets inventories
        // resolve its id to this object.
        var created = CreateNewItem(templateId);
        _dynamicModel.Items.Set(created.Id, created.Data);
        _items.Register(created.Id, created);
        return created;
    }

    /// <param name="usedMaterials">The quantity that each stack should now have, by its id.</param>
    public bool ValidateImproveItem(
        string itemId,
        int newLevel,
        IReadOnlyDictionary<string, int> usedMaterials,
        Inventory resourcesInventory
    ) =>
        _items.Find(itemId) is { } item
        && item.Level == newLevel
        && FindWrongStack(item, usedMaterials, resourcesInventory) is null;

    public bool ValidateCraftItem(
        string templateId,
        IReadOnlyDictionary<string, int> usedMaterials,
        Inventory resourcesInventory,
        int newResourceAmount
    )
    {
        // The order decides which mismatch is logged: a missing item, then the currency amount,
        // then the materials.
        if (resourcesInventory.GetitemByTemplate(templateId) is not { } item)
            Log.Info("#ItemSystem#  null item ");
        else if (_user.GetResourceAmount(item.GetCraftingCurrency() ?? "") != newResourceAmount)
            Log.Info($"#ItemSystem#  resource amount not match -->{item.GetCraftingCurrency()}");
        else if (FindWrongStack(item, usedMaterials, resourcesInventory) is { } material)
            Log.Info($"#ItemSystem#  item quantity not match -> {material}");
        else
            return true;
        return false;
    }

    protected virtual int DoCraftItem(
        string? itemId,
        string templateId,
        Inventory resourcesInventory,
        Action<bool>? onFinish,
        int quantity
    )
    {
        // All three refusals come before the first change: unknown template, too little currency,
        // then missing materials. Keep new checks above the creation of the item.
        if (_staticModel.GetItem(templateId) is not { } template)
            return ItemsInvalidTemplateId;
        var currency = template.CraftingCurrency ?? "";
        if (_user.GetResourceAmount(currency) < template.CraftingCost)
            return ItemsCraftingNotEnoughResources;
        if (FindMaterials(template, resourcesInventory, out var materials) is not ItemsNone and var refusal)
            return refusal;

        // Made only now, or a refused craft would leave the player an item for nothing.
        var item = FinItemValidInstance(itemId, templateId, null);
        _user.SpendResource(currency, template.CraftingCost);
        foreach (var (stack, amount) in materials)
        {
            stack.Quantity -= amount;
            // Freeing an emptied stack's slot here, before AddItem, opens that position to the
            // crafted item. The stack's record is kept, unlike with RemoveSlot.
            if (stack.Quantity == 0)
                resourcesInventory.Remove(stack);
        }

        resourcesInventory.AddItem(item);

        var call = _calls.Create<CallCraftItem>();
        call.Time = _serverTime.Time;
        call.StaticItemId = templateId;
        call.DynamicItemId = item.Id;
        call.TargetInventory = resourcesInventory.Id;
        call.Quantity = quantity;
        call.Call(
            _ => onFinish?.Invoke(true),
            reply =>
            {
                // Here the sync error goes out before the caller's callback, the reverse of
                // ImproveItem.
                SendSyncErrorEvent(reply.ErrorCode);
                onFinish?.Invoke(false);
            }
        );
        return ItemsNone;
    }

    /// <summary>
    /// Only collects stacks and amounts and subtracts nothing, which lets callers return a refusal
    /// without undoing anything. The list is complete only when the result is ItemsNone.
    /// </summary>
    private static int FindMaterials(ItemStaticModel template, Inventory inventory, out List<(Item Stack, int Amount)> materials)
    {
        materials = [];
        // No materials at all, or a first entry containing "none", counts as an operation that the
        // template does not offer.
        if (template.CraftingMaterials is not [var first, ..] || first.Contains("none", StringComparison.OrdinalIgnoreCase))
            return ItemsInvalidOperation;

        // Pairs by position and ends with the shorter list, so a material without an amount is not
        // required. Needing 3 from a stack of 3 passes; needing 4 is refused.
        foreach (var (material, amount) in template.CraftingMaterials.Zip(template.CraftingAmount))
        {
            if (inventory.GetitemByTemplate(material) is not { } stack)
                return ItemsSourceItemNotFound;
            if (stack.Quantity < amount)
                return ItemsCraftingInsufficientItems;
            materials.Add((stack, amount));
        }

        return ItemsNone;
    }

    /// <summary>
    /// Returns the offending material's template id, or null if every stack has its expected
    /// quantity. The default of -1 makes a stack without an expected entry fail even at quantity 0.
    /// An item without materials passes.
    /// </summary>
    private static string? FindWrongStack(Item item, IReadOnlyDictionary<string, int> expected, Inventory inventory) =>
        item.CraftingMaterials.FirstOrDefault(material =>
            inventory.GetitemByTemplate(material) is not { } stack || expected.GetValueOrDefault(stack.Id, -1) != stack.Quantity
        );
}

/// <summary>Binds the item system.</summary>
public sealed class DIItemInstaller : IInstaller
{
    /// <summary>
    /// Registers the item system alone, so the container must get the services injected into it
    /// from other registrations.
    /// </summary>
    public void Install(ContainerBuilder builder) => builder.Single<ItemSystem>();
}
