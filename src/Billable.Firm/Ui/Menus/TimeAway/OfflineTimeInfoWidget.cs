/*
 * Compares the length of an absence with the limit that the away service calculates, and picks
 * colours and wording by the outcome. SetData keeps the elapsed time and calls Refresh, which asks
 * the service for the limit again, so a changed limit shows at the next Refresh without new data.
 */
using Billable.Engine.Injection;
using Billable.Engine.Localisation;
using Billable.Engine.Ui;
using Billable.Firm.Ui.Kit;
using Billable.Framework.Core.Utilities;
using Billable.Framework.Ui;
using Billable.Framework.Ui.Formatting;
using Billable.Modules.Away;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Ui.Menus.TimeAway;

/// <summary>
/// Sets an absence against the longest that is paid. The firm has no such limit, so no menu shows it.
/// The game does not use it.
/// </summary>
public sealed class OfflineTimeInfoWidget : BaseWidget
{
    [Inject]
    private readonly IAwayTimeService _awayService = null!;

    [Inject]
    private readonly Localizer _texts = null!;

    private Image _clockImage = null!;
    private Label _timeLimitLabel = null!;
    private Label _offlineInfoLabel = null!;
    /// <summary>
    /// In seconds, and 0 until SetData is called.
    /// </summary>
    private int _awayTime;

    /// <summary>By a whole hour or more.</summary>
    public bool IsTimeLimitExceeded =>
        _awayTime / TimeUtils.SECONDS_IN_HOUR > _awayService.CalculateTimeAwayLimit() / TimeUtils.SECONDS_IN_HOUR;

    public static OfflineTimeInfoWidget Build()
    {
        var widget = new OfflineTimeInfoWidget();
        return Well(
                Row(
                    widget._clockImage = Icon("icon_clock"),
                    Lines(widget._timeLimitLabel = Heading(), widget._offlineInfoLabel = Caption()).Flex()
                )
            )
            .As(widget);
    }

    public void SetData(IAwaySimulationResult result)
    {
        _awayTime = result.GameTimeElapsed;
        Refresh();
    }

    public void Refresh()
    {
        var limit = _awayService.CalculateTimeAwayLimit().ToShortReadableTime(_texts, 2);
        var away = _awayTime.ToShortReadableTime(_texts, 2);
        _timeLimitLabel.Text = _texts.Format("UI_WELCOME_OFFLINE_TIME_LIMIT", TextSheets.Ui, limit);
        // By the whole-hour rule of IsTimeLimitExceeded, an absence of 2 h 10 min against a limit
        // of 2 h compares as 2 with 2, so the plain colours and text stay.
        _timeLimitLabel.Color = IsTimeLimitExceeded ? Theme.Negative : Theme.Ink;
        _clockImage.Color = IsTimeLimitExceeded ? Theme.Alert : Theme.White;
        // The two texts take different arguments: the first expects the limit and then the
        // absence, the second only the absence.
        _offlineInfoLabel.Text = IsTimeLimitExceeded
            ? _texts.Format("UI_WELCOME_OFFLINE_TIME_EXCEEDED", TextSheets.Ui, limit, away)
            : _texts.Format("UI_WELCOME_OFFLINE_TIME_NOT_EXCEEDED", TextSheets.Ui, away);
    }
}
