/*
 * Feeds investigator data to the ShopWorkersWidget card: Current and Max drive its count, the
 * length of its list and the choice between buy button and full-team pill, while NameOf and
 * IsHired fill the list's tabs by index, from 0.
 */
using Billable.Engine.Injection;
using Billable.Firm.Ui.Menus.Investigations;

namespace Billable.Firm.Ui.Menus.Shop;

/// <summary>Sells an investigator.</summary>
public sealed class ShopInvestigatorsWidget : ShopWorkersWidget
{
    [Inject]
    private readonly UIInvestigatorsAdapter _investigators = null!;

    protected override int Current => _investigators.GetCurrentInvestigators();

    protected override int Max => _investigators.GetMaxInvestigators();

    public static ShopInvestigatorsWidget Build(string packId) =>
        Lay(new ShopInvestigatorsWidget { InAppStaticId = packId }, "icon_investigator", "UI_SHOP_INVESTIGATORS");

    protected override string NameOf(int index) => _investigators.GetInvestigatorName(index);

    protected override bool IsHired(int index) => _investigators.IsInvestigatorAvailable(index);
}
