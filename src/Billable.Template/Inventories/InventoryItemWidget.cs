/*
 * Shows the item of one slot as a tile that can be clicked and dragged. A drag lifts the tile onto
 * the owner's drag layer and follows the pointer; the release looks for a slot or a removal area
 * beneath it. Either one leads to a request to the item system and a refresh of the slots
 * concerned. Whatever the outcome, the tile returns to its own slot, because items change slots
 * and tiles do not.
 */
using System.Globalization;
using System.Numerics;
using Billable.Engine.Injection;
using Billable.Engine.Tree;
using Billable.Engine.Ui;
using Billable.Firm.Ui.Kit;
using Billable.Templates.Items;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Templates.Inventories;

/// <summary>The tile of a slot's item. Dropping it only asks the item system; both slots then show what has become of it.</summary>
public sealed class InventoryItemWidget(InventorySlotWidget slot)
    : Component,
        IPointerClickHandler,
        IBeginDragHandler,
        IDragHandler,
        IEndDragHandler
{
    [Inject]
    private readonly ItemSystem _items = null!;

    [Inject]
    private readonly DrawList _interface = null!;

    private readonly Label _name = Caption().Centered();
    private readonly Label _quantity = Number().Centered();
    private Vector2 _pressOffset;

    private string InventoryId => slot.Owner.Inventory.Id;

    public static InventoryItemWidget Build(InventorySlotWidget slot)
    {
        var tile = new InventoryItemWidget(slot);
        return Card(tile._name, tile._quantity).Padded(0).Gap(Space.None).Justified(Align.Center).As(tile);
    }

    /// <summary>
    /// Undoes what OnBeginDrag did to the parent, the layout and the raycasts. Without the last,
    /// the pointer would keep passing through the tile.
    /// </summary>
    public void ResetPosition()
    {
        Node.SetParent(slot.Node);
        Node.Rect().Fill();
        Node.Group().BlocksRaycasts = true;
    }

    public void Refresh()
    {
        // An empty slot hides its tile; the pointer handlers assume that there is an item.
        Node.Active = slot.Item is not null;
        if (slot.Item is { } item)
        {
            Node.Name = item.Id;
            _name.Text = item.TemplateId;
            _quantity.Text = item.Quantity.ToString(CultureInfo.InvariantCulture);
        }
    }

    public void OnPointerClick(PointerEvent pointer) => slot.Owner.Info.SetItem(slot.Item!);

    public void OnBeginDrag(PointerEvent pointer)
    {
        var rect = Node.Rect();
        // Read before the parent changes, since the tile fills its slot and has no fixed size of
        // its own until it is pinned.
        var size = rect.Size;
        // Keeps the grip where the press was: pressing at (110, 60) on a tile at (100, 50) gives
        // (10, 10), which OnDrag subtracts from the pointer's position.
        _pressOffset = pointer.PressPosition - rect.ScreenPosition;
        Node.SetParent(slot.Owner.DragLayer);
        rect.Pin(Anchor.Center, size);

        // So that what lies under the pointer can be found.
        Node.Group().BlocksRaycasts = false;
        OnDrag(pointer);
    }

    public void OnDrag(PointerEvent pointer) => Node.Rect().ScreenPosition = pointer.Position - _pressOffset;

    public void OnEndDrag(PointerEvent pointer)
    {
        var under = _interface.HitTest(pointer.Position)?.Rect.Node;
        // A slot that cannot store the item fails this test, and the drop then counts only if a
        // removal slot lies above the same node. Otherwise the tile just goes back.
        if (under?.FindAbove<InventorySlotWidget>() is { } target && target.CanStoreItem(slot.Item!))
            TrySwapItems(target);
        else if (under?.FindAbove<RemoveItemSlotWidget>() is not null)
            RemoveItem();
        ResetPosition();
    }

    public void TrySwapItems(InventorySlotWidget newSlot)
    {
        // A drop on the tile's own slot asks for nothing.
        if (newSlot == slot)
            return;
        // Both inventory ids are passed, because the target slot may belong to another inventory.
        _items.MoveOrSwap(InventoryId, slot.SlotId, newSlot.Owner.Inventory.Id, newSlot.SlotId);
        slot.Refresh();
        newSlot.Refresh();
    }

    /// <summary>Throws the whole stack away.</summary>
    public void RemoveItem()
    {
        _items.Remove(InventoryId, slot.SlotId, slot.Item!.Quantity);
        slot.Refresh();
    }
}
