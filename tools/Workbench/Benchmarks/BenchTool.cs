using System.CommandLine;
using Billable.Engine.Desktop.Windowing;

namespace Workbench.Benchmarks;

/// <summary>Measures the game at its busiest, and reports each figure that is out of bounds.</summary>
public sealed class BenchTool : ITool
{
    // Memory comes first: what the others leave behind would count against it.
    private static readonly OrderedDictionary<string, Func<IEnumerable<Figure>>> Groups = new()
    {
        ["memory"] = MemoryBench.Run,
        ["rules"] = RulesBench.Run,
        ["walkers"] = WalkersBench.Run,
        ["drawing"] = DrawingBench.Run,
        ["pacing"] = PacingBench.Run,
        ["process"] = ProcessBench.Run,
    };

    public Command Describe()
    {
        var group = new Argument<string?>("GROUP") { Description = "Only these figures.", Arity = ArgumentArity.ZeroOrOne };
        group.AcceptOnlyFromAmong([.. Groups.Keys]);
        var command = new Command("bench", "Measures speed and memory. Use a Release build.") { group };
        command.SetAction(given => Findings.Report(Run(given.GetValue(group))));
        return command;
    }

    private static List<string> Run(string? only)
    {
        var findings = new List<string>();
        foreach (var (name, measure) in Groups.Where(group => only is null || group.Key == only))
        {
            try
            {
                foreach (var figure in measure())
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
        }

        return findings;
    }
}
