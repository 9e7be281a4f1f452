/*
 * Lists a pack's contents in a column, with one line widget for each kind. SetData reads each
 * amount from the pack, activates the line only if the amount is above zero, and fills it either
 * way. The lines are created with the object and Build only arranges them, so use Build to get an
 * instance that has a layout.
 */
using Billable.Engine.Injection;
using Billable.Firm.LiveOps.Shop;
using Billable.Firm.Ui.Kit;
using Billable.Firm.Ui.Menus.Managers;
using Billable.Framework.Ui;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Ui.Menus.Shop;

/// <summary>Spells out a pack: the managers that it would add, then its builders, investigators and gems.</summary>
public sealed class ShopPackContents : BaseWidget
{
    [Inject]
    private readonly UIManagersAdapter _adapter = null!;

    private readonly ShopPackManagersDataWidget _managers = ShopPackManagersDataWidget.Build();
    private readonly ShopPackBuildersDataWidget _builders = ShopPackBuildersDataWidget.Build();
    private readonly ShopPackBuildersDataWidget _investigators = ShopPackBuildersDataWidget.Build();
    private readonly ShopPackGemsDataWidget _gems = ShopPackGemsDataWidget.Build();

    public static ShopPackContents Build()
    {
        var contents = new ShopPackContents();
        return Column(contents._managers, contents._builders, contents._investigators, contents._gems)
            .Gap(Space.Tight)
            .As(contents);
    }

    public void SetData(ZodInAppStaticModel pack)
    {
        var managers = _adapter.GetManagersToHire(pack);
        _managers.Node.Active = managers.Count > 0;
        // The empty title leaves the heading out, except when the only manager is the one with
        // NO_ADS_TYPE, whose description then fills it.
        _managers.SetData(managers, title: "");

        var teams = UIShopAdapter.GetBuildersReward(pack);
        _builders.Node.Active = teams > 0;
        _builders.SetData(teams, isBuilder: true);

        var investigators = UIShopAdapter.GetInvestigatorsReward(pack);
        _investigators.Node.Active = investigators > 0;
        _investigators.SetData(investigators, isBuilder: false);

        var gems = UIShopAdapter.GetGemsReward(pack);
        _gems.Node.Active = gems > 0;
        _gems.SetData(gems);
    }

    /// <summary>
    /// The managers line is a BaseWidget with a list of its own to initialise; the other three are
    /// plain Components.
    /// </summary>
    protected override void InitializeInternal() => Own(_managers);
}
