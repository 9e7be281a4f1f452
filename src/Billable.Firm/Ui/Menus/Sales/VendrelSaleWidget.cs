/*
 * Builds the shop banner of one sale and counts down to its end. Build looks up the sale's info
 * once and fixes the colours from it; availability and time left are asked of the adapter again
 * whenever they are needed.
 */
using Billable.Engine.Injection;
using Billable.Engine.Ui;
using Billable.Firm.LiveOps.Shop;
using Billable.Firm.Ui.Kit;
using Billable.Firm.Ui.Kit.Formats;
using Billable.Firm.Ui.Menus.Shop;
using Billable.Framework.Ui.Formatting;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Ui.Menus.Sales;

/// <summary>A sale's banner in the shop, counting down to its end.</summary>
public sealed class VendrelSaleWidget : VendrelInAppWidget
{
    [Inject]
    private readonly UISalesAdapter _sales = null!;

    private TimeLabel _timeLeft = null!;
    private ZodSaleInfoStaticModel _info = null!;

    /// <summary>Replies from the server replace the record, but never move its end.</summary>
    public ZodSaleDynamicModel Sale { get; private init; } = null!;

    /// <summary>
    /// Compares ids, not records, since a reply from the server may have put a new record in place
    /// of the one held here.
    /// </summary>
    public override bool IsAvailable => _sales.GetOfferedSales().Exists(sale => sale.Id == Sale.Id);

    /// <summary>
    /// Takes the adapter as an argument because the info and colours are needed before the new card
    /// has its injected field.
    /// </summary>
    public static VendrelSaleWidget Build(ZodSaleDynamicModel sale, UISalesAdapter sales)
    {
        var time = Tag();
        var info = sales.GetSaleInfo(sale.Id)!;
        var card = new VendrelSaleWidget
        {
            Sale = sale,
            InAppStaticId = sale.InApp!,
            _info = info,
        };
        card._timeLeft = time.As(new TimeLabel { Format = seconds => seconds.ToCronometer(TIME_UNIT.SECOND, TIME_UNIT.HOUR) });
        var countdown = Pill(sales.GetSaleWidgetDarkColor(info), Icon("icon_clock", IconSize.Tiny), time);
        return Lay(card, sales.GetSaleWidgetLightColor(info), countdown);
    }

    protected override Sprite? PictureOf(ZodInAppStaticModel pack) => _sales.GetSaleBannerSprite(_info);

    protected override void SetTitle(ZodInAppStaticModel pack) => TitleLabel.Text = Shop.GetSaleTitle(pack);

    protected override void Describe(ZodInAppStaticModel pack)
    {
        base.Describe(pack);
        // Fills in the time at once, so the banner does not wait for its next tick.
        TickInternal(0);
    }

    protected override void TickInternal(float deltaTime) => _timeLeft.Show(_sales.GetSaleTimeLeft(Sale));
}
