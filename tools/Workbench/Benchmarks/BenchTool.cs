/*
 * Runs groups of measurements, prints their figures and reports those that miss their bounds. With
 * a group named, Run measures it in this process. With none, RunEachAlone starts this same
 * assembly once for each group, and each child then takes the first path. A Baseline carries the
 * other build, if any, to the groups that compare themselves with it.
 */
using System.CommandLine;
using Billable.Engine.Desktop.Windowing;

namespace Workbench.Benchmarks;

/// <summary>Measures the game at its busiest, and reports each figure that is out of bounds.</summary>
public sealed class BenchTool : ITool
{
    /// <summary>
    /// The keys are the names that the command line accepts, and their order is the order in which
    /// the groups run.
    /// </summary>
    private static readonly OrderedDictionary<string, Func<Baseline, IEnumerable<Figure>>> Groups = new()
    {
        ["rules"] = _ => RulesBench.Run(),
        ["walkers"] = _ => WalkersBench.Run(),
        ["drawing"] = DrawingBench.Run,
        ["menus"] = _ => MenusBench.Run(),
        ["pacing"] = _ => PacingBench.Run(),
        ["process"] = ProcessBench.Run,
        ["idle"] = _ => IdleBench.Run(),
    };

    public Command Describe()
    {
        var group = new Argument<string?>("GROUP") { Description = "Only these figures.", Arity = ArgumentArity.ZeroOrOne };
        group.AcceptOnlyFromAmong([.. Groups.Keys]);
        var against = new Option<FileInfo>("--against")
        {
            Description = "The Workbench.dll of the build to compare with. The two are run in turn.",
            HelpName = "FILE",
        };
        against.AcceptExistingOnly();
        var command = new Command("bench", "Measures speed and memory. Use a Release build.") { group, against };
        command.SetAction(given =>
        {
            var baseline = new Baseline(given.GetValue(against)?.FullName);
            // Naming the group is what ends the recursion: a child without a name would start
            // children of its own.
            return given.GetValue(group) is { } name ? Findings.Report(Run(name, baseline)) : RunEachAlone(baseline);
        });
        return command;
    }

    // A process for each, or a group would find code already compiled and memory already taken by those before it.
    private static int RunEachAlone(Baseline baseline)
    {
        string[] options = baseline.Workbench is { } other ? ["--against", other] : [];
        var findings = new List<string>();
        foreach (var name in Groups.Keys)
        {
            // The other build is passed on rather than run here, so each child measures it right
            // beside its own group.
            var run = BenchRun.Of(typeof(BenchTool).Assembly.Location, [name, .. options]);
            foreach (var line in run.FigureLines)
                Console.WriteLine(line);
            // A child's missed bounds reach this process only as remarks, since its figure lines
            // have been printed above.
            if (run.HasFailed)
                findings.Add($"{name}: {run.Remarks}");
        }

        return Findings.Report(findings);
    }

    private static List<string> Run(string name, Baseline baseline)
    {
        var findings = new List<string>();
        try
        {
            // Figures come lazily, so each is printed as soon as it is measured, and those before
            // a display failure are kept.
            foreach (var figure in Groups[name](baseline))
            {
                Console.WriteLine(figure);
                if (figure.Miss is { } miss)
                    findings.Add(miss);
            }
        }
        catch (DisplayException error)
        {
            findings.Add($"The {name} figures need a window: {error.Message}.");
        }

        return findings;
    }
}
