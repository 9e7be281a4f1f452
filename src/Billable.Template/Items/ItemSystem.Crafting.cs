/*
 * Improves and crafts items from the materials in an inventory. Both operations run FindMaterials
 * before they change anything, then take the amounts from the stacks, alter the item and send a
 * call to the server. The returned code tells only whether the local step was accepted; the
 * server's answer comes later through the callback. The Validate methods compare the present state
 * with expected levels, quantities and currency.
 */
using Billable.Engine.Diagnostics;
using Billable.Engine.Injection;
using Billable.Framework.Core.Utilities;
using Billable.Framework.GameData;
using Billable.Framework.GameData.Items;
using Billable.Framework.GameData.Users;
using Billable.Framework.Server.Calls;
using static Billable.Framework.Server.ErrorCodes;

namespace Billable.Templates.Items;

public partial class ItemSystem
{
    [Inject] private readonly UserController _user = null!;
    [Inject] private readonly RandomIdGenerator _ids = null!;

    /// <summary>Raises the item's level for its materials. A stack that is used up keeps its slot.</summary>
    public int ImproveItem(string itemId, Inventory resourcesInventory, Action<bool>? callback)
    {
        if (_items.Find(itemId) is not { } item)
            return ItemsInvalidInstanceId;
        // The pattern catches every code but ItemsNone and keeps it in refusal. Nothing has been
        // subtracted yet, so returning here leaves all stacks whole.
        if (FindMaterials(item.Template, resourcesInventory, out var materials) is not ItemsNone and var refusal)
            return refusal;

        foreach (var (stack, amount) in materials)
            stack.Quantity -= amount;
        item.LevelUp();
        _calls.Create<CallImproveItem>(call => {
call.Time = _serverTime.Time;
call.DynamicItemId = itemId;
}).Call(
            _ => callback?.Invoke(true),
            reply =>
            {
                // The caller hears of the failure before the sync error goes out; crafting does
                // these two in the other order.
                callback?.Invoke(false);
                SendSyncErrorEvent(reply.ErrorCode);
            });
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
        var record = new ItemDynamicModel { TemplateId = templateId, Quantity = 1, StatsModified = [], StatsModifiedValues = [] };
        // Draws ids until one is absent from the player's record, which keeps a new item from
        // sharing an existing item's id.
        do
            record.Id = _ids.GenerateNewId();
        while (_dynamicModel.GetItem(record.Id) is not null);
        return new Item(_staticModel.GetItem(templateId) ?? throw new ArgumentException($"There is no item {templateId}."), record);
    }

    /// <summary>The item of that id, or the one given when there is no id; failing that, a new one that the player then owns.</summary>
    public Item FinItemValidInstance(string? itemId, string templateId, Item? item)
    {
        // The given item counts only when itemId is null. An id that the warehouse does not know
        // leads to a new item, even if an item was passed.
        if ((itemId is null ? item : _items.Find(itemId)) is { } found)
            return found;

        var created = CreateNewItem(templateId);
        // Both places are needed: the record makes the player own the item, and inventories find
        // items through the warehouse.
        _dynamicModel.Items.Set(created.Id, created.Data);
        _items.Register(created.Id, created);
        return created;
    }

    /// <param name="usedMaterials">The quantity that each stack should now have, by its id.</param>
    public bool ValidateImproveItem(string itemId, int newLevel, IReadOnlyDictionary<string, int> usedMaterials,
        Inventory resourcesInventory) =>
        _items.Find(itemId) is { } item && item.Level == newLevel && FindWrongStack(item, usedMaterials, resourcesInventory) is null;

    public bool ValidateCraftItem(
        string templateId, IReadOnlyDictionary<string, int> usedMaterials, Inventory resourcesInventory, int newResourceAmount)
    {
        // The checks stop at the first mismatch and log that one alone.
        if (resourcesInventory.GetitemByTemplate(templateId) is not { } item)
            Log.Info("#ItemSystem#  null item ");
        else if (_user.GetResourceAmount(item.Template.CraftingCurrency ?? "") != newResourceAmount)
            Log.Info($"#ItemSystem#  resource amount not match -->{item.Template.CraftingCurrency}");
        else if (FindWrongStack(item, usedMaterials, resourcesInventory) is { } material)
            Log.Info($"#ItemSystem#  item quantity not match -> {material}");
        else
            return true;
        return false;
    }

    protected virtual int DoCraftItem(string? itemId, string templateId, Inventory resourcesInventory, Action<bool>? onFinish, int quantity)
    {
        if (_staticModel.GetItem(templateId) is not { } template)
            return ItemsInvalidTemplateId;
        var currency = template.CraftingCurrency ?? "";
        // Having exactly the cost is enough: with a cost of 100, an amount of 100 passes and 99 is
        // refused.
        if (_user.GetResourceAmount(currency) < template.CraftingCost)
            return ItemsCraftingNotEnoughResources;
        if (FindMaterials(template, resourcesInventory, out var materials) is not ItemsNone and var refusal)
            return refusal;

        // Made only now, or a refused craft would leave the player an item for nothing.
        var item = FinItemValidInstance(itemId, templateId, null);
        _user.SpendResource(currency, template.CraftingCost);
        foreach (var (stack, amount) in materials)
        {
            // An emptied stack leaves its slot before AddItem runs, so the crafted item can use
            // that position. Only the slot is freed; the stack's item remains the player's.
            if ((stack.Quantity -= amount) == 0)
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
                SendSyncErrorEvent(reply.ErrorCode);
                onFinish?.Invoke(false);
            });
        return ItemsNone;
    }

    private static int FindMaterials(ItemStaticModel template, Inventory inventory, out List<(Item Stack, int Amount)> materials)
    {
        materials = [];
        // An empty list, or a first entry containing "none" in any letter case, means that the
        // template has no recipe.
        if (template.CraftingMaterials is not [var first, ..] || first.Contains("none", StringComparison.OrdinalIgnoreCase))
            return ItemsInvalidOperation;

        // Materials and amounts pair by position. A stack of 5 covers an amount of 5 but not 6. On
        // a refusal the list may be partly filled, so callers use it only after ItemsNone.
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
    /// Gives the first material whose stack is missing or differs from the expected quantity, or
    /// null when all match. A stack absent from the dictionary is compared with -1, so a stack of 0
    /// still counts as wrong.
    /// </summary>
    private static string? FindWrongStack(Item item, IReadOnlyDictionary<string, int> expected, Inventory inventory) =>
        item.Template.CraftingMaterials.FirstOrDefault(material =>
            inventory.GetitemByTemplate(material) is not { } stack || expected.GetValueOrDefault(stack.Id, -1) != stack.Quantity);
}
