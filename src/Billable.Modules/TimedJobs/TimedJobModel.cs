namespace Billable.Modules.TimedJobs;

/// <summary>The live state of a timed job. Times are seconds of work at normal speed.</summary>
public sealed class TimedJobModel(int id, float duration, ITimedJobEffect[] effects)
{
    public const float DEFAULT_SPEED_FACTOR = 1f;

    public int Id => id;

    public float Duration => duration;

    public ITimedJobEffect[] Effects => effects;

    public float TimeElapsed { get; set; }

    /// <summary>Only carried through saves: the job's pace comes from its speed factor service.</summary>
    public float SpeedFactor { get; set; } = DEFAULT_SPEED_FACTOR;
}
