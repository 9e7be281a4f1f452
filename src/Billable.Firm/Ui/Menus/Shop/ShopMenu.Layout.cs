/*
 * Builds the shop page: one section for each entry of _tabContents, stacked in a scrolling column
 * inside a full popup. It assigns _tabContents, _pattern, _notice and _scroll, so it has to run
 * before initialisation, Refresh or scrolling uses them. Cards get only their ids and names here;
 * prices and contents follow with Refresh.
 */
using Billable.Firm.Progression.BonusWorkers;
using Billable.Firm.Ui.Kit;
using Billable.Firm.Ui.Kit.Buttons;
using Billable.Firm.Ui.Menus.Sales;
using Billable.Firm.Ui.Menus.Seasons.Offers;
using Billable.Firm.Ui.Stack;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Ui.Menus.Shop;

public sealed partial class ShopMenu
{
    protected override void BuildLayout()
    {
        ShowHeader = true;
        // Takes the Reputation bit out of the full set and leaves the other counters in the
        // header.
        Counters = HeaderCounters.All & ~HeaderCounters.Reputation;
        // The order matters: FocusOnTarget uses the numeric value of eFocusTarget as an index
        // here, so each section must stand at its own target's value. The NO_ADS target searches
        // section 0 for the card named NoAdsWidget, so that card has to stay in the first section.
        // In the last section, Range(1, 6) counts six numbers from 1, which gives the ids gems_1
        // to gems_6.
        _tabContents =
        [
            ShopTabBaseContent.Build(
                eFocusTarget.SALES,
                Column(
                    ShopSalesParentWidget.Build(),
                    SeasonOffersWidget.Build(nameof(ShopMenu), eInAppMetricContext.SHOP),
                    Cards(
                        VendrelInAppWidget.Build("starter_pack"),
                        ShopPackWidget.Build("advanced_pack"),
                        ShopPackWidget.Build("academic_pack"),
                        ShopPackWidget.Build("master_pack"),
                        VendrelShopNoAdsWidget.Build().Named(NoAdsWidget)
                    )
                )
            ),
            ShopTabBaseContent.Build(
                eFocusTarget.FAMILY,
                Cards(ShopManagerWidget.Build("manager_profits"), ShopManagerWidget.Build("manager_capacity"))
            ),
            ShopTabBaseContent.Build(
                eFocusTarget.BUILDERS,
                Cards(
                    ShopBuildersWidget.Build("builder_team"),
                    ShopBonusWorkerWidget.Build(BonusWorkerModuleConstants.BONUS_TYPE_BUILDER, "UI_SHOP_TEMP_BUILDERS")
                )
            ),
            ShopTabBaseContent.Build(
                eFocusTarget.INVESTIGATORS,
                Cards(
                    ShopInvestigatorsWidget.Build("investigator"),
                    ShopBonusWorkerWidget.Build(BonusWorkerModuleConstants.BONUS_TYPE_RESEARCHER, "UI_SHOP_TEMP_INVESTIGATORS")
                )
            ),
            ShopTabBaseContent.Build(
                eFocusTarget.GACHA,
                Grid(
                        2,
                        ShopGachaSpinWidget.Build("SPIN_COMMON"),
                        ShopGachaSpinWidget.Build("SPIN_RARE"),
                        ShopGachaSpinWidget.Build("SPIN_EPIC"),
                        ShopGachaSpinWidget.Build("SPIN_TOKENS")
                    )
                    .Fitting(Widths.Button)
            ),
            ShopTabBaseContent.Build(
                eFocusTarget.COINS,
                Grid(3, [.. Enumerable.Range(1, 6).Select(size => ShopGemsWidget.Build($"gems_{size}"))])
                    .Fitting(Widths.Price - Space.Normal)
            ),
        ];
        // The column takes its sections from _tabContents, so the array must be filled first, and
        // its order is also the order on the page.
        _pattern = FullPopup(
                this,
                Header(Icon("icon_shop"), Title("UI_HUD_SHOP"), _notice = Subtitle()),
                _scroll = Scroll(Column([.. _tabContents]).Gap(Space.Loose))
            )
            .Widened()
            .AddPattern("pattern_money");
    }
}
