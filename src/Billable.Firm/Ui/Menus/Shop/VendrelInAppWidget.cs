/*
 * Presents a pack as a banner whose figures come and go with their amounts. Lay arranges the parts
 * for this class and its subclasses, which can choose another colour or footnote, and the base
 * class's Refresh then calls Describe to fill them. Rewards come from the base class's properties,
 * and the two percentages from a sum over the pack's managers of one type.
 */
using Billable.Engine;
using Billable.Engine.Tree;
using Billable.Engine.Ui;
using Billable.Firm.LiveOps.Shop;
using Billable.Firm.Progression.Managers;
using Billable.Firm.Ui.Kit;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Ui.Menus.Shop;

/// <summary>A pack as a coloured banner, with a figure for each thing in it.</summary>
public class VendrelInAppWidget : ShopInAppWidget
{
    private readonly ShopValueWidget _profits = ShopValueWidget.Build("icon_money", "UI_SHOP_X_FEES");
    private readonly ShopValueWidget _capacity = ShopValueWidget.Build("icon_vault", "UI_SHOP_X_VAULT");
    private readonly ShopValueWidget _gems = ShopValueWidget.Build("icon_gems", "UI_SHOP_X_GEMS");
    private readonly ShopValueWidget _investigators = ShopValueWidget.Build("icon_investigator", "UI_SHOP_X_INVESTIGATORS");
    private readonly ShopValueWidget _builders = ShopValueWidget.Build("icon_builder", "UI_SHOP_X_BUILDERS");
    private readonly DiscountTag _discount = DiscountTag.Build();
    protected Label TitleLabel { get; } = Title();

    protected Image Picture { get; } = Icon(size: IconSize.Huge);

    public static VendrelInAppWidget Build(string packId) =>
        Lay(new VendrelInAppWidget { InAppStaticId = packId }, Theme.Info, null);

    /// <summary>
    /// Expects a card with InAppStaticId already set, because BuildBuyButton puts the id into the
    /// button's name.
    /// </summary>
    protected static T Lay<T>(T card, Rgba color, Component? footnote)
        where T : VendrelInAppWidget =>
        Banner(
                color,
                Row(
                        card.Picture,
                        Column(
                                Row(card.TitleLabel.Flex(), card._discount),
                                Grid(2, card._gems, card._profits, card._capacity, card._builders, card._investigators)
                            )
                            .Flex()
                    )
                    .Flex(),
                Row(footnote, Spacer(), card.BuildBuyButton().Width(Widths.Price))
            )
            .As(card);

    protected virtual Sprite? PictureOf(ZodInAppStaticModel pack) => UIShopAdapter.GetInAppIcon(pack);

    protected virtual void SetTitle(ZodInAppStaticModel pack) => TitleLabel.Text = Shop.GetPackName(pack);

    protected override void Describe(ZodInAppStaticModel pack)
    {
        SetTitle(pack);
        Picture.Sprite = PictureOf(pack);
        _discount.SetData(pack.FakePercentDiscount);
        // Each figure hides itself at zero, so all five are filled without a check and the banner
        // shows only what the pack has.
        _builders.SetData(BuildersReward);
        _gems.SetData(GemsReward);
        _investigators.SetData(InvestigatorsReward);
        _profits.SetData(Percent(ManagersService.PROFITS_TYPE));
        _capacity.SetData(Percent(ManagersService.CAPACITY_TYPE));

        // Turns a sum into whole percent, so 1.5 becomes 150. Rounding comes before the cast,
        // which alone would cut 149.99 down to 149. An exact half goes to the even neighbour:
        // 0.125 gives 12.5 and then 12.
        int Percent(string type) => (int)MathF.Round(Managers.SumManagersOfType(type, pack) * 100);
    }
}
