/*
 * Limits how often a video may shorten one wait, by two records keyed by progress id: the running
 * cooldown and the count of videos. StartCooldown adds to both, SimulationTick advances the
 * cooldowns, and OnJobFinished drops those that end, while the count stays. Limits, reductions and
 * cooldown lengths come from the config provider.
 */
using Billable.Engine.Diagnostics;
using Billable.Modules.TimedJobs;

namespace Billable.Firm.Progression.TimeReduction;

/// <summary>Counts the videos watched to shorten each build or investigation, and the cooldown between them.</summary>
public sealed class ProgressTimeReducerSystem(ProgressTimeReducerConfigProvider config, ITimedJobsSystem timedJobs)
    : ITimedJobEventsListener
{
    private readonly OrderedDictionary<string, TimedJobController> _cooldowns = [];
    /// <summary>
    /// Outlasts each cooldown, since the limit applies to the whole wait; only Dispose and loading
    /// replace it.
    /// </summary>
    private OrderedDictionary<string, int> _videosWatched = [];

    public void Initialize() => Dispose();

    public void Dispose()
    {
        _cooldowns.Clear();
        _videosWatched = [];
    }

    public int GetAdsLimit(int maxProgressTime) => config.GetAdsLimit(maxProgressTime);

    public int GetReductionTime(int timeRemaining) => config.GetReductionTime(timeRemaining);

    /// <summary>
    /// Rounds up, so that a running cooldown does not read 0 early: 30 seconds with 17.8 elapsed
    /// leaves 12.2 and gives 13. An id without a cooldown gives 0.
    /// </summary>
    public int GetRemainingCooldown(string progressId) =>
        _cooldowns.TryGetValue(progressId, out var job) ? (int)MathF.Ceiling(job.Model.Duration - job.Model.TimeElapsed) : 0;

    public int GetRemainingAds(string progressId, int maxProgressTime) =>
        GetAdsLimit(maxProgressTime) - _videosWatched.GetValueOrDefault(progressId);

    public void StartCooldown(string progressId, int maxProgressTime)
    {
        if (_cooldowns.ContainsKey(progressId))
        {
            Log.Error($"Trying to start alredy started cooldown with id {progressId}");
        }
        else if (GetRemainingAds(progressId, maxProgressTime) <= 0)
        {
            Log.Error("Trying to start a cooldown with a progressId that has no more ads available");
        }
        else
        {
            CreateCooldown(progressId, config.GetCooldown(maxProgressTime)).Start();
            _videosWatched[progressId] = _videosWatched.GetValueOrDefault(progressId) + 1;
        }
    }

    /// <summary>
    /// Ticks a copy of the list, because a job that finishes removes itself from the dictionary
    /// through OnJobFinished, which would break a direct enumeration.
    /// </summary>
    public void SimulationTick(float deltaTime) => _cooldowns.Values.ToList().ForEach(job => job.Tick(deltaTime));

    public ProgressTimeReducerPersistentData GeneratePersistentData() =>
        new()
        {
            Cooldowns = new(_cooldowns.Select(entry => KeyValuePair.Create(entry.Key, entry.Value.Save()))),
            CooldownsPerProgress = new(_videosWatched),
        };

    public void LoadPersistentData(ProgressTimeReducerPersistentData record)
    {
        // Cooldowns already elapsed in the save are left out, but their videos still count below.
        foreach (var (progressId, saved) in record.Cooldowns.Where(entry => entry.Value.TimeElapsed < entry.Value.Duration))
            CreateCooldown(progressId, saved.Duration).Load(saved);
        _videosWatched = new(record.CooldownsPerProgress);
    }

    void ITimedJobEventsListener.OnJobStarted(TimedJobController job) { }

    void ITimedJobEventsListener.OnJobProgress(TimedJobController job) { }

    void ITimedJobEventsListener.OnJobFinished(TimedJobController job)
    {
        // When no entry holds the job, the default pair has a null key and nothing is removed.
        if (_cooldowns.FirstOrDefault(entry => entry.Value == job).Key is { } progressId)
            _cooldowns.Remove(progressId);
    }

    private TimedJobController CreateCooldown(string progressId, float seconds)
    {
        var cooldown = timedJobs.Create(seconds, [], this);
        _cooldowns[progressId] = cooldown;
        return cooldown;
    }
}
