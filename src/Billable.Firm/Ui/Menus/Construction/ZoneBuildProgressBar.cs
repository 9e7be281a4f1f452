/*
 * Shows a room's build as a filled bar and a time text. SetZone stores the controller that both
 * are read from, so until then the bar stands at zero with an empty text.
 */
using Billable.Engine.Injection;
using Billable.Engine.Localisation;
using Billable.Firm.Ui.Kit;
using Billable.Framework.Ui.Formatting;
using Billable.Modules.Zones;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Ui.Menus.Construction;

/// <summary>A room's running build; without one, an empty bar with the length of the next.</summary>
public sealed class ZoneBuildProgressBar : ProgressBarWidgetBase
{
    private const int TimeUnits = 3;

    [Inject]
    private readonly Localizer _texts = null!;

    private ZoneController? _zone;
    private (int Seconds, string Text)? _written;

    public static ZoneBuildProgressBar Build()
    {
        var bar = new ZoneBuildProgressBar();
        return (bar.Slider = ProgressBar(Theme.Gold, bar.TimeLabel = Tag())).As(bar);
    }

    public void SetZone(ZoneController zone)
    {
        _zone = zone;
        _written = null;
        Refresh();
    }

    public void Refresh() => Tick(0);

    protected override float GetProgress() => _zone is { Build.IsBuilding: true } ? _zone.Build.Progress : 0;

    protected override string GetTimeLeftString()
    {
        if (_zone is not { Build: var build, Model: var model })
            return "";
        // Rounded up, so 0.2 seconds left still reads as 1. An idle room at level 3 shows the
        // build duration of level 4.
        var seconds = (int)MathF.Ceiling(build.IsBuilding ? build.RemainingTime : model.GetBuildDuration(model.Level + 1));
        // The text is formatted again only when the whole second changes: 12.7 and 12.1 both give
        // 13 and reuse the string. A null _written never equals a number, so the first call after
        // SetZone formats.
        if (_written?.Seconds != seconds)
            _written = (seconds, seconds.ToShortReadableTime(_texts, TimeUnits));
        return _written.Value.Text;
    }
}
