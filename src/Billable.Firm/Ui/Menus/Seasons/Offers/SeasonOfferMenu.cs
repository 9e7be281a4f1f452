/*
 * Fills the screen with the season's two offers and the prizes not yet claimed. BuildLayout makes
 * the backdrop that Refresh colours, so it has to run first. InitializeInternal starts the
 * pattern, takes ownership of the two widgets and has a purchase hide the menu. Refresh pulls
 * texts, colours and prizes from the season adapter, and runs again when the in-apps are
 * refreshed.
 */
using Billable.Engine.Injection;
using Billable.Engine.Ui;
using Billable.Firm.LiveOps.Shop;
using Billable.Firm.Ui.Kit;
using Billable.Firm.Ui.Kit.Backgrounds;
using Billable.Firm.Ui.Menus.Shop;
using Billable.Firm.Ui.Stack;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Ui.Menus.Seasons.Offers;

/// <summary>The season's manager and pack over the whole screen, in the season's colours. A purchase closes it.</summary>
public sealed class SeasonOfferMenu : ZodMenu, INativeInAppRefreshMenu
{
    [Inject]
    private readonly SeasonUIAdapter _season = null!;

    [Inject]
    private readonly IStore _store = null!;

    private readonly SeasonOffersWidget _offers = SeasonOffersWidget.Build(nameof(SeasonOfferMenu), eInAppMetricContext.POPUP);
    private readonly ShopPackSeasonPrizesDataWidget _prizes = ShopPackSeasonPrizesDataWidget.Build();
    private readonly Image _picture = Icon(size: IconSize.Huge);
    private readonly Label _tag = Display();
    private readonly Label _notice = Caption().OnDark().Centered();
    /// <summary>
    /// Starts with the first look's sprite; Refresh swaps sprite and colour for those of the
    /// current offer.
    /// </summary>
    private readonly BackgroundParallax _pattern = new()
    {
        Sprite = "season_offer_background_1",
        BaseTile = new(5, 9),
        OffsetSpeed = new(0.1f),
        UseFrameUpdate = true,
    };
    private Image _background = null!;

    public override void Refresh()
    {
        // Comes before the early return, so that without an active season the offers still receive
        // null and hide.
        _offers.Refresh();
        _tag.Text = _season.GetSeasonOfferTagLabel();
        _notice.Text = _store.Notice;
        // Null means that no season is active. Returning here keeps the last colours and avoids
        // reading the prizes, which throws when there is no season.
        if (_season.GetSeasonManagerOfferContent() is not { } offer)
            return;

        // The manager offer's look drives the whole screen: look 2 gives the sprite
        // season_offer_background_2 and the colours whose names end in 2.
        _background.Color = SeasonUIAdapter.GetSeasonOfferDarkColor(offer.VisualIndex);
        _picture.Sprite = SeasonUIAdapter.GetSeasonOfferBigIconSprite(offer.VisualIndex);
        _pattern.ChangeSprite(SeasonUIAdapter.GetSeasonOfferBackgroundSprite(offer.VisualIndex));
        _pattern.ChangeColor(SeasonUIAdapter.GetSeasonOfferPatternColor(offer.VisualIndex));
        _prizes.SetBackgroundColor(SeasonUIAdapter.GetSeasonOfferButtonColor(offer.VisualIndex));
        _prizes.SetData(_season.GetSeasonPrizes().Where(prize => !_season.IsPrizeClaimed(prize)));
    }

    public void OnInAppsRefresh() => Refresh();

    protected override void BuildLayout()
    {
        CloseButtonAlt = Button("SeasonOfferMenu_Close", Theme.Slate, ButtonText("UI_STORE_DECLINE"))
            .Width(Widths.Button)
            .AlignSelf(Align.Center);
        var top = Row(Showcase(_picture).Padded(Space.Normal), _tag.Width(Widths.Bubble)).Justified(Align.Center);
        // Wide screens show the picture at Hero size, others at the Huge size it starts with.
        top.Adaptive(isWide => _picture.Sized(isWide ? IconSize.Hero : IconSize.Huge));
        var frame = Overlay(this, top, _prizes.AlignSelf(Align.Center), _offers, _notice, CloseButtonAlt).Widened();
        _background = frame.Backdrop.With(Layer().As(_pattern));
    }

    protected override void InitializeInternal()
    {
        base.InitializeInternal();
        _pattern.Initialize();
        Own(_offers);
        Own(_prizes);
        // The offers widget refreshes its cards before it raises this, so they are up to date when
        // the menu starts to hide.
        _offers.OnPurchaseDoneSuccessfully += UISystem.SeasonOfferMenuController.TryHideMenu;
    }
}
