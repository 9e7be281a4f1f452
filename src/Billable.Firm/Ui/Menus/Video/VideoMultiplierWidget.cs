/*
 * Shows how much of the profit boost's time is left, next to the button for the video that adds to
 * it. Build makes the widget together with its parts, but the description gets its text only from
 * Refresh. The bar, the clock and the button are brought up to date by the tick, which Refresh
 * also runs once so that nothing waits for the next frame.
 */
using Billable.Engine.Injection;
using Billable.Engine.Localisation;
using Billable.Engine.Ui;
using Billable.Firm.Progression.Video;
using Billable.Firm.Ui.Kit;
using Billable.Firm.Ui.Kit.Buttons;
using Billable.Firm.Ui.Kit.Formats;
using Billable.Framework.Ui;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Ui.Menus.Video;

/// <summary>The boost's time left, and the video that adds to it.</summary>
public sealed class VideoMultiplierWidget : BaseWidget
{
    private const string AdsContext = "X2";

    [Inject]
    private readonly IVideoProfitsService _profits = null!;

    [Inject]
    private readonly Localizer _texts = null!;

    private Label _description = null!;
    private TimeLabel _time = null!;
    private Slider _fill = null!;
    private VideoButton _button = null!;

    public static VideoMultiplierWidget Build()
    {
        var widget = new VideoMultiplierWidget();
        var time = Tag();
        // The tag that becomes this label is also handed to the progress bar below, so the time
        // that the tick writes appears with the bar.
        widget._time = time.As(new TimeLabel());
        return Column(
                widget._description = Body().Centered(),
                Row(Caption("UI_PROFIT_BOOST_LEFT"), (widget._fill = ProgressBar(Theme.Gold, time)).Flex()),
                widget._button = VideoButton.Build("VideoMultiplierMenu_Watch", AdsContext, ButtonText("UI_PROFIT_BOOST_WATCH"))
            )
            .As(widget);
    }

    public void Refresh()
    {
        _description.Text = _texts.Format("UI_TEMPORAL_MULTIPLIER_DESC", TextSheets.Ui, _profits.GetProfitsBonusPercent());
        // The tick does not read its delta, so zero serves to bring the rest up to date.
        TickInternal(0);
    }

    // Kept while the menu is hidden: the video takes the focus from it, and the reward must still come.
    protected override void OnCreated() => _button.VideoFinished += _profits.OnProfitVideoWatched;

    protected override void InitializeInternal() => _button.Initialize();

    protected override void DisposeInternal() => _button.Dispose();

    protected override void TickInternal(float deltaTime)
    {
        var left = _profits.GetProfitsRemainingTime();
        _button.Refresh();
        // The share of the limit still left: a quarter of it gives 0.25, and a boost that has run
        // out gives 0.
        _fill.Value = left / _profits.GetProfitsLimitTime();
        _time.Show(left);
    }
}
