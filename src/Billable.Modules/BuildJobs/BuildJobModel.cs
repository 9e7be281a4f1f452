namespace Billable.Modules.BuildJobs;

/// <summary>The live state of a build. Times are seconds of work at speed factor 1.</summary>
public sealed class BuildJobModel(IReadOnlyList<float> speedFactors, float duration)
{
    /// <summary>One for each speed level.</summary>
    public IReadOnlyList<float> SpeedFactors => speedFactors;

    public float Duration => duration;

    // A float stops growing by a frame's time after some days of work, and drifts by percents within hours.
    public double TimeElapsed { get; set; }

    public int SpeedLevel { get; set; }
}
