/*
 * Writes a gem amount into a benefit row as a plus sign and the number with its digits grouped,
 * beside the gem icon.
 */
using Billable.Engine.Tree;
using Billable.Firm.Ui.Kit;
using Billable.Framework.Ui.Formatting;

namespace Billable.Firm.Ui.Menus.Shop;

/// <summary>The line on a pack's gems.</summary>
public sealed class ShopPackGemsDataWidget : Component
{
    public static ShopPackGemsDataWidget Build() => BenefitRow.Build().As(new ShopPackGemsDataWidget());

    public void SetData(int gemsReward) => Node.Require<BenefitRow>().SetData("icon_gems", $"+{gemsReward.ToDotSeparated()}");
}
