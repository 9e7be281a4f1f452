using Billable.Engine.Tree;
using Billable.Firm.Hud.Kit;
using Billable.Templates.Items;
using static Billable.Firm.Hud.Kit.Pieces;

namespace Billable.Templates.Inventories;

/// <summary>One inventory as a grid of slots, each named after the inventory and its position.</summary>
public sealed class InventoryWidget(ItemInfoWidget info, Node dragLayer) : Component
{
    private readonly List<InventorySlotWidget> _slotWidgets = [];

    public Inventory Inventory { get; private set; } = null!;

    public ItemInfoWidget Info => info;

    /// <summary>Where a tile is drawn while it is dragged.</summary>
    public Node DragLayer => dragLayer;

    public static InventoryWidget Build(ItemInfoWidget info, Node dragLayer) => Grid(4).As(new InventoryWidget(info, dragLayer));

    public void Show(Inventory inventory)
    {
        Inventory = inventory;
        RefreshSlots();
    }

    public void RefreshSlots()
    {
        while (_slotWidgets.Count > Inventory.Size)
        {
            _slotWidgets[^1].Node.Destroy();
            _slotWidgets.RemoveAt(_slotWidgets.Count - 1);
        }

        while (_slotWidgets.Count < Inventory.Size)
        {
            var slot = InventorySlotWidget.Build(this, _slotWidgets.Count);
            Node.AddChild(slot.Node);
            _slotWidgets.Add(slot);
        }

        _slotWidgets.ForEach(slot => slot.Refresh());
    }
}

/// <summary>One position of an inventory, and the tile of whatever the inventory holds there.</summary>
public sealed class InventorySlotWidget(InventoryWidget owner, int slotId) : Component
{
    private InventoryItemWidget _tile = null!;

    public InventoryWidget Owner => owner;

    public int SlotId => slotId;

    public Item? Item => owner.Inventory.GetItemBySlotPosition(slotId);

    public static InventorySlotWidget Build(InventoryWidget owner, int slotId)
    {
        var slot = Plate(Theme.Sand, Shapes.Card).Height(IconSize.Large).Do(plate => plate.RaycastTarget = true)
            .As(new InventorySlotWidget(owner, slotId));
        return slot.With(slot._tile = InventoryItemWidget.Build(slot));
    }

    public bool CanStoreItem(Item item) => owner.Inventory.IsValidSlot(slotId, item);

    public void Refresh()
    {
        Node.Name = $"{owner.Inventory.Id}_{slotId}";
        _tile.Refresh();
    }
}
