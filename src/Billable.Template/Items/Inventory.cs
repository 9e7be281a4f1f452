using Billable.Engine.Injection;
using Billable.Framework.Core.Utilities;
using Billable.Framework.Core.Views;
using Billable.Framework.GameData;
using Billable.Framework.GameData.Items;
using Billable.Framework.GameData.Warehouses;
using Billable.Templates.Collections;

namespace Billable.Templates.Items;

/// <summary>Slots that hold items, each slot of one category. Changing it changes the player's record.</summary>
public class Inventory(InventoryStaticModel template, InventoryDynamicModel data) : IModel
{
    public const int NoPosition = -1;

    [Inject]
    private readonly IWarehouse<Item> _items = null!;

    [Inject]
    private readonly IGameDynamicModel _dynamicModel = null!;

    public InventoryStaticModel Template => template;

    public InventoryDynamicModel Data => data;

    /// <summary>One for each position that the inventory can ever have; the last group stands for all that follow it.</summary>
    public IReadOnlyList<ItemCategory> CategoriesAllowed { get; } =
    [
        .. Enumerable
            .Range(0, template.Size[^1])
            .Select(position => EnumBaseType.Parse<ItemCategory>(template.SlotGroups.Nearest(position))),
    ];

    public string Id
    {
        get => data.Id;
        set => data.Id = value;
    }

    public string TemplateId => template.Id;

    public bool IsOwnerAffected => template.AffectOwner;

    public int Level => data.Level;

    public int Size => template.Size[Level];

    public int UpgradeCost => template.UpgradeCost[Level];

    public bool Contains(string itemId) => data.GetSlotByItemId(itemId) != Slot.NullSlot;

    public Item? GetItemById(string itemId) => Contains(itemId) ? _items.Find(itemId) : null;

    public Item? GetItemBySlotPosition(int position) => _items.Find(data.GetSlotByPosition(position).ItemId);

    public IEnumerable<Item> GetItems() => data.Slots.Select(slot => _items.Find(slot.ItemId)).OfType<Item>();

    /// <summary>The first stack of that template that is not used up, or else the last that is.</summary>
    public Item? GetitemByTemplate(string templateId)
    {
        var stacks = GetItems().Where(item => item.TemplateId == templateId).ToList();
        return stacks.Find(stack => stack.Quantity > 0) ?? stacks.LastOrDefault();
    }

    public int GetSlotPostion(string itemId) => data.GetSlotByItemId(itemId).Position;

    /// <summary>The position of the stack that the item is, or has joined.</summary>
    public int GetSlotPostion(Item item)
    {
        var stack = GetitemByTemplate(item.TemplateId);
        if (stack is null && _items.Find(item.Id) is null)
            _items.Register(item.Id, item);
        return GetSlotPostion((stack ?? item).Id);
    }

    public bool IsValidSlot(int position, Item item) =>
        (CategoriesAllowed[position] == ItemCategory.ALL || item.Categories.Contains(CategoriesAllowed[position]))
        && (GetItemBySlotPosition(position) ?? item).TemplateId == item.TemplateId;

    /// <summary>It may answer a position that only a higher level opens.</summary>
    public int FindFreeValidSlotForItem(Item item) =>
        Enumerable.Range(0, CategoriesAllowed.Count).FirstOrDefault(position => IsValidSlot(position, item), NoPosition);

    public bool CanStoreItem(Item item) => FindFreeValidSlotForItem(item) != NoPosition;

    public bool AddItem(Item item) => FindFreeValidSlotForItem(item) is not NoPosition and var position && Add(position, item);

    public void AddItemAtSlot(int position, Item item)
    {
        if (IsValidSlot(position, item))
            Add(position, item);
    }

    public void SetOrRemoveSlot(int position, string? itemId) => data.SetOrRemoveSlot(position, itemId);

    /// <summary>Frees the position, and its item ceases to exist.</summary>
    public void RemoveSlot(int position)
    {
        var slot = data.GetSlotByPosition(position);
        if (slot == Slot.NullSlot)
            return;
        Remove(slot);
        _items.Unregister(slot.ItemId);
        _dynamicModel.Items.Remove(slot.ItemId);
    }

    /// <summary>Frees the item's position; the player still owns the item.</summary>
    public void Remove(Item item) => Remove(data.GetSlotByItemId(item.Id));

    public void Remove(Slot slot) => data.SetOrRemoveSlot(slot.Position, null);

    private bool Add(int position, Item item)
    {
        if (Contains(item.Id))
            return false;
        if (GetitemByTemplate(item.TemplateId) is { } stack)
            stack.Quantity += Math.Max(item.Quantity, 1);
        else
            data.SetSlot(position, item.Id);
        return true;
    }
}
