/*
 * Writes one save into a temporary folder, starts the game on it three times in a row and yields a
 * single figure, set against the baseline's own measurement. The folder is deleted once the
 * enumeration ends.
 */
namespace Workbench.Benchmarks;

/// <summary>The real executable on a save of the busy firm: how soon it can be played.</summary>
internal static class ProcessBench
{
    private const int Starts = 3;

    public static IEnumerable<Figure> Run(Baseline baseline)
    {
        var other = baseline.Measure("process");
        var data = Directory.CreateTempSubdirectory("billable-");
        try
        {
            RunningGame.WriteSave(data.FullName);
            // The quickest counts, because other work on the machine can only lengthen a start.
            var quickest = Enumerable.Range(0, Starts).Min(_ => SecondsToStart(data.FullName));
            yield return new Figure("start_s", quickest, "s").Against(other, atMost: 0.8);
        }
        finally
        {
            data.Delete(recursive: true);
        }
    }

    private static double SecondsToStart(string data)
    {
        using var game = new RunningGame(data);
        return game.Age.TotalSeconds;
    }
}
