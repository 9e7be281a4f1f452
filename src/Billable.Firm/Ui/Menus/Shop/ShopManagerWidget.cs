/*
 * Fills a card for a pack that holds exactly one manager, with a portrait, texts, a benefit line
 * and either a buy button or a hired pill. Lay builds the node tree and stores the panels that
 * SetHiredVisuals later switches, so a card has to come from Build and not from the bare
 * constructor. The base class's Refresh calls Describe, which looks up the manager and hands it on
 * to be shown.
 */
using Billable.Engine.Diagnostics;
using Billable.Engine.Ui;
using Billable.Firm.LiveOps.Shop;
using Billable.Firm.Progression.Managers;
using Billable.Firm.Ui.Kit;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Ui.Menus.Shop;

/// <summary>A pack of one manager. The card stays, marked as hired, once they work for the firm.</summary>
public class ShopManagerWidget : ShopInAppWidget
{
    private readonly Image _icon = Icon();
    private readonly Label _name = Heading();
    private readonly Label _prefix = Caption();
    private readonly Label _quote = Caption();
    private readonly Label _hiredLabel = Tag();
    private readonly ShopManagerPropertyTab _property = ShopManagerPropertyTab.Build();
    private Panel _hired = null!;
    private Panel _background = null!;

    /// <summary>
    /// A pack whose content is already owned is not available, so the base rule would hide the card
    /// and skip Describe just when the hired mark is due.
    /// </summary>
    protected override bool IsShown => true;

    public static ShopManagerWidget Build(string packId) => Lay(new ShopManagerWidget { InAppStaticId = packId });

    protected static T Lay<T>(T card)
        where T : ShopManagerWidget =>
        (
            card._background = Card(
                Row(Portrait(card._icon), Lines(card._prefix, card._name, card._quote).Flex()).Flex(),
                Row(
                        card._property.Flex(),
                        card.BuildBuyButton().Width(Widths.Price),
                        card._hired = Pill(Theme.Positive, card._hiredLabel)
                    )
                    .Height(ButtonHeight)
            )
        ).As(card);

    protected override void Describe(ZodInAppStaticModel pack)
    {
        // The pattern accepts a list of exactly one. A null or empty list, two managers or a
        // failed lookup is logged, and the card keeps what it showed before.
        if (pack.Managers is not [_] || Managers.GetFirstInAppManager(pack) is not { } manager)
        {
            Log.Error("#Shop# Manager not found or InApp related to a single manager defined with more than one manager");
            return;
        }

        SetManagerData(manager);
        SetHiredVisuals(Managers.HasAnyInAppManager(pack));
    }

    private void SetManagerData(ZodManagerStaticModel manager)
    {
        _name.Text = Managers.GetManagerName(manager);
        _prefix.Text = Managers.GetManagerPrefix(manager);
        _quote.Text = $"<i>{Managers.GetManagerQuote(manager)}</i>";
        _icon.Sprite = Managers.GetManagerIcon(manager);
        _property.SetData(manager);
        _hiredLabel.Text = Managers.GetManagerHiredLabel(manager);
    }

    private void SetHiredVisuals(bool isHired)
    {
        // Pill and buy button share a row, and opposite values leave just one of them active.
        _hired.Node.Active = isHired;
        BuyButton.Node.Active = !isHired;
        _background.Color = isHired ? Theme.Named("shop_owned") : Theme.White;
    }
}

/// <summary>The manager who spares the player videos. Unlike the others' cards, this one shows only while it is on offer.</summary>
public sealed class VendrelShopNoAdsWidget : ShopManagerWidget
{
    /// <summary>
    /// Goes back to the base rule, so Describe is skipped once the pack is no longer available.
    /// </summary>
    protected override bool IsShown => IsAvailable;

    public static VendrelShopNoAdsWidget Build() =>
        Lay(new VendrelShopNoAdsWidget { InAppStaticId = ShopItemAvailabilityService.NoAdsPack });
}
