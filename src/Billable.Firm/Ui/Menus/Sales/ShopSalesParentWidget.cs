/*
 * Keeps one shop banner per sale id, in a row on wide screens and a column on others. Refresh
 * builds banners for newly offered sales, refreshes the whole list and hides the parent when no
 * banner is active.
 */
using Billable.Engine.Injection;
using Billable.Engine.Ui;
using Billable.Firm.LiveOps.Shop;
using Billable.Firm.Ui.Kit;
using Billable.Firm.Ui.Menus.Shop;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Ui.Menus.Sales;

/// <summary>The shop's banners of running sales. One that has ended only hides: its purchase may still be under way.</summary>
public sealed class ShopSalesParentWidget : ShopBaseWidget
{
    [Inject]
    private readonly UISalesAdapter _sales = null!;

    private readonly List<VendrelSaleWidget> _cards = [];

    public static ShopSalesParentWidget Build()
    {
        var banners = Column();
        return banners
            .Adaptive(isWide => banners.Axis = isWide ? Axis.Horizontal : Axis.Vertical)
            .As(new ShopSalesParentWidget());
    }

    public override void Refresh()
    {
        var offered = _sales.GetOfferedSales();
        // The filter runs lazily while the loop fills _cards, so a second offered sale with the
        // same id gets no second banner.
        foreach (var sale in offered.Where(sale => !_cards.Exists(card => card.Sale.Id == sale.Id)))
        {
            var card = VendrelSaleWidget.Build(sale, _sales).Flex();
            Node.AddChild(card.Node);
            Own(card);
            _cards.Add(card);
        }

        // Runs before the parent's state is set, which depends on what the cards decide here.
        _cards.ForEach(card => card.Refresh());
        Node.Active = _cards.Exists(card => card.Node.Active);
    }
}
