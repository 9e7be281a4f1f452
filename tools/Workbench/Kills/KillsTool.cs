/*
 * Runs the game as a child process, kills it after a random delay and starts it again on the same
 * folder. Run splits the kills over folders, Torment picks the moments for one folder, and Kill
 * handles a single life. What a victim prints goes line by line to the folder's Ledger, which
 * compares each start with what was said before the kill. The counters and the last start time are
 * shared by all folders of a run.
 */
using System.CommandLine;
using System.Diagnostics;
using Billable.Engine.Timing;

namespace Workbench.Kills;

/// <summary>Kills a busy game at random moments, and checks what each next start finds.</summary>
public sealed class KillsTool : ITool
{
    /// <summary>Then a new folder is begun, so that first starts are killed too and the gems never run out.</summary>
    private const int KillsPerFolder = 10;

    private const int LongestPlayMilliseconds = 2000;

    /// <summary>Long enough for the welcome menu.</summary>
    private const int SecondsBetweenLives = 200;
    private static readonly TimeSpan StartLimit = TimeSpan.FromSeconds(90);

    /// <summary>
    /// A first guess, replaced in Kill by measured starts, so that early kills spread over the real
    /// length of a start.
    /// </summary>
    private TimeSpan _lastStart = TimeSpan.FromSeconds(2);
    private int _whileStarting;
    private int _whileWriting;

    public Command Describe()
    {
        var count = new Option<int>("--count") { Description = "How many kills.", DefaultValueFactory = _ => 100 };
        var seed = new Option<int>("--seed") { Description = "Seeds the moments.", DefaultValueFactory = _ => 1 };
        var command = new Command("kills", "Kills the game's process again and again, and checks that nothing is lost.")
        {
            count,
            seed,
        };
        command.SetAction(given => Run(given.GetValue(count), new Dice(given.GetValue(seed))));
        return command;
    }

    private int Run(int count, Dice dice)
    {
        // 25 kills make folders of 10, 10 and 5. The list is needed: the ledgers are read several
        // times below, and a lazy query would do the killing again each time.
        var ledgers = Enumerable.Range(0, count).Chunk(KillsPerFolder).Select(kills => Torment(kills.Length, dice)).ToList();
        Console.WriteLine(
            $"{count} kills: {_whileStarting} during start-up, {_whileWriting} with a file half written. "
                + $"{ledgers.Sum(ledger => ledger.Purchases)} purchases, {ledgers.Sum(ledger => ledger.GemsLostInFlight)} lost in flight; "
                + $"{ledgers.Sum(ledger => ledger.Prizes)} prizes."
        );
        return Findings.Report(ledgers.SelectMany(ledger => ledger.Findings));
    }

    private Ledger Torment(int kills, Dice dice)
    {
        var folder = Directory.CreateTempSubdirectory("billable-");
        var ledger = new Ledger();
        for (var i = 0; i < kills; i++)
        {
            var isEarly = dice.Chance(0.25);
            // An early kill counts from the process's start, a later one from its ready line. A
            // draw of 0.5 means 1 s into a start guessed at 2 s, or 1 s into play.
            var delay = dice.Value() * (isEarly ? _lastStart : TimeSpan.FromMilliseconds(LongestPlayMilliseconds));
            var started = new SystemWallClock().UtcNow;
            if (!Kill(folder, ledger, life: i, isEarly ? null : Ledger.Ready, delay))
                _whileStarting++;
            // Only files written since this start count, so a leftover of an earlier kill is not
            // counted again.
            if (
                folder
                    .EnumerateFiles("*", SearchOption.AllDirectories)
                    .Any(file => IsHalfWritten(file) && file.LastWriteTimeUtc > started)
            )
                _whileWriting++;
        }

        // One more start, to judge the last kill.
        Kill(folder, ledger, life: kills, Ledger.Worth, TimeSpan.Zero);
        // The start above waits for the worth line rather than ready, since the gems are audited
        // only on that line.
        folder.Delete(recursive: true);
        return ledger;

        static bool IsHalfWritten(FileInfo file) => file.Extension is ".tmp" or ".db-journal";
    }

    /// <summary>Starts a victim and kills it. Says whether it had got as far as saving.</summary>
    /// <param name="awaited">The delay counts from when the victim has said this; with none, from its start.</param>
    private bool Kill(DirectoryInfo folder, Ledger ledger, int life, string? awaited, TimeSpan delay)
    {
        var age = Stopwatch.StartNew();
        var arguments = new[]
        {
            typeof(KillsTool).Assembly.Location,
            VictimTool.Verb,
            folder.FullName,
            $"{life * SecondsBetweenLives}",
        };
        using var ready = new ManualResetEventSlim();
        using var victim = Process.Start(new ProcessStartInfo("dotnet", arguments) { RedirectStandardOutput = true })!;
        victim.OutputDataReceived += (_, output) =>
        {
            if (output.Data is not { } line)
                return;
            ledger.Hear(line);
            if (line.StartsWith(awaited ?? Ledger.Ready, StringComparison.Ordinal))
                ready.Set();
        };
        victim.BeginOutputReadLine();

        if (awaited is not null && ready.Wait(StartLimit))
            _lastStart = age.Elapsed;
        // Serves as the delay, and tells an exit of the victim's own from the kill that follows.
        var endedByItself = victim.WaitForExit(delay);
        victim.Kill();
        // Without a time limit this also waits until the redirected output is read to its end, so
        // the ledger has heard this life out before the next begins.
        victim.WaitForExit();

        if (endedByItself)
            ledger.Findings.Add($"The game ended by itself, with code {victim.ExitCode}.");
        else if (awaited is not null && !ready.IsSet)
            ledger.Findings.Add($"The game did not start within {StartLimit.TotalSeconds} s.");
        return ready.IsSet;
    }
}
