/*
 * Gives jobs their ids, keeps them in order of creation and ticks them from a copy of the list.
 * Create and CreateWithSpeedFactor build a job through the two factories and store it without
 * starting it. Tick runs the jobs first and clears out the finished ones afterwards, including
 * those finished outside a tick. Listeners may therefore create, cancel or drop jobs while a tick
 * is under way.
 */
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
        ITimedJobEventsListener listener
    );

    TimedJobController? Find(int id);

    List<TimedJobController> Find(Func<TimedJobController, bool> filter);
}

/// <inheritdoc cref="ITimedJobsSystem"/>
public sealed class TimedJobsSystem(ITimedJobModelFactory modelFactory, ITimedJobControllerFactory controllerFactory)
    : ITimedJobsSystem
{
    private readonly OrderedDictionary<int, TimedJobController> _jobs = [];
    private readonly List<TimedJobController> _ticking = [];
    private int _lastGeneratedId;

    /// <summary>
    /// A live view of the registry. Code that adds or removes jobs while looping should take the
    /// list that Find returns.
    /// </summary>
    public IEnumerable<TimedJobController> CurrentJobs => _jobs.Values;

    public void Initialize() { }

    public void Dispose()
    {
        _jobs.Clear();
        _ticking.Clear();
    }

    public void Tick(float deltaTime)
    {
        // Listeners create and remove jobs as they hear of others; a new one is first ticked in the next frame.
        _ticking.Clear();
        _ticking.AddRange(_jobs.Values);
        // An index loop, because a listener may call Dispose, which empties this list; a foreach
        // would throw, while this one just ends.
        for (var i = 0; i < _ticking.Count; i++)
        {
            // Skips a job that an earlier listener in this tick has removed.
            if (_jobs.ContainsKey(_ticking[i].Model.Id))
                _ticking[i].Tick(deltaTime);
        }

        foreach (var job in _ticking)
        {
            // Checked after all ticks, so a job that its listener restarted on finishing is no
            // longer marked finished and stays.
            if (job.IsFinished)
                Remove(job.Model.Id);
        }
    }

    public TimedJobController Create(float duration, ITimedJobEffect[] effects, ITimedJobEventsListener listener) =>
        CreateWithSpeedFactor(duration, effects, new TimedJobSpeedFactorDefaultService(), listener);

    public TimedJobController CreateWithSpeedFactor(
        float duration,
        ITimedJobEffect[] effects,
        ITimedJobSpeedFactorService speedFactorService,
        ITimedJobEventsListener listener
    )
    {
        var id = GenerateUniqueId();
        var job = controllerFactory.Create(modelFactory.Create(id, duration, effects), speedFactorService, listener);
        // Stored only once both factories have succeeded, so a failed creation uses up no id.
        // Dispose does not reset it.
        _lastGeneratedId = id;
        _jobs.Add(id, job);
        return job;
    }

    public TimedJobController? Find(int id) => _jobs.GetValueOrDefault(id);

    public List<TimedJobController> Find(Func<TimedJobController, bool> filter) => [.. _jobs.Values.Where(filter)];

    /// <summary>
    /// Only looks ahead: repeated calls give the same number until a job is created.
    /// </summary>
    public int GenerateUniqueId() => _lastGeneratedId + 1;

    public void Remove(int id) => _jobs.Remove(id);
}
