using Billable.Engine.Injection;
using Billable.Engine.Tweens;
using Billable.Modules.TimedJobs;

namespace Billable.Firm.LiveOps.Ambulances;

/// <summary>The time that a vehicle is away: a job of its bay, with a dial over it.</summary>
public sealed class AmbulanceTravelSubController(AmbulanceController ambulance) : ITimedJobEventsListener
{
    private const int JobType = 0;

    [Inject]
    private readonly Tweener _tweener = null!;

    private TimedJobController? _job;

    /// <summary>0 while it pulls out or in.</summary>
    public float Progress => _job?.Progress ?? 0;

    public void StartTraveling()
    {
        var speed = ambulance.DataProvider.CreateTimedJobSpeedFactorService();
        _job = ambulance.Model.Parking.TimedJobs.CreateJobWithSpeedFactor(this, JobType, speed);
        _job.Start();
    }

    public void Dispose()
    {
        _job?.DespawnFromWorld();
        _job = null;
    }

    public void OnJobStarted(TimedJobController job)
    {
        if (ambulance.View is { } bay)
            job.SpawnInWorld().Position = bay.TimedJobPoint.Position;
    }

    public void OnJobProgress(TimedJobController job) { }

    public void OnJobFinished(TimedJobController job)
    {
        _job = null;
        ambulance.Comeback();
        job.RetireView(_tweener);
    }
}
