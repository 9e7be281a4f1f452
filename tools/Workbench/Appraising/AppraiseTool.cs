using System.CommandLine;
using System.Threading.Tasks;
using Billable.Simulation.Appraising;

namespace Workbench.Appraising;

/// <summary>The <c>appraise</c> verb: shows what the things that a player buys are worth to stored firms.</summary>
public sealed class AppraiseTool : ITool
{
    // Runs differ by some percent, whatever is in them.
    private const double LeastWorth = 0.02;

    public Command Describe()
    {
        var firms = new Argument<string[]>("FIRM")
        {
            Description = "A folder that soak has kept. With several, each thing need only pay for one of them.",
            Arity = ArgumentArity.OneOrMore,
        };
        var minutes = new Option<int>("--minutes") { Description = "The length of a run.", DefaultValueFactory = _ => 40 };
        var runs = new Option<int>("--runs") { Description = "Runs for each figure.", DefaultValueFactory = _ => 2 };
        var command = new Command("appraise", "Takes from stored firms one thing at a time, and shows how much less they earn.")
        {
            firms,
            minutes,
            runs,
        };
        command.SetAction(given =>
        {
            var folders = given.GetValue(firms)!;
            var results = Measure(folders, TimeSpan.FromMinutes(given.GetValue(minutes)), given.GetValue(runs));
            return Findings.Report(Trials.All.Where(trial => !IsWorthHaving(trial, folders, results)).Select(Describe));
        });
        return command;
    }

    private static string Describe(Trial trial) => $"Worth next to nothing to any of these firms: {trial.Name}";

    private static Dictionary<(string Folder, Condition), Result> Measure(string[] folders, TimeSpan duration, int runs)
    {
        var conditions = Trials.All.SelectMany(static trial => new[] { trial.With, trial.Without }).Distinct().ToList();
        var jobs =
            from condition in conditions
            from folder in folders
            from seed in Enumerable.Range(1, runs)
            select (folder, condition, seed);
        return jobs.AsParallel()
            .Select(job => (job.folder, job.condition, Result: new Appraiser(job.folder).Run(job.condition, duration, job.seed)))
            .ToLookup(run => (run.folder, run.condition), run => run.Result)
            .ToDictionary(
                group => group.Key,
                group => new Result(group.Average(run => run.Fees), group.First().Bottleneck.ToString())
            );
    }

    private static bool IsWorthHaving(Trial trial, string[] folders, Dictionary<(string, Condition), Result> results)
    {
        var worth = folders
            .Select(folder => 1 - (results[(folder, trial.Without)].Fees / results[(folder, trial.With)].Fees))
            .ToList();
        var figures = folders.Zip(worth, (folder, share) => $"{share, 8:P1} {results[(folder, trial.Without)].Bottleneck, -13}");
        Console.WriteLine($"{trial.Name, -28}{string.Concat(figures)}");
        return worth.Max() >= LeastWorth;
    }

    private sealed record Result(double Fees, string Bottleneck);
}
