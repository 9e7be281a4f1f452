/*
 * Fills in the shared worker card for teams of builders: each override passes its question to the
 * builders' adapter, and the base class does the rest.
 */
using Billable.Engine.Injection;
using Billable.Firm.LiveOps.Shop;
using Billable.Firm.Ui.Menus.Construction;

namespace Billable.Firm.Ui.Menus.Shop;

/// <summary>Sells a team of builders.</summary>
public sealed class ShopBuildersWidget : ShopWorkersWidget
{
    [Inject]
    private readonly UIBuildersAdapter _builders = null!;

    protected override int Current => _builders.GetCurrentBuilderTeams();

    protected override int Max => _builders.GetMaxBuilderTeams();

    public static ShopBuildersWidget Build(string packId) =>
        Lay(new ShopBuildersWidget { InAppStaticId = packId }, UIShopAdapter.GetBuildersIcon(), "UI_SHOP_BUILDERS");

    /// <summary>
    /// The index goes to the adapter unchanged, here and in IsHired, so both must speak of the same
    /// team for the same number.
    /// </summary>
    protected override string NameOf(int index) => _builders.GetBuilderTeamName(index);

    protected override bool IsHired(int index) => _builders.IsBuilderTeamAvailable(index);
}
