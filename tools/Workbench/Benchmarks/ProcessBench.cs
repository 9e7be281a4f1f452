using System.Diagnostics;
using Billable;
using Billable.Engine.Timing;
using Billable.Firm.Boot.Tasks;
using Billable.Simulation;

namespace Workbench.Benchmarks;

/// <summary>The real executable on a save of the busy firm: how soon it can be played, and what it costs out of sight.</summary>
internal static class ProcessBench
{
    private const int Starts = 3;

    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(30);
    private static readonly TimeSpan Watched = TimeSpan.FromSeconds(10);

    public static IEnumerable<Figure> Run()
    {
        var data = Directory.CreateTempSubdirectory("billable-");
        try
        {
            WriteSave(data.FullName);
            yield return new("minimised_cpu_percent", Launch(data.FullName, LoadOutOfSight), "%") { AtMost = 2 };
            var quickest = Enumerable.Range(0, Starts).Min(_ => Launch(data.FullName, SecondsRunning));
            yield return new("start_s", quickest, "s") { AtMost = 3 };
        }
        finally
        {
            data.Delete(recursive: true);
        }
    }

    private static void WriteSave(string data)
    {
        using var game = new SimulatedGame(data);
        game.WallClock.UtcNow = new SystemWallClock().UtcNow.AddHours(-1);
        _ = new BusyFirm(FirmDriver.Start(game));

        // Saved just now, so that no welcome menu stands before the HUD.
        game.WallClock.UtcNow = new SystemWallClock().UtcNow;
        game.Wait(1);
    }

    /// <summary>Starts the game, waits until it can be played, measures it and ends it.</summary>
    private static double Launch(string data, Func<Process, double> measure)
    {
        var log = Path.Combine(data, "logs", "game.log");
        if (File.Exists(log))
            File.Delete(log);
        using var game = Process.Start("dotnet", [Path.Combine(AppContext.BaseDirectory, "Billable.dll"), "--data-dir", data]);
        try
        {
            while (!File.Exists(log) || !ReadShared(log).Contains(TaskReportReady.Message))
            {
                if (game.WaitForExit(10) || SecondsRunning(game) > Patience.TotalSeconds)
                    throw new InvalidOperationException("The game did not get as far as its HUD.");
            }

            return measure(game);
        }
        finally
        {
            game.Kill();
            game.WaitForExit();
        }
    }

    private static string ReadShared(string path)
    {
        using var reader = new StreamReader(File.Open(path, FileMode.Open, FileAccess.Read, FileShare.ReadWrite));
        return reader.ReadToEnd();
    }

    private static double SecondsRunning(Process game) =>
        (new SystemWallClock().UtcNow - game.StartTime.ToUniversalTime()).TotalSeconds;

    private static double LoadOutOfSight(Process game)
    {
        // Unmapping is what a window manager does to minimise a window, and works where there is none.
        string[] search = ["search", "--all", "--onlyvisible", "--pid", $"{game.Id}", "--name", GameHost.Title];
        using (var hide = Process.Start("xdotool", [.. search, "windowunmap"]))
            hide.WaitForExit();

        // Until the runtime has finished optimising what start-up ran.
        game.WaitForExit(TimeSpan.FromSeconds(8));
        var before = game.TotalProcessorTime;
        game.WaitForExit(Watched);
        game.Refresh();
        return (game.TotalProcessorTime - before) / Watched * 100;
    }
}
