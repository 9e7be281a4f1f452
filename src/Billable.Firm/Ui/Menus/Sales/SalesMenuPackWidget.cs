/*
 * Builds the pack card of the sales menu and keeps it tied to one sale. Build lays out the pieces;
 * SetData then supplies the sale, the store's notice and the pack's id, refreshes the card and
 * draws the countdown at once. After that TickInternal asks the adapter for the time left.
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

/// <summary>The pack of the sale that the sales menu presents.</summary>
public sealed class SalesMenuPackWidget : ShopPackWidget
{
    [Inject]
    private readonly UISalesAdapter _sales = null!;

    [Inject]
    private readonly IStore _store = null!;

    private readonly Label _notice = Caption().Centered();
    private TimeLabel _timeLeft = null!;
    private ZodSaleDynamicModel? _sale;

    /// <summary>
    /// False while no pack is resolved, and once the shop reports that the player has the pack's
    /// managers.
    /// </summary>
    public override bool IsAvailable => Pack is { } pack && !Shop.HasAllInAppManagers(pack);

    /// <summary>
    /// Does not follow IsAvailable: a pack that can no longer be bought leaves this true.
    /// </summary>
    protected override bool IsShown => true;

    public static SalesMenuPackWidget Build()
    {
        var card = new SalesMenuPackWidget { ContextForMetrics = eInAppMetricContext.POPUP };
        var time = Tag();
        // The lambda reads card.Texts when a time is formatted, not while the card is being built.
        card._timeLeft = time.As(
            new TimeLabel { Format = seconds => seconds.ToShortReadableTime(card.Texts, 3, TIME_UNIT.SECOND, TIME_UNIT.HOUR) }
        );
        return Card(
                Row(IconTile(card.Picture), card.NameLabel.Flex(), card.Discount),
                Well(card.Contents),
                Row(
                    Pill(Theme.Navy, Icon("icon_clock", IconSize.Tiny), time),
                    Spacer(),
                    card.BuildBuyButton("SalesMenu_Buy").Width(Widths.Price)
                ),
                card._notice
            )
            .As(card);
    }

    public void SetData(ZodSaleDynamicModel sale)
    {
        // Set before Refresh, because SetWidgetName reads the sale's id without a null check.
        _sale = sale;
        InAppStaticId = sale.InApp!;
        _notice.Text = _store.Notice;
        Refresh();
        TickInternal(0);
    }

    protected override void SetWidgetName(ZodInAppStaticModel pack) =>
        NameLabel.Text = _sales.GetSaleTitle(_sales.GetSaleInfo(_sale!.Id)!);

    /// <summary>
    /// Shows zero until SetData has supplied a sale.
    /// </summary>
    protected override void TickInternal(float deltaTime) => _timeLeft.Show(_sale is null ? 0 : _sales.GetSaleTimeLeft(_sale));
}
