/*
 * Offers one gacha spin on a card that switches between a price button and a free video button.
 * InitializeInternal looks the spin up and decides whether it can ever be free, Refresh fills in
 * texts and pictures, and TickInternal picks the button from the time left. A paid tap goes to
 * Buy, and a watched video goes straight to the free spin. Refresh relies on the spin that
 * initialisation found.
 */
using Billable.Engine.Injection;
using Billable.Engine.Ui;
using Billable.Firm.Economy.Currencies;
using Billable.Firm.People.Lawyers.Gacha;
using Billable.Firm.Reporting;
using Billable.Firm.Ui.Kit;
using Billable.Firm.Ui.Kit.Buttons;
using Billable.Firm.Ui.Kit.Formats;
using Billable.Firm.Ui.Menus.Lawyers.Gacha;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Ui.Menus.Shop;

/// <summary>Sells a spin for a lawyer, or gives it for a video while its free launch is ready.</summary>
public sealed class ShopGachaSpinWidget(string spinId) : ShopBaseWidget
{
    [Inject]
    private readonly UIGachaSpinAdapter _spins = null!;

    [Inject]
    private readonly ICurrencyService _currencies = null!;

    private readonly Label _title = Heading().Centered();
    private readonly Label _yield = Caption().Centered();
    private readonly Image _icon = Icon(size: IconSize.Large + Space.Wide);
    private readonly Image _background = Icon(size: IconSize.Huge + Space.Loose);
    private readonly Image _glow = Icon("glyph_rays");
    private readonly BuyButton _buyButton = PriceButton($"ShopMenu_Buy_{spinId}", eCurrencyType.GEMS);
    private readonly VideoButton _videoButton = VideoButton.Build($"ShopMenu_Free_{spinId}", "FreeGacha", ButtonText("UI_FREE"));
    private Panel _timeTab = null!;
    private TimeLabel _timeLeft = null!;
    /// <summary>
    /// Null until initialisation, and afterwards too if the adapter knows no spin by this id.
    /// </summary>
    private ZodGachaSpinStaticModel? _spin;
    /// <summary>
    /// Decided once, at initialisation. UsesVisualFields must be set before then, because a later
    /// change alters the pictures but not the free offer.
    /// </summary>
    private bool _canBeLaunchedForFree;

    /// <summary>Without them the card is its price alone, and never offers the free spin.</summary>
    public bool UsesVisualFields { get; set; } = true;

    public static ShopGachaSpinWidget Build(string spinId)
    {
        var time = Tag();
        // The same label serves twice: it is the countdown that ticks and the text that sits in
        // the pill below.
        var card = new ShopGachaSpinWidget(spinId) { _timeLeft = time.As(new TimeLabel(3)) };
        card._timeTab = Pill(Theme.Premium, Icon("icon_video", IconSize.Tiny), Tag("UI_SHOP_FREE_IN"), time)
            .Padded(new Insets(Space.Tight, Space.Tight / 2))
            .Pinned(Anchor.Bottom, 0, -Space.Tight)
            .Hidden();
        card._background.AlignSelf(Align.Center)
            .With(card._glow.Filling(Space.Tight), card._icon.Pinned(Anchor.Center), card._timeTab);
        return Card(Lines(card._title, card._yield), card._background, card._buyButton, card._videoButton).As(card);
    }

    public override void Refresh()
    {
        // A card without a spin hides itself and stops here, as everything below reads the spin.
        Node.Active = _spin is not null;
        if (_spin is null)
            return;
        // Whatever isn't priced in gems is shown in tokens, the same split that Buy makes.
        _buyButton.SetCurrencyType(_spin.Resource == CurrencyService.GEMS_CURRENCY ? eCurrencyType.GEMS : eCurrencyType.TOKENS);
        _buyButton.SetPrice(_spin.Amount);
        // These three go together and leave the buttons alone, since the card must still sell
        // without its pictures.
        _title.Node.Active = UsesVisualFields;
        _yield.Node.Active = UsesVisualFields;
        _background.Node.Active = UsesVisualFields;
        _title.Text = _spins.GetGachaSpinTitle(_spin);
        _yield.Text = _spins.GetGachaSpinYield(_spin);
        _icon.Sprite = UIGachaSpinAdapter.GetGachaIconSprite(_spin.Rarity);
        _background.Sprite = UIGachaSpinAdapter.GetSpinBackgroundSprite(_spin.Rarity);
        _glow.Color = _spins.GetSpinGlowColor(_spin.Rarity);
        // Puts the buttons and the countdown right at once, with no time passed, instead of
        // leaving the old ones up until the next tick.
        TickInternal(0);
    }

    protected override void InitializeInternal()
    {
        _spin = _spins.GetSpinStaticModel(spinId);
        _canBeLaunchedForFree = UsesVisualFields && _spin is not null && _spins.CanSpinBeLaunchedForFree(spinId);
        // The spin is taken as present, because Refresh hides the card, and the button with it,
        // when there is none.
        Wire(_buyButton, () => Buy(_spin!));
        _videoButton.Initialize();
        _videoButton.VideoFinished += OnVideoWatched;
    }

    protected override void DisposeInternal()
    {
        // Undoes the subscription made at initialisation, before the button itself is disposed of,
        // so that no video can start a spin for a closed card.
        _videoButton.VideoFinished -= OnVideoWatched;
        _videoButton.Dispose();
    }

    protected override void TickInternal(float deltaTime)
    {
        // There are three cases. A spin that is never free has wait 0 and isFree false, so only
        // the price shows. With 90 seconds to go the price stays and the countdown joins it. At 0
        // the video button takes the price's place.
        var wait = _canBeLaunchedForFree ? _spins.GetRemainingTimeToFreeLaunch(spinId) : 0;
        var isFree = _canBeLaunchedForFree && wait == 0;
        _timeTab.Node.Active = wait > 0;
        _videoButton.Node.Active = isFree;
        _buyButton.Node.Active = !isFree;
        _timeLeft.Show(wait);
        _videoButton.Refresh();
        // The buy button gets its tick from here, so it is passed on even while the button is
        // hidden.
        _buyButton.Tick(deltaTime);
    }

    private void OnVideoWatched() => _spins.FreeVideoSpin(_spin!);

    private void Buy(ZodGachaSpinStaticModel spin)
    {
        var gems = _currencies.GemsController;
        // A spin for tokens is reported and handed to the adapter without a look at the gems,
        // which play no part in its price.
        if (spin.Resource != CurrencyService.GEMS_CURRENCY)
        {
            Analytics.SendEvent(new SpendTokenEvent(SpendTokenEvent.eSpendTokenType.GACHA, spin.Id, spin.Amount));
            _spins.PurchaseSpin(spin, spin.Amount);
        }
        else if (gems.CanAffordPremiumPrice(spin.Amount))
        {
            // Reached only when the gems cover the price, so the spending event always follows a
            // purchase that was affordable.
            _spins.PurchaseSpin(spin, spin.Amount);
            Analytics.SendEvent(new SpendHardCoinEvent(SpendHardCoinEvent.eSpendHardCoinType.GACHA, spin.Id, spin.Amount));
        }
        else
        {
            // Nothing is bought here: the player is told, and the event records how many gems were
            // held against the spin wanted.
            UISystem.NotEnoughGemsPopupController.ShowMenu();
            Analytics.SendEvent(
                new LackHardCoinEvent(LackHardCoinEvent.eLackHardCoinType.GACHA, spin.Id, gems.GetPremiumAmount())
            );
        }
    }
}
