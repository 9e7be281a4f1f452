/*
 * Shows a gem pack as an icon, an amount and a buy button, with a tag for packs that are featured.
 * Build lays out the parts, and Describe fills them from the pack; the buying itself is left to
 * the base class.
 */
using Billable.Engine.Ui;
using Billable.Firm.LiveOps.Shop;
using Billable.Firm.Ui.Kit;
using Billable.Framework.Ui.Formatting;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Ui.Menus.Shop;

/// <summary>A pack of nothing but gems.</summary>
public sealed class ShopGemsWidget : ShopInAppWidget
{
    private readonly Image _icon = Icon(size: IconSize.Large + Space.Wide);
    private readonly Label _gems = Number().Centered();
    private readonly Label _featured = Tag();
    private Panel _featuredTag = null!;

    public static ShopGemsWidget Build(string packId)
    {
        var card = new ShopGemsWidget { InAppStaticId = packId };
        // Pinned to the top of the card, so the tag takes no room in the column whether it shows
        // or not.
        card._featuredTag = Pill(Theme.Alert, card._featured).Pinned(Anchor.Top, 0, Space.Normal);
        return Card(card._icon.AlignSelf(Align.Center), card._gems, card.BuildBuyButton(), card._featuredTag)
            .Gap(Space.Tight)
            .As(card);
    }

    protected override void Describe(ZodInAppStaticModel pack)
    {
        _icon.Sprite = UIShopAdapter.GetInAppIcon(pack);
        _gems.Text = UIShopAdapter.GetGemsReward(pack).ToDotSeparated();
        _featured.Text = Shop.GetInAppFeaturedText(pack);
        // A pack without a featured text gets an empty label, and the pill is hidden so that no
        // blank tag remains.
        _featuredTag.Node.Active = _featured.Text != "";
    }
}
