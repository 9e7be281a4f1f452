using Billable.Engine.Ui;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Ui.Kit.Buttons;

/// <summary>An item as a line of the shop: what it is on the left, and how many are held on the button.</summary>
public sealed class ShopInventoryButton : InventoryButton
{
    private readonly Label _leftDescLabel = Heading().Flex();

    /// <inheritdoc cref="InventoryButton.Build"/>
    public static new ShopInventoryButton Build(string prefix)
    {
        var button = new ShopInventoryButton();
        return Lay(button, prefix, button._leftDescLabel);
    }

    protected override void Describe(string description, int quantity)
    {
        _leftDescLabel.Text = description;
        UseButtonDescLabel.Text = $"x{quantity}";
        QtyGroup.Node.Active = !UseButtonDescLabel.Node.Active;
    }
}
