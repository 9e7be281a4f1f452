/*
 * Draws one season offer as a shop card, either the manager alone or the pack. Build makes the
 * card without data; SetData then gives it an offer, or hides it on null. Refreshing the card
 * relies on the overrides here for picture, name and description, and these read the offer that
 * SetData stored.
 */
using Billable.Engine.Diagnostics;
using Billable.Engine.Injection;
using Billable.Engine.Ui;
using Billable.Firm.LiveOps.Shop;
using Billable.Firm.Progression.Managers;
using Billable.Firm.Ui.Kit;
using Billable.Firm.Ui.Kit.Formats;
using Billable.Firm.Ui.Menus.Shop;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Ui.Menus.Seasons.Offers;

/// <summary>The card of one of the season's offers, in the season's colours and with its time left.</summary>
public sealed class ShopSeasonOfferWidget : ShopPackWidget
{
    [Inject]
    private readonly SeasonUIAdapter _season = null!;

    private readonly Label _prefix = Subtitle().Tinted(Theme.White);
    private Panel _banner = null!;
    private Panel _countdown = null!;
    private TimeLabel _timeLeft = null!;
    private SeasonOfferContent? _offer;

    /// <summary>
    /// The id must also be one of the current season's two offers, so a card still holding an
    /// earlier season's id is not available.
    /// </summary>
    public override bool IsAvailable => Pack is not null && _season.IsShopSeasonOfferAvailable(InAppStaticId);

    public static ShopSeasonOfferWidget Build(string buttonName, eInAppMetricContext context)
    {
        var time = Tag();
        var card = new ShopSeasonOfferWidget { ContextForMetrics = context, _timeLeft = time.As(new TimeLabel(3)) };
        card._countdown = Pill(Theme.Navy, Icon("icon_clock", IconSize.Tiny), time);
        card._banner = Banner(
            Theme.Navy,
            Row(IconTile(card.Picture), Lines(card.NameLabel.OnDark(), card._prefix).Flex(), card.Discount),
            Well(card.Contents).Padded(new Insets(Space.Normal, Space.Tight)).Justified(Align.Center).Flex(),
            Row(card._countdown, Spacer(), card.BuildBuyButton(buttonName).Width(Widths.Price))
        );
        return card._banner.Gap(Space.Tight).Padded(new Insets(Space.Normal, Space.Normal, Space.Normal, Space.Wide)).As(card);
    }

    /// <summary>Without an offer the card hides.</summary>
    public void SetData(SeasonOfferContent? offer)
    {
        // Stored before Refresh, because PictureOf and Describe use the offer without a null
        // check.
        _offer = offer;
        if (offer is null)
        {
            Node.Active = false;
            return;
        }

        // Set before Refresh too: the pack and its availability depend on this id.
        InAppStaticId = offer.InAppId;
        Refresh();
    }

    /// <summary>
    /// A manager sold alone appears with their own icon; another pack gets the banner of the
    /// offer's look.
    /// </summary>
    protected override Sprite? PictureOf(ZodInAppStaticModel pack) =>
        LoneManager(pack) is { } manager
            ? Managers.GetManagerIcon(manager)
            : SeasonUIAdapter.GetSeasonOfferBannerSprite(_offer!.VisualIndex);

    protected override void SetWidgetName(ZodInAppStaticModel pack) =>
        NameLabel.Text = LoneManager(pack) is { } manager ? Managers.GetManagerName(manager) : Shop.GetPackName(pack);

    protected override void Describe(ZodInAppStaticModel pack)
    {
        base.Describe(pack);
        var offer = _offer!;
        _prefix.Text = _season.GetSeasonOfferWidgetTitlePrefix(offer);
        // The prefix and time are set before the check below, so they are right even when it
        // returns early.
        TickInternal(0);
        // Indexes 1 and 2 pass. With 0 or 3 the error is logged and the card keeps the colours it
        // had.
        if (offer.SeasonVisualIndex is < 1 or > SeasonOfferContent.Looks)
        {
            Log.Error("#ShopSeasonOfferWidget# Season visual index not supported");
            return;
        }

        _banner.Color = SeasonUIAdapter.GetSeasonOfferLightColor(offer.VisualIndex);
        _countdown.Color = SeasonUIAdapter.GetSeasonOfferDarkColor(offer.VisualIndex);
    }

    /// <summary>
    /// Both offers count down to the end of the season and have no end of their own; without an
    /// active season this shows zero.
    /// </summary>
    protected override void TickInternal(float deltaTime) => _timeLeft.Show(_season.GetSeasonRemainingTime());

    /// <summary>
    /// Gems decide the case: a pack with none yields its first manager, if it has one, while a pack
    /// with gems yields null even if it holds a manager, and so keeps the pack's name and banner.
    /// </summary>
    private ZodManagerStaticModel? LoneManager(ZodInAppStaticModel pack) =>
        UIShopAdapter.GetGemsReward(pack) == 0 ? Managers.GetFirstInAppManager(pack) : null;
}
