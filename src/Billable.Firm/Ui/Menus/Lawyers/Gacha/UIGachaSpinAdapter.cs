/*
 * Launches gacha spins through the spin system and supplies the texts, sprites and colours by
 * which the menus show them. Both launch paths open the loading popup first, start the launch once
 * that has completed, and end in OnLaunchOk or OnLaunchError. Either ending goes through
 * AfterLoading, so that a visible loading popup is gone before the prize menu or the error popup
 * comes up. Nothing is remembered between launches: what belongs to one travels in its callbacks.
 */
using Billable.Engine;
using Billable.Engine.Injection;
using Billable.Engine.Localisation;
using Billable.Engine.Tweens;
using Billable.Engine.Ui;
using Billable.Firm.Data.Design;
using Billable.Firm.Economy.Currencies;
using Billable.Firm.People.Lawyers;
using Billable.Firm.People.Lawyers.Attributes;
using Billable.Firm.People.Lawyers.Gacha;
using Billable.Firm.Ui.Stack;
using Billable.Framework.Services.Analytics;
using Billable.Framework.Ui;
using Billable.Framework.Ui.Colours;

namespace Billable.Firm.Ui.Menus.Lawyers.Gacha;

/// <summary>Launches spins behind the loading popup, and ends each in its result or in an error.</summary>
public sealed class UIGachaSpinAdapter
{
    [Inject]
    private readonly ZodUISystem _ui = null!;

    [Inject]
    private readonly RuvAdevOzorudOvezo _design = null!;

    [Inject]
    private readonly ZodGachaSpinSystem _spins = null!;

    [Inject]
    private readonly LawyerExchange _exchange = null!;

    [Inject]
    private readonly CurrencyAnalyticsService _analytics = null!;

    [Inject]
    private readonly Localizer _texts = null!;

    [Inject]
    private readonly IColorLibrary _colors = null!;

    public static Sprite GetGachaIconSprite(eRarity rarity) => new($"icon_gacha_{rarity.Key}");

    public static Sprite GetSpinBackgroundSprite(eRarity rarity) => new($"spin_bg_{rarity.Key}");

    /// <summary>One tile of the pattern behind a lawyer who has been won.</summary>
    public static Sprite GetGachaBackgroundSprite(eRarity rarity) => new($"bg_gacha_{rarity.Key}");

    public Rgba GetSpinGlowColor(eRarity rarity) => _colors.GetAssociatedColor($"spin_glow_{rarity.Key}");

    /// <summary>
    /// Gives null rather than throwing when the design data holds no spin under this id, so callers
    /// have to check.
    /// </summary>
    public ZodGachaSpinStaticModel? GetSpinStaticModel(string id) => _design.Spins.GetValueOrDefault(id);

    public bool CanSpinBeLaunchedForFree(string id) => _spins.CanBeLaunchedForFree(id);

    public int GetRemainingTimeToFreeLaunch(string id) => _spins.RemainingTimeToFreeLaunch(id);

    /// <summary>
    /// Text keys take the rarity's own text form, while the sprite and colour names above take its
    /// Key, so a new rarity needs entries under both.
    /// </summary>
    public string GetGachaSpinTitle(ZodGachaSpinStaticModel spin) => _texts.Get($"UI_GACHA_TITLE_{spin.Rarity}", TextSheets.Ui);

    public string GetGachaSpinYield(ZodGachaSpinStaticModel spin) => _texts.Get($"UI_GACHA_YIELD_{spin.Rarity}", TextSheets.Ui);

    public string GetGachaMenuTitle(eRarity rarity) => _texts.Get($"UI_LAWYER_GACHA_MENU_TITLE_{rarity}", TextSheets.Ui);

    public int GetTokensForFiringLawyer(LawyerController lawyer) => _exchange.GetTokensForFiring(lawyer.LawyerModel);

    /// <summary>
    /// The amount only feeds the analytics event. The launch is given the spin's id alone, so
    /// another amount changes the report and not the launch.
    /// </summary>
    public void PurchaseSpin(ZodGachaSpinStaticModel spin, int amount)
    {
        _ui.LoadingPopupController.ShowMenu()
            .OnComplete(() => _spins.LaunchLawyerSpin(spin.Id, Paid, OnLaunchError, handleResponse: true));

        void Paid(LawyerGachaPrizeModel[] prizes, string gachaId)
        {
            // Sent from the success callback, so a failed launch reports no spending, and neither
            // does a spin whose amount is zero.
            if (amount > 0)
                _analytics.SendEvent(ResourceEvent.EType.Substraction, "ShopPurchase", spin.Id, amount, spin.Resource ?? "");
            OnLaunchOk(prizes, gachaId);
        }
    }

    /// <summary>
    /// Hands over OnLaunchOk directly, without the spending event that a purchase sends first.
    /// </summary>
    public void FreeVideoSpin(ZodGachaSpinStaticModel spin) =>
        _ui
            .LoadingPopupController.ShowMenu()
            .OnComplete(() => _spins.LaunchLawyerFreeSpin(spin.Id, OnLaunchOk, OnLaunchError, handleResponse: true));

    /// <summary>Takes the loading popup down, if it is up, and then says that the server could not be reached.</summary>
    public void ShowConnectionError(string messageKey) =>
        AfterLoading(() =>
            _ui.GenericPopupController.ShowMenu(
                _texts.Get("UI_CONNECTION_ERROR_TITLE", TextSheets.Ui),
                _texts.Get(messageKey, TextSheets.Ui),
                _texts.Get("UI_RETURN", TextSheets.Ui),
                showCloseButton: false
            )
        );

    /// <summary>Takes the loading popup down, if it is up, and then goes on.</summary>
    public void AfterLoading(Action then)
    {
        // With the popup up, the action waits until hiding has completed; otherwise it runs at
        // once, before this method returns.
        if (_ui.LoadingPopupController.IsVisible)
            _ui.LoadingPopupController.HideMenu().OnComplete(then);
        else
            then();
    }

    private void OnLaunchOk(LawyerGachaPrizeModel[] prizes, string gachaId) =>
        AfterLoading(() =>
        {
            // Presents the first prize only, and an empty array opens no menu: the loading popup
            // goes down and the player is back where the spin began.
            if (prizes is [var first, ..])
                _ui.LawyerGachaMenuController.ShowMenu(first, gachaId);
        });

    /// <summary>
    /// The code is not passed on: whatever it is, the player reads the same purchase error text.
    /// </summary>
    private void OnLaunchError(int errorCode) => ShowConnectionError("UI_PURCHASE_ERROR_DESCRIPTION");
}
