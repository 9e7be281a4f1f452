namespace Billable.Modules.TimedJobs;

/// <summary>The registry of timed jobs. A new job waits until its owner starts or loads it, and leaves once finished.</summary>
public interface ITimedJobsSystem
{
    IEnumerable<TimedJobController> CurrentJobs { get; }

    void Initialize();

    /// <summary>Forgets every job without finishing it.</summary>
    void Dispose();

    void Tick(float deltaTime);

    TimedJobController Create(float duration, ITimedJobEffect[] effects, ITimedJobEventsListener listener);

    TimedJobController CreateWithSpeedFactor(
        float duration,
        ITimedJobEffect[] effects,
        ITimedJobSpeedFactorService speedFactorService,
        ITimedJobEventsListener listener);

    TimedJobController? Find(int id);

    List<TimedJobController> Find(Func<TimedJobController, bool> filter);
}
