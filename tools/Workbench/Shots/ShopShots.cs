/*
 * Lists the shop's pictures: one for each value of eFocusTarget, so a new value gets its picture
 * without a change here, then the store's question and three views of a sale. Of starts a fresh
 * firm for each, runs the scene's steps and waits before the picture.
 */
using Billable.Engine.Storage;
using Billable.Firm.Ui.Kit.Buttons;
using Billable.Simulation;

namespace Workbench.Shots;

/// <summary>Each section of the shop, the pretend store's question, and a sale in its three places.</summary>
public sealed class ShopShots : IShotList
{
    public IEnumerable<Shot> Shots =>
        [
            .. Enum.GetValues<eFocusTarget>()
                .Select(target =>
                    Of(
                        $"shop-{target.ToString().ToLowerInvariant()}",
                        firm =>
                        {
                            firm.Get<Preferences>().SetInt("TOTAL_VIDEOS_WATCHED", 5);
                            // The same purchases come before every section, so that each is drawn
                            // in a shop already used. Only the last OpenShop depends on the
                            // target.
                            firm.OpenShop(eFocusTarget.GACHA);
                            firm.Game.Tap("ShopMenu_Free_SPIN_COMMON");
                            // The spin has to play to its end before the button to hire can be
                            // tapped.
                            firm.Play(12);
                            firm.Game.Tap("LawyerGachaMenu_Hire");
                            firm.Play(1);
                            firm.OpenShop(eFocusTarget.FAMILY);
                            firm.BuyPack("manager_capacity");
                            firm.OpenShop(eFocusTarget.BUILDERS);
                            firm.Game.Tap("ShopMenu_HIRE_BUILDER_1_Buy");
                            firm.Play(3);
                            firm.OpenShop(target);
                        }
                    )
                ),
            Of(
                "shop-store",
                firm =>
                {
                    firm.OpenShop(eFocusTarget.COINS);
                    firm.Game.Tap("ShopMenu_Buy_gems_1");
                }
            ),
            Of("shop-sale-menu", firm => firm.ReturnForSale(days: 2)),
            Of(
                "shop-sale-hud",
                firm =>
                {
                    firm.ReturnForSale(days: 5);
                    // The return opens the sale's menu by itself, which is why the picture of that
                    // menu needs no further step. Here it is closed to uncover the HUD.
                    firm.Game.Tap("SalesMenu_Close");
                }
            ),
            Of(
                "shop-sale-cards",
                firm =>
                {
                    firm.ReturnForSale(days: 5);
                    firm.Game.Tap("SalesMenu_Close");
                    firm.Play(1);
                    firm.OpenShop(eFocusTarget.SALES);
                }
            ),
        ];

    private static Shot Of(string name, Action<FirmDriver> arrange) =>
        new(
            name,
            game =>
            {
                arrange(FirmDriver.Start(game));
                game.Wait(1);
            }
        );
}
