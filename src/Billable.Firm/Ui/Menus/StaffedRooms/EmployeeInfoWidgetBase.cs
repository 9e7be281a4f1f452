/*
 * Drives one numbered tile for a station: the worker's portrait, and either the progress of the
 * running job or the elements for an idle post. The subclass must set the parts before SetData,
 * which writes to the label and the slider at once. SetData does not refresh, so the caller
 * follows it with Refresh, and then calls Tick to move the progress and the time left.
 */
using System.Globalization;
using Billable.Engine.Injection;
using Billable.Engine.Localisation;
using Billable.Engine.Tree;
using Billable.Engine.Ui;
using Billable.Firm.Rooms;
using Billable.Firm.Rooms.StaffedRooms;
using Billable.Framework.Ui.Formatting;
using Billable.Modules.TimedJobs;

namespace Billable.Firm.Ui.Menus.StaffedRooms;

/// <summary>
/// The base of a numbered tile with a station's worker and the progress of their job. A subclass sets the parts.
/// The game does not use it.
/// </summary>
public abstract class EmployeeInfoWidgetBase : Component
{
    [Inject]
    private readonly Localizer _texts = null!;

    /// <summary>
    /// The seconds last written to the label; -1 means none yet.
    /// </summary>
    private int _shownSeconds = -1;

    protected ZodZoneController Station { get; private set; } = null!;
    protected Image Face { get; set; } = null!;
    protected Label NumberLabel { get; set; } = null!;
    protected Label TimeLeftLabel { get; set; } = null!;
    protected Slider Progress { get; set; } = null!;
    protected Component UnoccupiedElements { get; set; } = null!;
    protected Component InvestigatingElements { get; set; } = null!;

    /// <summary>The worker's running job, if any.</summary>
    protected abstract TimedJobController? Investigation { get; }

    protected abstract ZodZoneEmployeeSubController Employee { get; }

    protected abstract string SpritePrefix { get; }

    public abstract void Dispose();

    public void SetData(ZodZoneController station, int index)
    {
        Station = station;
        NumberLabel.Text = index.ToString(CultureInfo.InvariantCulture);
        Progress.Value = 0;
        SetDataInternal();
    }

    public void Refresh()
    {
        Node.Active = Station.IsBuilt;
        if (!Station.IsBuilt)
            return;

        // The visual id gets at least two digits, so id 7 gives the prefix followed by "07".
        Face.Sprite = Employee.AssociatedEmployee is { } worker
            ? $"{SpritePrefix}{worker.ZodModel.VisualId:00}"
            : "portrait_unknown";
        InvestigatingElements.Node.Active = Investigation is not null;
        UnoccupiedElements.Node.Active = Investigation is null;
    }

    public void Tick()
    {
        // When the job has ended since the last refresh, this refreshes once. That switches the
        // job's elements off, so later ticks return without work.
        if (Investigation is not { } job)
        {
            if (InvestigatingElements.Node.Active)
                Refresh();
            return;
        }

        Progress.Value = job.Progress;
        // Rounded up, so 2.6 seconds left reads as 3.
        var seconds = (int)MathF.Ceiling(job.Model.Duration - job.Model.TimeElapsed);
        // The text is formatted only when the whole second changes, not on each tick.
        if (seconds != _shownSeconds)
        {
            _shownSeconds = seconds;
            TimeLeftLabel.Text = seconds.ToShortReadableTime(_texts, 2, TIME_UNIT.SECOND, TIME_UNIT.HOUR);
        }
    }

    protected abstract void SetDataInternal();
}
