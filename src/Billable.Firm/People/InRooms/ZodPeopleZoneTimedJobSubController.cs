using Billable.Engine.Injection;
using Billable.Engine.Tweens;
using Billable.Modules.TimedJobs;

namespace Billable.Firm.People.InRooms;

/// <summary>The room job that a person works on: its dial follows them, and their behaviour hears it start and end.</summary>
public sealed class ZodPeopleZoneTimedJobSubController(ZodPeopleController person) : ITimedJobEventsListener
{
    public const string JobStartedEvent = "JOB_STARTED";
    public const string JobFinishedEvent = "JOB_FINISHED";

    [Inject]
    private readonly Tweener _tweener = null!;

    private bool _isCancelling;

    public TimedJobController? CurrentJob { get; private set; }

    /// <summary>Ends the job without the behaviour hearing of it.</summary>
    public void CancelCurrentJob()
    {
        _isCancelling = true;
        CurrentJob?.Finish();
        _isCancelling = false;
    }

    public void Dispose()
    {
        CurrentJob?.Finish();
        CurrentJob = null;
    }

    public void OnJobStarted(TimedJobController job)
    {
        CurrentJob = job;
        var view = job.View ?? job.SpawnInWorld();
        OnJobProgress(job);
        view.ShowStart();
        person.SendEvent(JobStartedEvent);
    }

    public void OnJobProgress(TimedJobController job)
    {
        if (person.View is { } body)
            job.View?.Position = body.Position;
    }

    public void OnJobFinished(TimedJobController job)
    {
        job.RetireView(_tweener);
        CurrentJob = null;
        if (!_isCancelling)
            person.SendEvent(JobFinishedEvent);
    }
}
