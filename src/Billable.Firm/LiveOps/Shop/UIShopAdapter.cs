/*
 * Answers the shop cards' questions about packs and carries out their purchases. Real-money packs
 * go through IShopService, and once the server has granted one, its managers are hired here and
 * its gems are reported. Offers paid for within the game go through PurchasesService instead and
 * are reported as gems spent. The reward helpers read a pack's resource list and serve both the
 * cards and these reports.
 */
using Billable.Engine.Injection;
using Billable.Engine.Localisation;
using Billable.Engine.Ui;
using Billable.Firm.Data.Design;
using Billable.Firm.Economy.Currencies;
using Billable.Firm.LiveOps.Purchases;
using Billable.Firm.Progression.Builders;
using Billable.Firm.Progression.Investigations;
using Billable.Firm.Progression.Managers;
using Billable.Firm.Reporting;
using Billable.Firm.Ui.Menus.Construction;
using Billable.Firm.Ui.Menus.Investigations;
using Billable.Firm.Ui.Menus.Managers;
using Billable.Framework.GameData.Offers;
using Billable.Framework.Services.Analytics;
using Billable.Framework.Ui;

namespace Billable.Firm.LiveOps.Shop;

/// <summary>What the shop's cards ask about packs and offers, and how they buy them.</summary>
public sealed class UIShopAdapter
{
    private const string ShopPurchase = "ShopPurchase";
    private const string Gems = CurrencyService.GEMS_CURRENCY;

    [Inject]
    private readonly IShopService _shop = null!;

    [Inject]
    private readonly UIManagersAdapter _managersAdapter = null!;

    [Inject]
    private readonly UIBuildersAdapter _builders = null!;

    [Inject]
    private readonly UIInvestigatorsAdapter _investigators = null!;

    [Inject]
    private readonly IManagerService _managers = null!;

    [Inject]
    private readonly CurrencyAnalyticsService _currencyAnalytics = null!;

    [Inject]
    private readonly IAnalyticsProvider _analytics = null!;

    [Inject]
    private readonly RuvAdevOzorudOvezo _design = null!;

    [Inject]
    private readonly PurchasesService _purchases = null!;

    [Inject]
    private readonly Localizer _texts = null!;

    /// <summary>
    /// Adds up each entry of the wanted type, since a type may occur more than once: gems 50,
    /// builders 1 and gems 20 give 70 for gems. A missing pack or an absent type gives 0.
    /// </summary>
    public static int GetResourceReward(InAppStaticModel? inApp, string rewardType) =>
        inApp is null
            ? 0
            : Enumerable
                .Range(0, inApp.GetResourcesCount())
                .Where(i => inApp.GetResourceType(i) == rewardType)
                .Sum(inApp.GetResourceAmount);

    public static int GetGemsReward(InAppStaticModel? inApp) => GetResourceReward(inApp, Gems);

    public static int GetBuildersReward(InAppStaticModel? inApp) => GetResourceReward(inApp, BuildersService.ResourceName);

    public static int GetInvestigatorsReward(InAppStaticModel? inApp) =>
        GetResourceReward(inApp, InvestigatorsCurrencyController.CURRENCY_ID);

    public static Sprite GetInAppIcon(ZodInAppStaticModel inApp) => new(inApp.Icon);

    public static Sprite GetBuildersIcon() => new("character_builder");

    public bool IsInAppAvailable(string inAppStaticId) => _shop.IsAvailableInApp(inAppStaticId);

    /// <summary>
    /// A pack without managers counts as not owned. All is true for an empty list, so without the
    /// pattern such a pack would look used up, and UISalesAdapter would refuse to sell it.
    /// </summary>
    public bool HasAllInAppManagers(ZodInAppStaticModel inApp) => inApp.Managers is [_, ..] ids && ids.All(_managers.HasManager);

    /// <summary>
    /// True only when the pack has nothing left to give: its managers are all hired, and any
    /// builders or investigators it holds are already at their maximum. A pack without managers is
    /// never complete by this test, whatever else it holds.
    /// </summary>
    public bool HasAllInAppContent(ZodInAppStaticModel inApp) =>
        HasAllInAppManagers(inApp)
        && (GetBuildersReward(inApp) <= 0 || _builders.HasMaxBuilderTeams())
        && (GetInvestigatorsReward(inApp) <= 0 || _investigators.HasMaxInvestigators());

    /// <summary>
    /// Null until the store's products have loaded, as well as for an unknown pack.
    /// </summary>
    public NativeInApp? GetNativeInApp(string inAppStaticId) => _shop.FindNativeInApp(inAppStaticId);

    public ZodInAppStaticModel? GetInAppStaticModel(string inAppStaticId) => _design.InApps.GetValueOrDefault(inAppStaticId);

    public string GetInAppFeaturedText(ZodInAppStaticModel inApp) =>
        inApp.Featured == "" ? "" : _texts.Get($"UI_{inApp.Featured}", TextSheets.Ui);

    /// <summary>
    /// The id becomes part of the key in upper case: starter_pack gives PACK_STARTER_PACK_NAME.
    /// </summary>
    public string GetPackName(ZodInAppStaticModel inApp) => _texts.Get($"PACK_{inApp.Id.ToUpperInvariant()}_NAME", "MANAGERS");

    public string GetSaleTitle(ZodInAppStaticModel inApp) => _texts.Get($"SL_{inApp.Id.ToUpperInvariant()}_TITLE", "SALES");

    public void ShowErrorPopup() => _purchases.ShowErrorPopup();

    /// <summary>The server credits the pack's resources; its managers are hired here, before <paramref name="onGranted"/>.</summary>
    public void PurchaseInApp(string inAppStaticId, string context, Action onGranted)
    {
        _shop.Purchase(inAppStaticId, context, Grant, ShowErrorPopup);

        void Grant()
        {
            // Indexing directly works because the purchase reaches this point only after
            // ShopService has found the same id in this table; an unknown id ends in the error
            // popup.
            var pack = _design.InApps[inAppStaticId];
            // Hired before the callback, so that a screen refreshed by it already counts the
            // managers as owned.
            _managersAdapter.TryHireInAppManagers(pack);
            onGranted();
            // Packs without gems send neither event. Both go out after onGranted but before
            // ShopService reports the sale itself, because this whole method is the callback that
            // ShopService runs first.
            if (GetGemsReward(pack) is var gems and > 0)
            {
                _currencyAnalytics.SendEvent(ResourceEvent.EType.Addition, ShopPurchase, pack.Id, gems, Gems);
                _analytics.SendEvent(new GainHardCoinEvent(GainHardCoinEvent.eGainHardCoinType.IAP, pack.Id, gems));
            }
        }
    }

    /// <summary>
    /// Exactly one of the outcomes is meant for the caller to handle as a success; failure shows
    /// the error popup here, and backing out runs onPurchaseCancel, which may be null.
    /// </summary>
    public void PurchaseInGame(InGameData inGameData, Action<InGameData> onPurchaseSuccess, Action? onPurchaseCancel)
    {
        _purchases.PurchaseInGame(inGameData, Bought, ShowErrorPopup, onPurchaseCancel);

        void Bought()
        {
            onPurchaseSuccess(inGameData);
            // An offer that the design lacks, or one with an amount of 0, still completes for the
            // player but reports no spending.
            if (_design.FindInGame(inGameData.Id) is { Amount: > 0 } offer)
            {
                _currencyAnalytics.SendEvent(ResourceEvent.EType.Substraction, ShopPurchase, offer.Id, offer.Amount, Gems);
                _analytics.SendEvent(
                    new SpendHardCoinEvent(SpendHardCoinEvent.eSpendHardCoinType.INGAME, offer.Id, offer.Amount)
                );
            }
        }
    }
}
