/*
 * Shows one sale over the whole screen with its picture, tag, colours and pack widget, and reports
 * its opening and closing to analytics. BuildLayout has to run before SetData, which colours the
 * background and rays made there. SetData in turn has to run before the menu shows, as the
 * tracking events carry the sale id that it stores. A successful purchase comes back through the
 * pack widget's event and hides the menu.
 */
using Billable.Engine.Injection;
using Billable.Engine.Ui;
using Billable.Firm.LiveOps.Shop;
using Billable.Firm.Reporting;
using Billable.Firm.Ui.Kit;
using Billable.Firm.Ui.Kit.Backgrounds;
using Billable.Firm.Ui.Menus.Shop;
using Billable.Firm.Ui.Stack;
using Billable.Framework.Services.Analytics;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Ui.Menus.Sales;

/// <summary>One sale over the whole screen, in its own colours.</summary>
public sealed class SalesMenu : ZodMenu, INativeInAppRefreshMenu
{
    [Inject]
    private readonly UISalesAdapter _sales = null!;

    [Inject]
    private readonly IAnalyticsProvider _analytics = null!;

    private readonly SalesMenuPackWidget _packWidget = SalesMenuPackWidget.Build();
    private readonly Image _picture = Icon(size: IconSize.Hero);
    private readonly Label _tag = Display();
    private readonly BackgroundParallax _pattern = new()
    {
        Sprite = "glyph_pilcrow",
        BaseTile = new(5, 9),
        OffsetSpeed = new(0.1f),
        UseFrameUpdate = true,
    };
    private Image _background = null!;
    private Image _rays = null!;
    private string _saleId = "";

    public void SetData(ZodSaleDynamicModel sale)
    {
        _saleId = sale.Id;
        // The sale has to be one that the adapter knows: the mark only quiets the compiler, and
        // info is used without a check.
        var info = _sales.GetSaleInfo(sale.Id)!;
        _background.Color = _sales.GetSaleBackgroundColor(info);
        _rays.Color = _sales.GetSalePatternColor(info);
        _picture.Sprite = _sales.GetSaleBigSprite(info);
        _tag.Text = _sales.GetSaleTagLabel(info);
        _packWidget.SetData(sale);
    }

    public void OnInAppsRefresh() => _packWidget.Refresh();

    public override void OnCloseButtonClicked()
    {
        base.OnCloseButtonClicked();
        Track(OfferTrackingEvent.eOfferTrackingState.CLOSE_POPUP);
    }

    protected override void BuildLayout()
    {
        var showcase = Showcase(_picture);
        // The rays are found by position, so this relies on Showcase placing their image first.
        // Another image in front of it would take the sale's colour instead.
        _rays = showcase.Node.Children[0].Require<Image>();
        var decline = Button("SalesMenu_Close", Theme.Slate, ButtonText("UI_STORE_DECLINE"))
            .Width(Widths.Button)
            .AlignSelf(Align.Center);
        _background = Overlay(this, _tag, showcase, _packWidget, decline).Backdrop.With(Layer().As(_pattern), Sunburst());
        // InitializeInternal wires no handler for this button, so this assignment is what ties it
        // to closing the menu.
        CloseButtonAlt = decline;
    }

    protected override void InitializeInternal()
    {
        base.InitializeInternal();
        _pattern.Initialize();
        // The pattern takes its colour from the theme, so it stays the same from sale to sale,
        // unlike the background and the rays.
        _pattern.ChangeColor(Theme.Named("sales_tiles"));
        Own(_packWidget);
        // Subscribed here and not in SetData, where each further sale would add the handler again
        // and one purchase would run it several times.
        _packWidget.OnPurchaseDoneSuccessfully += OnPurchased;
    }

    protected override void PostShow()
    {
        base.PostShow();
        Track(OfferTrackingEvent.eOfferTrackingState.SHOW_POPUP);
    }

    // The player may have closed the menu between the store's question and the server's answer.
    private void OnPurchased()
    {
        if (UISystem.TopMostMenu == this)
            UISystem.SalesMenuController.HideMenu();
    }

    private void Track(OfferTrackingEvent.eOfferTrackingState state) =>
        _analytics.SendEvent(new OfferTrackingEvent(state, _saleId));
}
