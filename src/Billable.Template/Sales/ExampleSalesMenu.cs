/*
 * Lists the player's sales as pooled buttons and passes a click on one to SaleChosen. Each showing
 * starts from an empty list, while a completed sale only adds buttons for sales not yet listed, so
 * that the button that has just shown its outcome stays in place.
 */
using System.Diagnostics.CodeAnalysis;
using Billable.Engine.Injection;
using Billable.Engine.Tree;
using Billable.Firm.Ui.Kit;
using Billable.Framework.Core.Messaging;
using Billable.Framework.Core.Pools;
using Billable.Framework.GameData.Offers;
using Billable.Framework.GameData.Warehouses;
using Billable.Templates.Menus;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Templates.Sales;

/// <summary>One button for each of the player's sales.</summary>
[SuppressMessage("Design", "CA1001", Justification = "What it owns are nodes, which are destroyed with their parent.")]
public sealed class ExampleSalesMenu() : TemplateMenu("Sales")
{
    [Inject]
    private readonly IWarehouse<ISale> _sales = null!;

    [Inject]
    private readonly IMessageBus _bus = null!;

    private readonly ObjectPool _pool = new() { Template = new(SaleButton.Build) };
    private readonly List<SaleButton> _buttons = [];

    /// <summary>The player wants this sale.</summary>
    public event Action<SaleButton>? SaleChosen;

    /// <summary>Buttons that stay keep the look that their sale left on them.</summary>
    public void RefreshSalesButtons(bool removePrevious)
    {
        // The pool and the list are emptied together: an entry left in the list would make the
        // search below skip its sale, though its button is back in the pool.
        if (removePrevious)
        {
            _pool.FreeAll();
            _buttons.Clear();
        }

        foreach (var sale in _sales.Find(sale => !_buttons.Exists(button => button.SaleId == sale.Id)))
        {
            var button = _pool.Provide().Require<SaleButton>();
            // The handler receives the button itself, so that it can read SaleId and later call
            // ShowOutcome on it.
            Wire(button, () => SaleChosen?.Invoke(button));
            button.AssociateWith(sale.Id);
            _buttons.Add(button);
        }
    }

    protected override Component BuildContent() => Column().As(_pool);

    protected override void InitializeInternal() => _pool.Initialize();

    protected override void PreShow() => RefreshSalesButtons(removePrevious: true);

    protected override void SubscribeToEventsInternal() => _bus.Subscribe<SaleButton.SaleCompletedEvent>(OnSalePurchased);

    protected override void UnSubscribeToEventsInternal() => _bus.UnSubscribe<SaleButton.SaleCompletedEvent>(OnSalePurchased);

    private void OnSalePurchased(SaleButton.SaleCompletedEvent completed) => RefreshSalesButtons(removePrevious: false);
}
