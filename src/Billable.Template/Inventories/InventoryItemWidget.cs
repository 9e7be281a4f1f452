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

    /// <summary>Also puts the tile back into its slot.</summary>
    public void Refresh()
    {
        Node.SetParent(slot.Node);
        Node.Rect().Fill();
        Node.Group().BlocksRaycasts = true;
        Node.Active = slot.Item is not null;
        if (slot.Item is { } item)
        {
            Node.Name = item.Id;
            _name.Text = item.TemplateId;
            _quantity.Text = item.Quantity.ToString(CultureInfo.InvariantCulture);
        }
    }

    public void OnPointerClick(PointerEvent pointer) => slot.Owner.Info.Show(slot.Item!);

    public void OnBeginDrag(PointerEvent pointer)
    {
        var rect = Node.Rect();
        var size = rect.Size;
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
        var item = slot.Item!;
        var under = _interface.HitTest(pointer.Position)?.Rect.Node;
        if (under?.FindAbove<InventorySlotWidget>() is { } target && target != slot && target.CanStoreItem(item))
        {
            _items.MoveOrSwap(InventoryId, slot.SlotId, target.Owner.Inventory.Id, target.SlotId);
            target.Refresh();
        }
        else if (under?.FindAbove<RemoveItemSlotWidget>() is not null)
        {
            _items.Remove(InventoryId, slot.SlotId, item.Quantity);
        }

        Refresh();
    }
}
