using System.Numerics;

namespace Billable.Modules.TimedJobs;

/// <summary>The owner of a job. A cancelled job also reports finished, with less time elapsed than its duration.</summary>
public interface ITimedJobEventsListener
{
    void OnJobStarted(TimedJobController job);

    void OnJobProgress(TimedJobController job);

    void OnJobFinished(TimedJobController job);
}

/// <summary>How fast a job runs; asked on every tick.</summary>
public interface ITimedJobSpeedFactorService
{
    float GetSpeedFactor();
}

/// <summary>Something that follows a job from its start to its end.</summary>
public interface ITimedJobEffect
{
    void MergeEffect(ITimedJobEffect effect);

    void Start();

    void Apply(float progress);

    void Finish();
}

/// <summary>A job's progress, shown in the world.</summary>
public interface ITimedJobView
{
    Vector3 Position { get; set; }

    void ShowStart();

    void ShowProgress(float progress);

    void ShowFinish();
}

/// <summary>Hands out and takes back progress views.</summary>
public interface ITimedJobViewsPool
{
    ITimedJobView Spawn();

    void Despawn(ITimedJobView? view);
}

/// <summary>Lets a game supply its own job models.</summary>
public interface ITimedJobModelFactory
{
    TimedJobModel Create(int id, float duration, ITimedJobEffect[] effects);
}

/// <summary>Lets a game supply its own job controllers.</summary>
public interface ITimedJobControllerFactory
{
    TimedJobController Create(
        TimedJobModel model,
        ITimedJobSpeedFactorService speedFactorService,
        ITimedJobEventsListener listener
    );
}
