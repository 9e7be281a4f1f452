/*
 * Stands between the jobs system and those who want work done in a zone. The creating overloads
 * lead to the last CreateJobWithSpeedFactor, which names this object as the job's listener and
 * records the caller's listener under the job's id. Start and finish reports go to the zone's view
 * first and then to that listener; progress goes to the listener alone. Finishing a job removes
 * its entry.
 */
using Billable.Engine.Diagnostics;
using Billable.Engine.Injection;
using Billable.Modules.TimedJobs;

namespace Billable.Modules.Zones;

/// <summary>Makes a zone's jobs, unstarted, and passes their reports to the zone's view and to whoever asked for each.</summary>
public sealed class ZoneTimedJobsSubController(ZoneController zone) : ZoneSubController(zone), ITimedJobEventsListener
{
    [Inject]
    private readonly ITimedJobsSystem _jobsSystem = null!;

    [Inject]
    private readonly IZoneTimedJobEffectsService _effectsService = null!;

    [Inject(Optional = true)]
    private readonly ITimedJobDurationProvider? _optionalJobDurationProvider = null;

    /// <summary>
    /// Keyed by job id with one listener each; registering a job again replaces the earlier
    /// listener.
    /// </summary>
    private readonly Dictionary<int, ITimedJobEventsListener> _listenersByJob = [];

    /// <summary>Running jobs go on, but their reports reach only the view.</summary>
    public void Dispose() => _listenersByJob.Clear();

    /// <summary>
    /// Zero at level 0 or with an empty list; levels past the end of the list repeat its last
    /// duration.
    /// </summary>
    public float GetZoneJobDuration() => Zone.Model.GetJobDuration(Zone.Model.Level);

    public ITimedJobEffect[] CreateJobEffects() => _effectsService.CreateEffects(Zone);

    public TimedJobController CreateJob(ITimedJobEventsListener listener) =>
        CreateJob(listener, GetZoneJobDuration(), CreateJobEffects());

    public TimedJobController CreateJob(ITimedJobEventsListener listener, int type) =>
        CreateJobWithSpeedFactor(listener, type, new TimedJobSpeedFactorDefaultService());

    public TimedJobController CreateJob(ITimedJobEventsListener listener, float duration, ITimedJobEffect[] effects) =>
        CreateJobWithSpeedFactor(listener, duration, effects, new TimedJobSpeedFactorDefaultService());

    public TimedJobController CreateJobWithSpeedFactor(
        ITimedJobEventsListener listener,
        int type,
        ITimedJobSpeedFactorService speedFactorService
    )
    {
        // A duration for a type can come only from the game's provider. Without one, the job takes
        // the duration of the zone's level and the type plays no part.
        if (_optionalJobDurationProvider is { } durations)
            return CreateJobWithSpeedFactor(
                listener,
                durations.GetJobDuration(Zone, type),
                CreateJobEffects(),
                speedFactorService
            );
        Log.Error("The optionalJobDurationProvider hasn't been injected. Using the default job creator.");
        return CreateJob(listener);
    }

    public TimedJobController CreateJobWithSpeedFactor(
        ITimedJobEventsListener listener,
        float duration,
        ITimedJobEffect[] effects,
        ITimedJobSpeedFactorService speedFactorService
    )
    {
        var job = _jobsSystem.CreateWithSpeedFactor(duration, effects, speedFactorService, this);
        // The id is known only once the job exists, so registering follows creation. Callers start
        // the job afterwards; a report sent before this line would find no listener.
        RegisterJob(job, listener);
        return job;
    }

    public void RegisterJob(TimedJobController job, ITimedJobEventsListener listener) => _listenersByJob[job.Model.Id] = listener;

    public void UnregisterJob(TimedJobController job) => _listenersByJob.Remove(job.Model.Id);

    public ITimedJobEventsListener? FindListener(int jobId) => _listenersByJob.GetValueOrDefault(jobId);

    public void OnJobStarted(TimedJobController job)
    {
        Zone.BaseView?.OnUseStarted();
        // No listener is found once the job has been unregistered or the zone disposed, and the
        // report then ends at the view.
        FindListener(job.Model.Id)?.OnJobStarted(job);
    }

    public void OnJobProgress(TimedJobController job) => FindListener(job.Model.Id)?.OnJobProgress(job);

    public void OnJobFinished(TimedJobController job)
    {
        Zone.BaseView?.OnUseFinished();
        FindListener(job.Model.Id)?.OnJobFinished(job);
        // Last, because the line above needs the entry to deliver the report; without this step
        // finished jobs would pile up in the dictionary.
        UnregisterJob(job);
    }
}
