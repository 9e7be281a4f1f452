using System.Diagnostics;

namespace Workbench.Benchmarks;

/// <summary>How long each of many runs of one piece of work took, in milliseconds.</summary>
internal sealed class Timings(double[] runs)
{
    public double Mean => runs.Average();

    public double Longest => runs.Max();

    /// <param name="before">Comes before each run, and is not timed.</param>
    public static Timings Of(int count, Action work, Action? before = null)
    {
        var runs = new double[count];
        foreach (ref var run in runs.AsSpan())
        {
            before?.Invoke();
            var start = Stopwatch.GetTimestamp();
            work();
            run = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        }

        return new Timings(runs);
    }

    public double Percentile(int percent) => runs.Order().ElementAt((runs.Length - 1) * percent / 100);
}
