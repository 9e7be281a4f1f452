/*
 * Shows how far the building of a zone has come, as a bar and a countdown. Build makes the widgets
 * once; BindTo then ties the view to a zone, the two Show methods feed it, and Dispose clears it
 * for the next zone. Both Show methods coarsen their input, so that small changes leave the
 * display alone.
 */
using Billable.Engine.Injection;
using Billable.Engine.Localisation;
using Billable.Engine.Tree;
using Billable.Engine.Ui;
using Billable.Firm.Rooms.Views;
using Billable.Firm.Ui.Kit;
using Billable.Framework.Ui.Formatting;
using Billable.Modules.Zones;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Rooms.Markers;

/// <summary>The progress and the time left over a room that is being built.</summary>
public sealed class ZodZoneBuildJobView : RoomMarker, IZoneBuildJobView
{
    private const float BarWidth = 216;

    /// <summary>Finer steps would not show, and would have the bar repainted every frame.</summary>
    private const float BarSteps = 100;

    [Inject]
    private readonly Localizer _texts = null!;

    private Image _icon = null!;
    private Label _timeLeft = null!;
    private Slider _bar = null!;
    private int _shownSeconds = -1;

    public ZoneController? Zone { get; private set; }

    public static Node Build()
    {
        var view = new ZodZoneBuildJobView();
        var lines = Lines(view._timeLeft = Tag(), view._bar = ProgressBar(Theme.Gold)).Gap(Space.Tight / 2).Width(BarWidth);
        var pill = Pill(Theme.Smoke, view._icon = Icon("icon_builder"), lines);
        return view.Wearing(pill.Padded(new Insets(Space.Normal, Space.Tight)));
    }

    public void Initialize() { }

    public void Dispose()
    {
        Zone = null;
        // No countdown gives -1, so the next zone's first time is written even if it equals the
        // last one shown.
        _shownSeconds = -1;
    }

    public void BindTo(ZoneController zone)
    {
        Zone = zone;
        // Only a zone without a parent shows the builder icon.
        _icon.Node.Active = zone.Hierarchy.ParentZone is null;
        // With a view of another type both arguments are null, so the marker keeps its place and
        // takes scale 1.
        var room = zone.BaseView as ZodZoneView;
        BindView(room?.BuildIndicatorPivot, room?.BuildIndicatorScale);
    }

    public void ShowSpeed(int speed) { }

    /// <summary>
    /// Rounds to whole hundredths: 0.456 becomes 46 steps, so 0.46.
    /// </summary>
    public void ShowProgress(float progress) => _bar.Value = MathF.Round(progress * BarSteps) / BarSteps;

    public void ShowRemainingTime(float remainingTime)
    {
        // Rounding up keeps the last second in sight: 0.2 seconds left still reads as 1, and 0
        // comes only at the end.
        var seconds = (int)MathF.Ceiling(remainingTime);
        if (seconds != _shownSeconds)
        {
            _shownSeconds = seconds;
            _timeLeft.Text = seconds.ToShortReadableTime(_texts, 3, TIME_UNIT.SECOND, TIME_UNIT.DAY);
        }
    }
}
