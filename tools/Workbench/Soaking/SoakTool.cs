/*
 * Turns command-line options into one call of Soak.Run and hands its result to Findings.Report.
 * Describe only builds the command; the soak starts when the parsed command is invoked and its
 * action runs.
 */
using System.CommandLine;
using Billable.Simulation.Soaking;

namespace Workbench.Soaking;

/// <summary>The <c>soak</c> verb: lets a bot play, and reports what it found.</summary>
public sealed class SoakTool : ITool
{
    public Command Describe()
    {
        var style = new Option<SoakStyle>("--style") { Description = "How the bot plays." };
        // Fractions are accepted, as the value goes through TimeSpan.FromHours: 0.5 gives 30
        // minutes, and leaving it out gives 8 hours.
        var hours = new Option<double>("--hours") { Description = "Hours of play.", DefaultValueFactory = _ => 8 };
        var seed = new Option<int>("--seed") { Description = "The same seed plays the same game.", DefaultValueFactory = _ => 1 };
        var verbose = new Option<bool>("--verbose") { Description = "Prints every build, hire and investigation." };
        var tutorials = new Option<bool>("--tutorials") { Description = "Has the tutorials on, and follows each as it comes." };
        // Left out, this reaches Soak.Run as null, as does the data folder, while the two switches
        // become false.
        var installed = new Option<DateTime?>("--installed") { Description = "The date of the first start, as 2031-12-31." };
        var data = new Option<string?>("--data-dir") { Description = "Keeps the firm in this new folder.", HelpName = "DIR" };
        var command = new Command("soak", "Lets a bot play; prints milestones, the income curve and any broken rule.")
        {
            style,
            hours,
            seed,
            verbose,
            tutorials,
            installed,
            data,
        };
        // Values are read by option object, so renaming an option here is harmless, but Soak.Run
        // takes them by position: swapping verbose and tutorials, both bool, would still compile.
        command.SetAction(given =>
            Findings.Report(
                Soak.Run(
                    given.GetValue(style),
                    TimeSpan.FromHours(given.GetValue(hours)),
                    given.GetValue(seed),
                    Console.Out,
                    given.GetValue(verbose),
                    given.GetValue(tutorials),
                    given.GetValue(installed),
                    given.GetValue(data)
                )
            )
        );
        return command;
    }
}
