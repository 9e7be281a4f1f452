/*
 * Carries a sale's id from AssociateWith to the end of the purchase: ShowOutcome colours and locks
 * the button and then announces the id on the bus. AssociateWith also unlocks it, which lets a
 * pooled button serve another sale.
 */
using Billable.Engine.Injection;
using Billable.Engine.Tree;
using Billable.Engine.Ui;
using Billable.Firm.Ui.Kit;
using Billable.Framework.Core.Messaging;
using Billable.Framework.Ui.Buttons;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Templates.Sales;

/// <summary>Stands for one sale. The game does the buying, and tells the button how it went.</summary>
public sealed class SaleButton : ButtonBase
{
    [Inject]
    private readonly IMessageBus _bus = null!;

    private readonly Label _label = ButtonText();

    public string SaleId { get; private set; } = "";

    public static Node Build()
    {
        var button = new SaleButton();
        return Button(button, nameof(SaleButton), Theme.Confirm, button._label).Node;
    }

    public void AssociateWith(string saleId)
    {
        SaleId = saleId;
        _label.Text = saleId;
        Node.Name = saleId;
        Clean();
    }

    public void Clean() => Interactable = true;

    /// <summary>
    /// The event goes out for a failed purchase too, after the look has changed; the button stays
    /// locked until Clean.
    /// </summary>
    public void ShowOutcome(bool isBought)
    {
        DisabledColor = isBought ? Theme.Positive : Theme.Negative;
        Interactable = false;
        _bus.Notify(new SaleCompletedEvent(SaleId));
    }

    public readonly record struct SaleCompletedEvent(string SaleId) : IMessageBusEvent;
}
