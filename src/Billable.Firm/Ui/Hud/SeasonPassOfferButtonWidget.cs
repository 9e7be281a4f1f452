/*
 * Keeps a tile in step with the season adapter. Build assembles it hidden, and Refresh then
 * decides whether there is an offer and, if so, paints title, colour, picture and time left.
 * RefreshTimerLabel renews the time alone, so it can be called between full refreshes, and it does
 * nothing while the tile is hidden.
 */
using Billable.Engine.Injection;
using Billable.Engine.Ui;
using Billable.Firm.Ui.Kit;
using Billable.Firm.Ui.Kit.Buttons;
using Billable.Firm.Ui.Kit.Formats;
using Billable.Firm.Ui.Menus.Seasons;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Ui.Hud;

/// <summary>The tile of the season's offers, while they are to be had.</summary>
public sealed class SeasonPassOfferButtonWidget : ZodButtonBase
{
    [Inject]
    private readonly SeasonUIAdapter _season = null!;

    private readonly Image _picture = Icon();
    private readonly Label _title = Tag();
    private TimeLabel _timeLeft = null!;

    public override bool MustBeMeant => true;

    public static SeasonPassOfferButtonWidget Build()
    {
        var time = Tag().Tinted(Theme.Ink);
        var button = new SeasonPassOfferButtonWidget { _timeLeft = time.As(new TimeLabel(2)) };
        return HudPieces.Tile(button, "Hud_SeasonOffer", button._picture, button._title).With(time).Hidden();
    }

    public void Refresh()
    {
        // The tile needs both a yes from the adapter and actual content; if either is missing,
        // offer is null and the tile is hidden with its old contents left in place.
        var offer = _season.ShouldPremiumOfferBeVisible() ? _season.GetSeasonManagerOfferContent() : null;
        Node.Active = offer is not null;
        if (offer is null)
            return;

        _title.Text = _season.GetSeasonOfferButtonTitle();
        EnabledColor = SeasonUIAdapter.GetSeasonOfferButtonColor(offer.VisualIndex);
        SetColorBackground(EnabledColor);
        _picture.Sprite = SeasonUIAdapter.GetSeasonOfferButtonSprite(offer.VisualIndex);
        RefreshTimerLabel();
    }

    public void RefreshTimerLabel()
    {
        if (Node.Active)
            _timeLeft.Show(_season.GetSeasonRemainingTime());
    }
}
