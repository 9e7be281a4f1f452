namespace Workbench.Benchmarks;

/// <summary>Another build of the game, if one was named, for the figures that mean little except on the same machine.</summary>
internal sealed class Baseline(string? workbench)
{
    public string? Workbench => workbench;

    /// <summary>Has the other build measure a group now, so that both builds meet the machine in the same state.</summary>
    public BenchRun? Measure(string group) => workbench is null ? null : BenchRun.Of(workbench, [group]);
}
