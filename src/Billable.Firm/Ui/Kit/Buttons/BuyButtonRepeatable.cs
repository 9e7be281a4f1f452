/*
 * Keeps the button's Interactable state equal to what an optional purse says of the price.
 * SetPrice stores and writes the price and then checks it at once, and Tick repeats the check so
 * that a change in the purse is noticed.
 */
using Billable.Engine.Injection;
using Billable.Engine.Localisation;
using Billable.Engine.Ui;
using Billable.Framework.Ui.Buttons;
using Billable.Framework.Ui.Formatting;

namespace Billable.Firm.Ui.Kit.Buttons;

/// <summary>A buy button for money that goes on buying while it is held, until the money runs out.</summary>
public sealed class BuyButtonRepeatable : ButtonRepeatable
{
    [Inject(Optional = true)]
    private readonly IPurse? _purse = null;

    [Inject]
    private readonly Localizer _texts = null!;

    public Label PriceLabel { get; set; } = null!;

    public ButtonTextColors? TextColors { get; set; }

    public double Price { get; private set; }

    public override bool Spends => true;

    public void SetPrice(double price)
    {
        Price = price;
        PriceLabel.Text = price.ToShortUnitWithUnits(_texts);
        Tick(0f);
    }

    public void Tick(float deltaTime)
    {
        // Assigns only when the answer has changed, so the setter does not run on every tick.
        // Without a purse nothing counts as affordable.
        if (Interactable != (_purse?.CanAfford(eCurrencyType.MONEY, Price) ?? false))
            Interactable = !Interactable;
    }

    protected override void OnInteractableSet()
    {
        base.OnInteractableSet();
        TextColors?.Paint(this);
    }
}
