/*
 * Shows one prize as a framed icon beside two lines of text, and fades it while it is unclaimed.
 * SetData looks up the icon and texts and chooses the pair of colours for the prize's track.
 * SetColors then applies one colour of that pair, so it has to run after SetData and again
 * whenever the claimed state changes.
 */
using Billable.Engine;
using Billable.Engine.Injection;
using Billable.Engine.Tree;
using Billable.Engine.Ui;
using Billable.Firm.LiveOps.Seasons;
using Billable.Firm.Ui.Kit;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Ui.Menus.Seasons.Track;

/// <summary>A prize's icon in a frame of its track's colour, beside its name.</summary>
public sealed class SeasonPassStepPrizeWidget : Component
{
    private const float UnclaimedAlpha = 0.5f;
    private const float BorderWidth = 6;

    [Inject]
    private readonly SeasonUIAdapter _season = null!;

    private readonly Image _icon = Icon();
    private readonly Label _title = Heading();
    private readonly Label _subtitle = Caption().Tinted(Theme.Ink).MaxLines(1);
    private Panel _frame = null!;
    private CanvasGroup _texts = null!;
    /// <summary>
    /// Holds the struct's default colours until SetData has run.
    /// </summary>
    private PrizeWidgetBorderColors _colors;

    public static SeasonPassStepPrizeWidget Build()
    {
        var widget = new SeasonPassStepPrizeWidget();
        widget._frame = IconTile(widget._icon, IconSize.Normal + Space.Loose);
        // Grouping the two labels lets a single alpha fade both, without touching their own tints.
        widget._texts = Lines(widget._title, widget._subtitle).Flex().Grouped();
        return Row(widget._frame, widget._texts).As(widget);
    }

    public void SetData(SeasonPrizeModel prize)
    {
        _icon.Sprite = _season.GetPrizeStepIcon(prize);
        _title.Text = _season.GetPrizeClaimTitle(prize);
        _subtitle.Text = _season.GetPrizeClaimSubtitle(prize);
        _colors = prize.IsPremium
            ? new PrizeWidgetBorderColors(Theme.Named("season_premium_ahead"), Theme.Premium)
            : new PrizeWidgetBorderColors(Theme.Named("season_unreached"), Theme.Named("season_reached"));
    }

    public void SetColors(bool claimed)
    {
        var color = claimed ? _colors.Completed : _colors.InProgress;
        _frame.Color = color;
        // Copies the current shape with a new border, so the corners that the tile was built with
        // stay as they are.
        _frame.Shape = _frame.Shape with { Border = BorderWidth, BorderColor = color };

        // The fade reaches the icon and the texts but not the frame, which keeps its full colour
        // to show the track.
        var alpha = claimed ? 1 : UnclaimedAlpha;
        _icon.Color = Theme.White.WithAlpha(alpha);
        _texts.Alpha = alpha;
    }

    private readonly record struct PrizeWidgetBorderColors(Rgba InProgress, Rgba Completed);
}
