/*
 * Shows the current level, the total points and a bar of progress towards the next prize. SetData
 * puts the bar in place without motion when a season is opened, and RefreshData later updates the
 * texts and animates the bar if the progress has changed. Both share _target, the value that the
 * bar shows or is heading for.
 */
using Billable.Engine.Injection;
using Billable.Engine.Localisation;
using Billable.Engine.Tree;
using Billable.Engine.Tweens;
using Billable.Engine.Ui;
using Billable.Firm.Ui.Kit;
using Billable.Framework.Ui;
using Billable.Framework.Ui.Formatting;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Ui.Menus.Seasons.Track;

/// <summary>The level reached on the season's track, and the points gathered towards the next.</summary>
public sealed class SpecialCaseLevelWidget : Component
{
    private const float TransitionSeconds = 0.4f;

    [Inject]
    private readonly SeasonUIAdapter _season = null!;

    [Inject]
    private readonly Localizer _texts = null!;

    private readonly Label _level = Heading();
    private readonly Label _total = Caption().MaxLines(1);
    private readonly Label _progress = Tag();
    private readonly Image _multiplier = Icon(size: IconSize.Small + Space.Tight).Named("Multiplier");
    private Slider _bar = null!;
    private float _target;

    public static SpecialCaseLevelWidget Build()
    {
        var widget = new SpecialCaseLevelWidget();
        widget._bar = ProgressBar(Theme.Gold, widget._progress);
        return Row(
                Icon("icon_reward_points"),
                Lines(widget._level, widget._total).Padded(new Insets(0, 0, Space.Tight, 0)),
                widget._bar.Flex(),
                widget._multiplier
            )
            .Gap(Space.Tight)
            .As(widget);
    }

    /// <summary>Puts the bar where it belongs, without running there.</summary>
    public void SetData()
    {
        Node.KillTweens();
        _target = _season.GetNextPrizeProgress();
        // A RefreshData straight after this finds the same target and starts no animation.
        _bar.Value = _target;
    }

    public void RefreshData()
    {
        _level.Text = _texts.Format("UI_LEVEL_X", TextSheets.Ui, _season.GetCurrentLevel());
        _total.Text = _texts.Format("UI_SEASON_POINTS", TextSheets.Ui, _season.GetCurrentSeasonPoints().ToDotSeparated());
        _progress.Text = _season.GetNextPriceNumericProgress();
        _multiplier.Sprite = _season.HasSeasonManager() ? "icon_x2" : "icon_x2_locked";

        var target = _season.GetNextPrizeProgress();
        // Also leaves a running animation alone when a refresh brings no new progress.
        if (target == _target)
            return;

        // An older sequence would go on writing to the bar, and its callback could set it to 0
        // midway.
        Node.KillTweens();
        var run = Node.Sequence();
        // Progress starts again with each step, so a fall means that one was passed. From 0.8 to
        // 0.3 the bar fills to 1 in 0.2 seconds, drops to 0 and runs to 0.3 in another 0.2, which
        // keeps the total at 0.4.
        var hasPassedAStep = target < _target;
        var seconds = hasPassedAStep ? TransitionSeconds / 2 : TransitionSeconds;
        if (hasPassedAStep)
            run.Append(_bar.TweenValue(1, seconds)).AppendCallback(() => _bar.Value = 0);
        run.Append(_bar.TweenValue(target, seconds));
        // Stored at once rather than when the run ends, so a refresh in between does not restart
        // it.
        _target = target;
    }
}
