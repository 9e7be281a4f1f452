/*
 * Draws a pack as a card with a picture, name, discount and written contents. Build sets the id
 * before it creates the buy button, and the base class's Refresh later calls Describe to fill the
 * parts from the pack. A subclass can change just the picture or the name by overriding PictureOf
 * or SetWidgetName.
 */
using Billable.Engine.Ui;
using Billable.Firm.LiveOps.Shop;
using Billable.Firm.Ui.Kit;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Ui.Menus.Shop;

/// <summary>A pack with its contents spelt out.</summary>
public class ShopPackWidget : ShopInAppWidget
{
    protected Label NameLabel { get; } = Heading();

    protected Image Picture { get; } = Icon();

    protected DiscountTag Discount { get; } = DiscountTag.Build();

    protected ShopPackContents Contents { get; } = ShopPackContents.Build();

    public static ShopPackWidget Build(string packId)
    {
        var card = new ShopPackWidget { InAppStaticId = packId };
        return Card(
                Row(IconTile(card.Picture), card.NameLabel.Flex(), card.Discount),
                Row(card.Contents.AlignSelf(Align.Start).Flex(), card.BuildBuyButton().Width(Widths.Price).AlignSelf(Align.End))
                    .Flex()
            )
            .As(card);
    }

    protected override void InitializeInternal()
    {
        // The base call wires the buy button, and without it a click would not start a purchase.
        base.InitializeInternal();
        Own(Contents);
    }

    protected virtual Sprite? PictureOf(ZodInAppStaticModel pack) => UIShopAdapter.GetInAppIcon(pack);

    protected virtual void SetWidgetName(ZodInAppStaticModel pack) => NameLabel.Text = Shop.GetPackName(pack);

    protected override void Describe(ZodInAppStaticModel pack)
    {
        SetWidgetName(pack);
        Picture.Sprite = PictureOf(pack);
        Discount.SetData(pack.FakePercentDiscount);
        Contents.SetData(pack);
    }
}
