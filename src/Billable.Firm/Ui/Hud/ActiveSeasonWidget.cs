/*
 * Shows the running season as a tappable banner that slides in and out at the screen's edge. Each
 * tick compares ShouldBeShown with the state of the EdgeSlide, starts a slide when they differ,
 * and keeps the time left up to date. Refresh fills in the rest: icon, colours, and either the
 * progress bar or the call to claim. ShouldBeShown also guards Refresh and the tap, so all three
 * follow one rule.
 */
using Billable.Engine.Injection;
using Billable.Engine.Tweens;
using Billable.Engine.Ui;
using Billable.Firm.Ui.Kit;
using Billable.Firm.Ui.Kit.Formats;
using Billable.Firm.Ui.Menus.Seasons;
using Billable.Framework.Ui;
using Billable.Framework.Ui.Buttons;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Ui.Hud;

/// <summary>The season's banner: its time left and the way to the next prize, or a call to claim what has been reached.</summary>
public sealed class ActiveSeasonWidget : BaseWidget
{
    private const float BannerWidth = 384;
    private const float BannerHeight = 144;
    private const float SlideSeconds = 0.3f;
    private const float BarSeconds = 0.4f;

    [Inject]
    private readonly SeasonUIAdapter _season = null!;

    private readonly Image _seasonImage = Icon(size: IconSize.Normal + Space.Normal);
    private readonly Image _shine = Icon("glyph_rays").Tinted(Theme.White);
    private readonly Label _timerLabel = Tag().Tinted(Theme.Ink);
    private readonly Slider _progress = ProgressBar(Theme.Named("season_reached"));
    private readonly Panel _claimLabel = Pill(Theme.Alert, Tag("UI_SEASON_CLAIM_NOW"));
    private Panel _banner = null!;
    private ButtonBase _button = null!;
    private TimeLabel _timeLeft = null!;
    private EdgeSlide _slide = null!;

    public static ActiveSeasonWidget Build()
    {
        var widget = new ActiveSeasonWidget();
        widget._timeLeft = widget._timerLabel.As(new TimeLabel(3));
        widget._shine.Sized(BannerHeight).Pinned(Anchor.Left).Node.Add(new Spin(degreesPerSecond: 30));
        widget._banner = Row(
                widget._shine,
                widget._seasonImage,
                Lines(widget._timerLabel, widget._progress, widget._claimLabel).Gap(Space.Tight / 2).Flex()
            )
            .Gap(Space.Tight)
            .Padded(new Insets(Space.Tight + 6, 0, Space.Normal, Space.Tight))
            .As(new Panel { Color = Theme.Paper, Shape = HudPieces.Raised });
        widget._button = Tappable("Hud_Season", widget._banner.Width(BannerWidth).Height(BannerHeight));
        // The slide sits on the same node as the button and this widget, so hiding it hides the
        // whole banner.
        widget._slide = widget._button.As(new EdgeSlide(BannerWidth, SlideSeconds));
        return widget._button.As(widget);
    }

    public void Refresh()
    {
        // A banner on its way out keeps its last contents, as there may be no season left to read.
        if (_season.GetCurrentSeason() is not { } season || !ShouldBeShown())
            return;

        var hasPrizes = season.HasPendingPrizesToCollect;
        _seasonImage.Sprite = _season.GetSeasonMainMenuIcon();
        // A completed season can still be on show because of unclaimed prizes, but then has no
        // time left to tell.
        _timerLabel.Node.Active = !season.Model.Completed;
        _banner.Color = hasPrizes ? HudPieces.Calling : Theme.Paper;
        _shine.Node.Active = hasPrizes;
        SetSliderValue(hasPrizes);
        _timeLeft.Show(_season.GetSeasonRemainingTime());
    }

    protected override void InitializeInternal()
    {
        Wire(_button, OnButtonClicked);
        // Puts the banner out of sight at once, so that the first tick which wants it brings it in
        // with a slide.
        _slide.HideInstantly();
    }

    protected override void TickInternal(float deltaTime)
    {
        var shouldBeShown = ShouldBeShown();
        // IsShown turns as soon as a slide begins, not when it ends, so a slide is started once
        // and not again on every tick.
        if (shouldBeShown && !_slide.IsShown)
        {
            _slide.Show();
            // Tick refreshes the contents only as the banner appears. Prizes or progress gained
            // while it is in view show up when Refresh is called from outside.
            Refresh();
        }
        else if (!shouldBeShown && _slide.IsShown)
        {
            _slide.Hide();
        }

        if (shouldBeShown)
            _timeLeft.Show(_season.GetSeasonRemainingTime());
    }

    private void SetSliderValue(bool hasPrizes)
    {
        _claimLabel.Node.Active = hasPrizes;
        _progress.Node.Active = !hasPrizes;
        // A second Refresh within the 0.4 seconds of BarSeconds would otherwise leave two tweens
        // pulling the bar to different values.
        _progress.Node.KillTweens();
        _progress.TweenValue(_season.GetNextPrizeProgress(), BarSeconds);
    }

    // A season cannot finish while prizes wait, so then it shows in every building.
    private bool ShouldBeShown() =>
        _season.GetCurrentSeason() is { HasStarted: true } season
        && (season.Model.Completed ? season.HasPendingPrizesToCollect : _season.IsSeasonOnCurrentCityRelated());

    // The banner can still be tapped while it slides away.
    private void OnButtonClicked()
    {
        if (ShouldBeShown())
            _season.ShowSpecialCaseMenu();
    }
}
