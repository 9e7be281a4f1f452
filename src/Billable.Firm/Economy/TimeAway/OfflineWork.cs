namespace Billable.Firm.Economy.TimeAway;

/// <summary>Shares the time away among jobs of one kind: builds, or research.</summary>
public static class OfflineWork
{
    /// <summary>
    /// Every staffed job gets the whole time. Workers who finish early then take over the paused jobs, longest free first.
    /// </summary>
    public static void Advance<T>(
        IReadOnlyList<T> jobs,
        int seconds,
        Func<T, bool> isPaused,
        Func<T, float> remaining,
        Action<T, float> advance
    )
    {
        var byPause = jobs.ToLookup(isPaused);
        var freed = new List<float>();
        foreach (var job in byPause[false])
        {
            if (remaining(job) is > 0 and var left && seconds > left)
                freed.Add(MathF.Round(seconds - left));
            advance(job, seconds);
        }

        var slices = new Queue<float>(freed.Where(slice => slice > 0).OrderDescending());
        foreach (var job in byPause[true])
        {
            while (MathF.Round(remaining(job)) > 0 && slices.TryDequeue(out var slice))
                advance(job, slice);
        }
    }
}
