/*
 * Shows one sale as a HUD tile with its colour, picture, title and remaining time.
 * MainMenuSalesWidget owns the tiles, hands each a sale through SetData and calls
 * RefreshTimerLabel on its ticks.
 */
using Billable.Engine.Injection;
using Billable.Engine.Ui;
using Billable.Firm.LiveOps.Shop;
using Billable.Firm.Ui.Kit;
using Billable.Firm.Ui.Kit.Buttons;
using Billable.Firm.Ui.Kit.Formats;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Ui.Hud;

/// <summary>The tile of one sale, in its colour and with its time left.</summary>
public sealed class SalesButtonWidget : ZodButtonBase
{
    [Inject]
    private readonly UISalesAdapter _sales = null!;

    private readonly Image _saleImage = Icon();
    private readonly Label _title = Tag();
    private TimeLabel _timeLeft = null!;

    public ZodSaleDynamicModel? Sale { get; private set; }

    public override bool MustBeMeant => true;

    public static SalesButtonWidget Build(string name)
    {
        var button = new SalesButtonWidget();
        var time = Tag().Tinted(Theme.Ink);
        button._timeLeft = time.As(new TimeLabel(2));
        return HudPieces.Tile(button, name, button._saleImage, button._title).With(time);
    }

    /// <summary>Without a sale the tile hides.</summary>
    public void SetData(ZodSaleDynamicModel? sale)
    {
        // A sale whose info cannot be found hides the tile just as null does, though Sale still
        // holds it.
        var info = sale is null ? null : _sales.GetSaleInfo(sale.Id);
        Sale = sale;
        Node.Active = info is not null;
        if (info is null)
            return;
        // EnabledColor is stored as well as painted, so that the button's own colour and its
        // background agree on the sale's colour.
        EnabledColor = _sales.GetSaleButtonColor(info);
        SetColorBackground(EnabledColor);
        _saleImage.Sprite = _sales.GetSaleButtonSprite(info);
        _title.Text = _sales.GetSaleButtonLabel(info);
        RefreshTimerLabel();
    }

    public void RefreshTimerLabel()
    {
        // A tile kept for reuse has no sale, yet its timer is still refreshed with the others, so
        // null must be let through.
        if (Sale is not null)
            _timeLeft.Show(_sales.GetSaleTimeLeft(Sale));
    }
}
