/*
 * Ties one grid position to the inventory that its owner shows, reading the item afresh on each
 * request instead of keeping a copy.
 */
using Billable.Engine.Tree;
using Billable.Firm.Ui.Kit;
using Billable.Templates.Items;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Templates.Inventories;

/// <summary>One position of an inventory, and the tile of whatever the inventory holds there.</summary>
public sealed class InventorySlotWidget(InventoryWidget owner, int slotId) : Component
{
    private InventoryItemWidget _tile = null!;

    public InventoryWidget Owner => owner;

    public int SlotId => slotId;

    public Item? Item => owner.Inventory.GetItemBySlotPosition(slotId);

    public static InventorySlotWidget Build(InventoryWidget owner, int slotId)
    {
        var slot = Plate(Theme.Sand, Shapes.Card)
            .Height(IconSize.Large)
            .Do(plate => plate.RaycastTarget = true)
            .As(new InventorySlotWidget(owner, slotId));
        // The slot has to exist first, because the tile is built with it as an argument.
        return slot.With(slot._tile = InventoryItemWidget.Build(slot));
    }

    /// <summary>
    /// Passes when the category fits and the position is free or already holds the same template.
    /// </summary>
    public bool CanStoreItem(Item item) => owner.Inventory.IsValidSlot(slotId, item);

    public void Refresh()
    {
        Node.Name = $"{owner.Inventory.Id}_{slotId}";
        _tile.ResetPosition();
        _tile.Refresh();
    }
}
