/*
 * Shows one of two buttons for an offer, by how many of its item the account holds: the buy button
 * at zero, the use button above zero. Build goes through Lay, which creates the labels and both
 * buttons that the other methods rely on. SetData keeps the offer and calls Refresh, which looks
 * up the item and its quantity and leaves the wording to Describe, which a subclass can override.
 * Nothing here watches the account, so Refresh has to be called again when the quantity changes.
 */
using Billable.Engine.Injection;
using Billable.Engine.Localisation;
using Billable.Engine.Tree;
using Billable.Engine.Ui;
using Billable.Firm.Data.Design;
using Billable.Firm.LiveOps.Purchases;
using Billable.Framework.Ui.Buttons;
using Billable.Framework.Ui.Formatting;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Ui.Kit.Buttons;

/// <summary>Offers an item: for use while the player holds some, and otherwise for sale. Its host hears the two buttons.</summary>
public class InventoryButton : Component
{
    [Inject]
    private readonly RuvAdevOzorudOvezo _design = null!;

    [Inject]
    private readonly RezIrerEdevaraZovaz _account = null!;

    [Inject]
    private readonly Localizer _texts = null!;

    private Label _qtyLabel = null!;

    public VendrelInGameStaticModel? Ingame { get; private set; }

    public IngameButton IngameButton { get; private set; } = null!;

    public ButtonBase UseButton { get; private set; } = null!;

    protected Panel QtyGroup { get; private set; } = null!;

    protected Label UseButtonDescLabel { get; private set; } = null!;

    /// <summary>The buttons are named <c>{prefix}_Buy</c> and <c>{prefix}_Use</c>.</summary>
    public static InventoryButton Build(string prefix) => Lay(new InventoryButton(), prefix, leading: null);

    public void Initialize()
    {
        IngameButton.Initialize();
        UseButton.Initialize();
    }

    /// <summary>
    /// Only drops the offer, after which Refresh does nothing until SetData brings another.
    /// </summary>
    public void Dispose() => Ingame = null;

    public void SetData(VendrelInGameStaticModel? ingame)
    {
        Ingame = ingame;
        Refresh();
    }

    /// <summary>An offer of an unknown item changes nothing.</summary>
    public void Refresh()
    {
        if (Ingame is null || _design.GetItem(Ingame.Item) is not { } item)
            return;
        // An item that the account does not list counts as zero, and so is put up for sale.
        var quantity = _account.GetItemByTemplateId(item.Id)?.Quantity ?? 0;
        _qtyLabel.Text = quantity.ToDotSeparated();
        IngameButton.SetData(Ingame);
        IngameButton.Node.Active = quantity == 0;
        UseButton.Node.Active = quantity > 0;
        // Has to follow IngameButton.SetData, which hides the buy button's caption; the base
        // Describe shows it again, and an override that leaves it alone keeps it hidden.
        Describe(item.TimeAmount.ToLongReadableTime(_texts, 1, TIME_UNIT.MINUTE), quantity);
    }

    /// <summary>
    /// Fills in a button that the caller has created and returns it as its own type, so a subclass
    /// can reuse the layout and put a component of its own before the two buttons.
    /// </summary>
    protected static T Lay<T>(T button, string prefix, Component? leading)
        where T : InventoryButton
    {
        var lines = Lines(button.UseButtonDescLabel = Caption().Centered(), ButtonText("UI_INVENTORY_USE"));
        button.UseButton = Button($"{prefix}_Use", Theme.Action, lines)
            .Width(Widths.Price)
            .With(button.QtyGroup = Badge(button._qtyLabel = Tag()));
        return Row(leading, button.IngameButton = IngameButton.Build($"{prefix}_Buy"), button.UseButton).As(button);
    }

    protected virtual void Describe(string description, int quantity)
    {
        IngameButton.SetDescription(description);
        UseButtonDescLabel.Text = description;
        QtyGroup.Node.Active = quantity > 0;
    }
}
