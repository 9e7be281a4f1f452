/*
 * Builds the boost popup from two tiles, for the bonus and the time limit, the video widget and
 * the profits manager's offer. BuildLayout creates the widgets that InitializeInternal passes to
 * Own, so the layout has to exist first. Refresh fills the tiles and then refreshes both widgets,
 * and PreShow calls it so that the menu opens with current figures.
 */
using Billable.Engine.Injection;
using Billable.Engine.Ui;
using Billable.Firm.Progression.Video;
using Billable.Firm.Ui.Stack;
using Billable.Framework.Core.Utilities;
using Billable.Framework.Ui;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Ui.Menus.Video;

/// <summary>Trades videos for a time of higher profits, and points to the manager who raises them for good.</summary>
public sealed class VideoMultiplierMenu : ZodMenu
{
    [Inject]
    private readonly IVideoProfitsService _profits = null!;

    private Label _percent = null!;
    private Label _limit = null!;
    private VideoMultiplierWidget _video = null!;
    private ProfitsManagerOfferWidget _offer = null!;

    protected override void BuildLayout() =>
        Popup(
            this,
            Header(Icon("icon_video"), Title("UI_PROFIT_BOOST_TITLE")),
            Split(
                StatTile(Icon("icon_money"), Caption("UI_PROFIT_BOOST_FEES"), _percent = Number()),
                StatTile(Icon("icon_clock"), Caption("UI_PROFIT_BOOST_LIMIT"), _limit = Number())
            ),
            _video = VideoMultiplierWidget.Build(),
            _offer = ProfitsManagerOfferWidget.Build()
        );

    protected override void InitializeInternal()
    {
        base.InitializeInternal();
        Own(_video);
        Own(_offer);
    }

    public override void Refresh()
    {
        _percent.Text = $"+{_profits.GetProfitsBonusPercent()}%";
        // The limit is held in seconds, so 7200 is shown as 2 followed by the translated short
        // form for hours.
        _limit.Text =
            $"{TimeUtils.SecondsToHours(_profits.GetProfitsLimitTime())} {Texts.Get("CM_HOUR_SHORT", TextSheets.Common)}";
        _video.Refresh();
        _offer.Refresh();
    }

    protected override void PreShow()
    {
        base.PreShow();
        Refresh();
    }
}
