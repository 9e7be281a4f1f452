/*
 * Runs stored firms with and without each thing, and prints the share of fees lost without it
 * beside the bottleneck that then shows. Describe declares the arguments and hands their parsed
 * values to Appraise. Run simulates each pairing of condition, firm and seed up front, and
 * Appraise then only looks the results up, printing a row for each trial with a pair of columns
 * for each firm.
 */
using System.CommandLine;
using Billable.Simulation.Appraising;

namespace Workbench.Appraising;

/// <summary>The <c>appraise</c> verb: shows what the things that a player buys are worth to stored firms.</summary>
public sealed class AppraiseTool : ITool
{
    public Command Describe()
    {
        var firms = new Argument<DirectoryInfo[]>("FIRM")
        {
            Description = "A folder that soak has kept. Each thing need only pay at one age.",
            Arity = ArgumentArity.OneOrMore,
        }.AcceptExistingOnly();
        var minutes = new Option<int>("--minutes") { Description = "The length of a run.", DefaultValueFactory = _ => 40 };
        var runs = new Option<int>("--runs") { Description = "Runs for each figure.", DefaultValueFactory = _ => 2 };
        var only = new Option<string>("--only")
        {
            Description = "A part of the names to look at.",
            DefaultValueFactory = _ => "",
        };
        var command = new Command(
            "appraise",
            "Shows how much less a firm earns without each thing, and what it then runs short of."
        )
        {
            firms,
            minutes,
            runs,
            only,
        };
        // The filter on names is case-sensitive. The handler returns no exit code, so a thing that
        // proves worthless is shown but does not fail the command.
        command.SetAction(given =>
            Appraise(
                Array.ConvertAll(given.GetValue(firms)!, static firm => firm.FullName),
                Trials.All.Where(trial => trial.Name.Contains(given.GetValue(only)!)).ToList(),
                TimeSpan.FromMinutes(given.GetValue(minutes)),
                given.GetValue(runs)
            )
        );
        return command;
    }

    private static void Appraise(string[] firms, List<Trial> trials, TimeSpan duration, int runs)
    {
        var results = Run(firms, trials, duration, runs);
        foreach (var trial in trials)
        {
            // Fees of 200 with the thing and 150 without it give 1 - 150 / 200, or 25%. The share
            // is negative where the firm earns more without it.
            var worth = Array.ConvertAll(firms, firm => 1 - (Fees(firm, trial.Without) / Fees(firm, trial.With)));
            // Taken from the run with seed 1 alone, whereas the fees are averaged over all seeds.
            var shortOf = Array.ConvertAll(firms, firm => results[(firm, trial.Without)].First().Bottleneck);
            var figures = worth.Zip(shortOf, static (share, bottleneck) => $"{share, 8:P1} {bottleneck, -13}");
            Console.WriteLine($"{trial.Name, -27}{string.Concat(figures)}");
        }

        double Fees(string firm, Condition condition) => results[(firm, condition)].Average(static run => run.Fees);
    }

    private static ILookup<(string Firm, Condition Condition), Earnings> Run(
        string[] firms,
        List<Trial> trials,
        TimeSpan duration,
        int runs
    )
    {
        // Trials that share a condition share its runs: three trials with the same With need four
        // conditions, not six. Both this and the lookup rely on equal conditions comparing as
        // equal. There must be at least one seed, since First and Average throw on an empty group.
        var jobs =
            from condition in trials.SelectMany(static trial => new[] { trial.With, trial.Without }).Distinct()
            from firm in firms
            from seed in Enumerable.Range(1, runs)
            select (firm, condition, seed);
        // The runs may finish in any order, so AsOrdered is what keeps seed 1 first in its group.
        return jobs.AsParallel()
            .AsOrdered()
            .Select(job => (Key: (job.firm, job.condition), Run: new Appraiser(job.firm).Run(job.condition, duration, job.seed)))
            .ToLookup(static job => job.Key, static job => job.Run);
    }
}
