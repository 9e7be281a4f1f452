/*
 * Keeps one slot widget for each position that the inventory has at its current level, and reuses
 * them when another inventory is set.
 */
using Billable.Engine.Tree;
using Billable.Firm.Ui.Kit;
using Billable.Templates.Items;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Templates.Inventories;

/// <summary>One inventory as a grid of slots, each named after the inventory and its position.</summary>
public sealed class InventoryWidget(ItemInfoWidget info, Node dragLayer) : Component
{
    private readonly List<InventorySlotWidget> _slotWidgets = [];

    /// <summary>
    /// Null until SetInventory has run. Slots read their items through it, so it must be set before
    /// any refresh.
    /// </summary>
    public Inventory Inventory { get; private set; } = null!;

    public ItemInfoWidget Info => info;

    /// <summary>Where a tile is drawn while it is dragged.</summary>
    public Node DragLayer => dragLayer;

    public static InventoryWidget Build(ItemInfoWidget info, Node dragLayer) => Grid(4).As(new InventoryWidget(info, dragLayer));

    public void SetInventory(Inventory inventory)
    {
        Inventory = inventory;
        RefreshSlots();
    }

    public void RefreshSlots()
    {
        // Removing and adding only at the end keeps each list index equal to its slot id. Growing
        // from 8 to 12 builds ids 8 to 11.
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
