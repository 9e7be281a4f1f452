using Billable.Engine.Injection;
using Billable.Engine.Tweens;
using Billable.Modules.TimedJobs;

namespace Billable.Modules.People;

/// <summary>
/// A job that a person works on, with its progress view following the person. Create the job with this as its listener.
/// </summary>
public sealed class PeopleTimedJobSubController(PeopleController person) : ITimedJobEventsListener
{
    [Inject]
    private readonly Tweener _tweener = null!;

    public TimedJobController? CurrentJob { get; private set; }

    public bool IsWorkingOnJob => CurrentJob is { IsFinished: false };

    public void Dispose() => CurrentJob = null;

    /// <summary>For the job's owner to call; the person's own tick does not.</summary>
    public void Tick(float deltaTime) => CurrentJob?.Tick(deltaTime);

    public void StartJob(TimedJobController job)
    {
        CurrentJob = job;
        job.Start();
    }

    public void FinishJob() => CurrentJob?.Finish();

    public void OnJobStarted(TimedJobController job)
    {
        // A job that starts over keeps its view; a second one would never go back to the pool.
        var view = job.View ?? job.SpawnInWorld();
        OnJobProgress(job);
        view.ShowStart();
    }

    public void OnJobProgress(TimedJobController job)
    {
        if (person.BaseView is { } body)
            job.View?.Position = body.Position;
    }

    public void OnJobFinished(TimedJobController job)
    {
        if (job.View is null)
            return;
        job.RetireView(_tweener);
        if (CurrentJob == job)
            CurrentJob = null;
    }
}
