/*
 * Keeps one pack's card in step with the store: Refresh sets the price, the buy button and the
 * card's visibility, then calls Describe so that a subclass can fill in the rest. A subclass must
 * set InAppStaticId and then call BuildBuyButton, which uses the id in the button's name and
 * creates the label and button that Refresh and InitializeInternal need. A click goes to
 * Shop.PurchaseInApp with OnPurchaseSuccessful as the callback, which refreshes the menus, reports
 * the sale and raises the event.
 */
using Billable.Engine.Injection;
using Billable.Engine.Ui;
using Billable.Firm.LiveOps.Shop;
using Billable.Firm.Reporting;
using Billable.Firm.Ui.Hud.FlyingResources;
using Billable.Firm.Ui.Kit;
using Billable.Framework.Ui.Buttons;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Ui.Menus.Shop;

/// <summary>The card of one pack: it shows the store's price, sells the pack, and hides while the pack is not on offer.</summary>
public abstract class ShopInAppWidget : ShopBaseWidget
{
    [Inject]
    private readonly IResourcesEffectsService _effects = null!;

    [Inject]
    private readonly StoreCatalogue _catalogue = null!;

    [Inject]
    private readonly PseudoPriceConversionService _prices = null!;

    private Label _priceLabel = null!;

    public event Action? OnPurchaseDoneSuccessfully;

    public string InAppStaticId { get; set; } = "";

    /// <summary>
    /// An id without a pack gives false, and so does a pack whose whole content the player already
    /// has, even if the shop still offers it.
    /// </summary>
    public virtual bool IsAvailable => Pack is { } pack && Shop.IsInAppAvailable(InAppStaticId) && !Shop.HasAllInAppContent(pack);

    public int GemsReward => UIShopAdapter.GetGemsReward(Pack);

    public int BuildersReward => UIShopAdapter.GetBuildersReward(Pack);

    public int InvestigatorsReward => UIShopAdapter.GetInvestigatorsReward(Pack);

    protected virtual bool IsShown => IsAvailable;

    protected ZodInAppStaticModel? Pack => Shop.GetInAppStaticModel(InAppStaticId);

    protected ButtonBase BuyButton { get; private set; } = null!;

    public override void Refresh()
    {
        // Without a native product the label keeps its old text, so a price that arrives late
        // needs another Refresh to appear.
        if (Shop.GetNativeInApp(InAppStaticId) is { } product)
            _priceLabel.Text = _prices.TryConvertToRealPrice(_catalogue.PriceOf(product));
        BuyButton.Interactable = IsAvailable;

        // What goes while the player is looking keeps its place until next time, or another price would come under the pointer.
        Node.Active = IsShown || (Node.Active && UISystem.ShopMenuController.IsVisible);
        // The test is on IsShown and not on Node.Active, so a card that only keeps its place
        // retains its last contents.
        if (Pack is { } pack && IsShown)
            Describe(pack);
    }

    /// <summary>Fills in a card that is shown.</summary>
    protected virtual void Describe(ZodInAppStaticModel pack) { }

    protected ButtonBase BuildBuyButton(string? name = null) =>
        BuyButton = Button(name ?? $"ShopMenu_Buy_{InAppStaticId}", Theme.Confirm, _priceLabel = ButtonText());

    protected override void InitializeInternal() =>
        Wire(BuyButton, () => Shop.PurchaseInApp(InAppStaticId, ContextForMetrics.ToString(), OnPurchaseSuccessful));

    protected virtual void OnPurchaseSuccessful()
    {
        if (GemsReward > 0)
            _effects.AddCurrencyAnimatedFromUiElement(eResourceType.GEMS, GemsReward, Node.Rect(), "");
        UISystem.MainMenu.Refresh();
        UISystem.Header.Refresh();
        UISystem.RefreshMenus();
        // Every context other than SHOP is reported as a popup purchase.
        var state =
            ContextForMetrics == eInAppMetricContext.SHOP
                ? OfferTrackingEvent.eOfferTrackingState.BUY_IN_SHOP
                : OfferTrackingEvent.eOfferTrackingState.BUY_POPUP;
        Analytics.SendEvent(new OfferTrackingEvent(state, InAppStaticId));
        OnPurchaseDoneSuccessfully?.Invoke();
    }
}
