/*
 * Lays out the player's equipment and bag as two slot grids above a bin and one item panel.
 * BuildContent creates the widgets and PreShow then gives each grid its inventory, so the content
 * has to exist before the menu is shown. Find supplies those inventories by their template ids.
 */
using Billable.Engine.Injection;
using Billable.Engine.Tree;
using Billable.Engine.Ui;
using Billable.Firm.Ui.Kit;
using Billable.Framework.GameData;
using Billable.Framework.GameData.Warehouses;
using Billable.Templates.Items;
using Billable.Templates.Menus;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Templates.Inventories;

/// <summary>The player's equipment and bag. Tiles are dragged between slots or thrown away, and a click tells about one.</summary>
public sealed class InventoryMenu() : TemplateMenu("Inventory")
{
    [Inject]
    private readonly IWarehouse<Inventory> _inventories = null!;

    [Inject]
    private readonly IGameDynamicModel _dynamicModel = null!;

    /// <summary>
    /// Built ahead of the content because both grids take this same panel as an argument.
    /// </summary>
    private readonly ItemInfoWidget _info = ItemInfoWidget.Build();
    private InventoryWidget _equipment = null!;
    private InventoryWidget _base = null!;

    protected override Component BuildContent() =>
        Column(
            Section(Heading().Says("Equipment")),
            _equipment = InventoryWidget.Build(_info, dragLayer: Node),
            Section(Heading().Says("Bag")),
            _base = InventoryWidget.Build(_info, dragLayer: Node),
            Well(Caption().Says("Drop here to throw away").Centered()).Named("Bin").As(new RemoveItemSlotWidget()),
            _info
        );

    protected override void PreShow()
    {
        // Setting an inventory also redraws its slots, so each showing starts from the current
        // items.
        _base.SetInventory(Find("PLAYERBASE"));
        _equipment.SetInventory(Find("EQUIPMENT"));
        _info.Node.Active = false;
    }

    /// <summary>
    /// A failed lookup throws here, so a grid is not handed a null inventory.
    /// </summary>
    private Inventory Find(string templateId) =>
        _inventories.Find(_dynamicModel.GetInventoryByTemplateId(templateId)?.Id)
        ?? throw new InvalidOperationException($"The player has no inventory {templateId}.");
}

/// <summary>Marks where a tile is dropped to throw its item away.</summary>
public sealed class RemoveItemSlotWidget : Component, IPointerHandler;
