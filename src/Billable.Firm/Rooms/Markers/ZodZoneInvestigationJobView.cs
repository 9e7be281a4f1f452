/*
 * Shows an investigation's progress twice, in a bar and in a circle that fills, beside a
 * countdown. Build makes the widgets and BindTo ties them to a room. ShowProgressAndRemainingTime
 * then reads a job and hands its values to the two narrower methods. The pool at the end disposes
 * of a view before taking it back, so that no room or countdown carries over.
 */
using Billable.Engine.Injection;
using Billable.Engine.Localisation;
using Billable.Engine.Tree;
using Billable.Engine.Ui;
using Billable.Firm.Ui.Kit;
using Billable.Framework.Ui.Formatting;
using Billable.Modules.TimedJobs;
using Billable.Modules.Zones;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Rooms.Markers;

/// <summary>
/// The progress and the time left of an investigation, over the room that carries it out. The game does not use it.
/// </summary>
public sealed class ZodZoneInvestigationJobView : RoomMarker
{
    private const float BarWidth = 216;
    private const float StationAlpha = 0.7f;

    [Inject]
    private readonly Localizer _texts = null!;

    private CanvasGroup _background = null!;
    private Label _timeLeft = null!;
    private Slider _bar = null!;
    private Image _circle = null!;
    private int _shownSeconds = -1;

    public ZoneController? Zone { get; private set; }

    public static Node Build()
    {
        // The label and the bar must exist before the lines are laid out from them.
        var view = new ZodZoneInvestigationJobView { _timeLeft = Tag(), _bar = ProgressBar(Theme.Info) };
        var lines = Lines(view._timeLeft, view._bar).Gap(Space.Tight / 2).Width(BarWidth);
        view._circle = Plate(Theme.Info, Shapes.Round).Sized(IconSize.Normal);
        view._circle.FillMethod = FillMethod.Radial;
        var pill = Pill(Theme.Smoke, view._circle, lines).Padded(new Insets(Space.Normal, Space.Tight));
        view._background = pill.Grouped();
        return view.Wearing(pill);
    }

    public void Dispose()
    {
        Zone = null;
        // Forgets the last countdown, so that the next room's first time is written in any case.
        _shownSeconds = -1;
    }

    public void BindTo(ZodZoneController room)
    {
        Zone = room;
        // A room with a parent gets a fainter pill, at 0.7; one without is opaque.
        _background.Alpha = room.HasParent ? StationAlpha : 1;
        // A room without a view passes nulls, which leave the marker where it is, at scale 1.
        BindView(room.View?.InvestigationIndicatorPivot, room.View?.InvestigationIndicatorScale);
    }

    public void ShowProgressAndRemainingTime(TimedJobController job)
    {
        ShowProgress(job.Progress);
        // The time left is derived: a duration of 90 with 30.5 elapsed leaves 59.5, which is shown
        // as 60 seconds.
        ShowRemainingTime(job.Model.Duration - job.Model.TimeElapsed);
    }

    public void ShowProgress(float progress)
    {
        _bar.Value = progress;
        _circle.FillAmount = progress;
    }

    public void ShowRemainingTime(float remainingTime)
    {
        var seconds = (int)MathF.Ceiling(remainingTime);
        // Several calls fall within one second, and the text is formatted only when the rounded
        // number changes.
        if (seconds == _shownSeconds)
            return;

        _shownSeconds = seconds;
        _timeLeft.Text = seconds.ToShortReadableTime(_texts, 3, TIME_UNIT.SECOND, TIME_UNIT.DAY);
    }
}

/// <inheritdoc/>
public sealed class ZodZoneInvestigationJobViewsPool()
    : MarkerPool<ZodZoneInvestigationJobView>("InvestigationJobViews", new(ZodZoneInvestigationJobView.Build), initialSize: 4)
{
    public override void Despawn(ZodZoneInvestigationJobView? marker)
    {
        // Disposal comes before the base takes the marker; a null marker skips it and is passed
        // on.
        marker?.Dispose();
        base.Despawn(marker);
    }
}
