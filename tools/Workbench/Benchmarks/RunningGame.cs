using System.Diagnostics;
using Billable;
using Billable.Engine.Timing;
using Billable.Firm.Boot.Tasks;
using Billable.Simulation;

namespace Workbench.Benchmarks;

/// <summary>The real executable in a process of its own, from the moment at which it can be played.</summary>
internal sealed class RunningGame : IDisposable
{
    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(30);

    // The Workbench has a copy of the game next to it, but only the game's own build is compiled in advance.
    private static readonly string Program = Path.Combine(
        AppContext.BaseDirectory,
        "../../Billable",
        new DirectoryInfo(AppContext.BaseDirectory).Name,
        "Billable.dll"
    );

    private readonly Process _process;

    public RunningGame(string data)
    {
        var log = Path.Combine(data, "logs", "game.log");
        if (File.Exists(log))
            File.Delete(log);
        _process = Process.Start("dotnet", [Program, "--data-dir", data]);
        while (!File.Exists(log) || !ReadShared(log).Contains(TaskReportReady.Message))
        {
            if (_process.WaitForExit(10) || Age > Patience)
            {
                Dispose();
                throw new InvalidOperationException("The game did not get as far as its HUD.");
            }
        }
    }

    public TimeSpan Age => new SystemWallClock().UtcNow - _process.StartTime.ToUniversalTime();

    public long ResidentBytes
    {
        get
        {
            _process.Refresh();
            return _process.WorkingSet64;
        }
    }

    /// <summary>Leaves a save of the busy firm in a data folder.</summary>
    public static void WriteSave(string data, Action<BusyFirm>? arrange = null)
    {
        using var game = new SimulatedGame(data);
        game.WallClock.UtcNow = new SystemWallClock().UtcNow.AddHours(-1);
        var busy = new BusyFirm(FirmDriver.Start(game));
        arrange?.Invoke(busy);

        // Saved just now, so that no welcome menu stands before the HUD.
        game.WallClock.UtcNow = new SystemWallClock().UtcNow;
        game.Wait(1);
    }

    public void Wait(double seconds)
    {
        if (_process.WaitForExit(TimeSpan.FromSeconds(seconds)))
            throw new InvalidOperationException("The game ended by itself.");
    }

    /// <summary>The cores that it keeps busy over the next seconds.</summary>
    public double Load(double seconds)
    {
        _process.Refresh();
        var before = _process.TotalProcessorTime;
        Wait(seconds);
        _process.Refresh();
        return (_process.TotalProcessorTime - before).TotalSeconds / seconds;
    }

    public void Focus() => OnWindow("windowfocus", "--sync");

    public void PressEscape() => OnWindow("windowfocus", "--sync", "key", "--window", "0", "Escape");

    /// <summary>Gives the keyboard to the desktop behind the window.</summary>
    public void Unfocus() => OnWindow("search", "--maxdepth", "0", "--name", "", "windowfocus");

    // Unmapping is what a window manager does to minimise a window, and works where there is none.
    public void Minimise() => OnWindow("windowunmap");

    public void Dispose()
    {
        _process.Kill();
        _process.WaitForExit();
        _process.Dispose();
    }

    private static string ReadShared(string path)
    {
        using var reader = new StreamReader(File.Open(path, FileMode.Open, FileAccess.Read, FileShare.ReadWrite));
        return reader.ReadToEnd();
    }

    private static void Xdotool(params string[] arguments)
    {
        using var tool = Process.Start("xdotool", arguments);
        tool.WaitForExit();
        if (tool.ExitCode != 0)
            throw new InvalidOperationException($"xdotool {string.Join(' ', arguments)} failed.");
    }

    private void OnWindow(params string[] command) =>
        Xdotool(["search", "--all", "--onlyvisible", "--pid", $"{_process.Id}", "--name", GameHost.Title, .. command]);
}
