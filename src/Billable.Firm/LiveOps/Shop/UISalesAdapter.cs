/*
 * Gathers for the menus which sales are running, which of them can be offered, and how each one
 * looks. A sale passes from the active list through the session threshold and then
 * CanBuyActiveSale before GetOfferedSales returns it. Its look comes from the design's sale info,
 * whose visual index and localization key are built into the names of colours, sprites and texts.
 */
using Billable.Engine;
using Billable.Engine.Localisation;
using Billable.Engine.Ui;
using Billable.Firm.Data.Design;
using Billable.Firm.LiveOps.Sessions;
using Billable.Framework.Server;
using Billable.Framework.Services.Tracking;
using Billable.Framework.Ui.Colours;

namespace Billable.Firm.LiveOps.Shop;

/// <summary>What the menus ask about sales.</summary>
public sealed class UISalesAdapter(
    TestABUtils abValues,
    ISessionService sessions,
    RuvAdevOzorudOvezo design,
    ITimeProvider clock,
    ISaleDynamicModelProvider sales,
    UIShopAdapter shop,
    IColorLibrary colors,
    Localizer texts
)
{
    /// <summary>
    /// Null when the design has no look for this sale; CanBuyActiveSale relies on that to leave the
    /// sale out.
    /// </summary>
    public ZodSaleInfoStaticModel? GetSaleInfo(string saleId) => design.GetSaleInfo(saleId);

    public List<ZodSaleDynamicModel> GetActiveSales() => sales.GetActiveSales();

    public bool AreActiveSales() => GetActiveSales().Count > 0;

    /// <summary>
    /// Null when no sale is active.
    /// </summary>
    public ZodSaleDynamicModel? GetActiveSaleNearestToCompletion() => GetActiveSales().MinBy(sale => sale.EndTime);

    /// <summary>
    /// Never negative: a sale that ends at 1000 has 60 seconds left at 940, and 0 at 1030.
    /// </summary>
    public int GetSaleTimeLeft(ZodSaleDynamicModel sale) => Math.Max(sale.EndTime - clock.Time, 0);

    /// <summary>A sale whose pack or look the design has since dropped cannot be shown, so it cannot be bought either.</summary>
    public bool CanBuyActiveSale(ZodSaleDynamicModel sale) =>
        GetSaleInfo(sale.Id) is not null
        && shop.GetInAppStaticModel(sale.InApp ?? "") is { } pack
        && !shop.HasAllInAppManagers(pack);

    /// <summary>
    /// Both conditions must hold. With a minimum of 3, a running sale stays hidden in sessions 1
    /// and 2 and shows from session 3 on. This does not check whether the sale can be bought, so it
    /// may be true while GetOfferedSales is empty.
    /// </summary>
    public bool ShouldSalesBeVisible() => sessions.GetSessionCount() >= abValues.MinSessionToShowSales && AreActiveSales();

    /// <summary>The sales to put before the player now.</summary>
    public List<ZodSaleDynamicModel> GetOfferedSales() =>
        ShouldSalesBeVisible() ? GetActiveSales().FindAll(CanBuyActiveSale) : [];

    public Rgba GetSaleWidgetLightColor(ZodSaleInfoStaticModel info) => Color("widget_light", info);

    public Rgba GetSaleWidgetDarkColor(ZodSaleInfoStaticModel info) => Color("widget_dark", info);

    public Rgba GetSaleButtonColor(ZodSaleInfoStaticModel info) => Color("button", info);

    public Rgba GetSalePatternColor(ZodSaleInfoStaticModel info) => Color("pattern", info);

    public Rgba GetSaleBackgroundColor(ZodSaleInfoStaticModel info) => Color("background", info);

    public Sprite GetSaleBannerSprite(ZodSaleInfoStaticModel info) => new($"sales_banner_{info.VisualIndex}");

    public Sprite GetSaleButtonSprite(ZodSaleInfoStaticModel info) => new($"sales_button_{info.VisualIndex}");

    public Sprite GetSaleBigSprite(ZodSaleInfoStaticModel info) => new($"sales_big_{info.VisualIndex}");

    public string GetSaleTitle(ZodSaleInfoStaticModel info) => Text("TITLE", info);

    public string GetSaleButtonLabel(ZodSaleInfoStaticModel info) => Text("BUTTON", info);

    public string GetSaleTagLabel(ZodSaleInfoStaticModel info) => Text("TAG", info);

    /// <summary>
    /// The index must have an entry for each part in the colour library: the part button with index
    /// 2 asks for sales_button_2.
    /// </summary>
    private Rgba Color(string part, ZodSaleInfoStaticModel info) => colors.GetAssociatedColor($"sales_{part}_{info.VisualIndex}");

    /// <summary>
    /// A key of SPRING and the part TITLE give SL_SPRING_TITLE, looked up in the SALES sheet.
    /// </summary>
    private string Text(string part, ZodSaleInfoStaticModel info) => texts.Get($"SL_{info.LocalizationKey}_{part}", "SALES");
}
