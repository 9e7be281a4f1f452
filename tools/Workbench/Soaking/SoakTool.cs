using System.CommandLine;
using Billable.Engine.Timing;

namespace Workbench.Soaking;

public enum SoakStyle
{
    Good,
    Careless,
    Chaos,
}

/// <summary>Has a bot play a new firm for hours, to measure the game's pace and to shake out its faults.</summary>
public sealed class SoakTool : ITool
{
    public static List<string> Run(
        SoakStyle style, TimeSpan duration, int seed, TextWriter output, bool isVerbose = false, bool hasTutorials = false)
    {
        using var game = new SimulatedGame(adjust: setup => setup with { Seed = seed, HasTutorials = hasTutorials });
        var run = new SoakRun(FirmDriver.Start(game), output) { IsVerbose = isVerbose };
        IPlayStyle player = style switch
        {
            SoakStyle.Careless => new CarelessPlayer(run, new Dice(seed)),
            SoakStyle.Chaos => new ChaosPlayer(run, new Dice(seed)),
            _ => new GoodPlayer(run),
        };
        return run.Play(player, duration);
    }

    public Command Describe()
    {
        var style = new Option<SoakStyle>("--style") { Description = "How the bot plays." };
        var hours = new Option<double>("--hours") { Description = "Hours of play.", DefaultValueFactory = _ => 8 };
        var seed = new Option<int>("--seed") { Description = "The same seed plays the same game.", DefaultValueFactory = _ => 1 };
        var verbose = new Option<bool>("--verbose") { Description = "Prints every build, hire and investigation." };
        var tutorials = new Option<bool>("--tutorials") { Description = "Has the tutorials on, and follows each as it comes." };
        var command = new Command("soak", "Lets a bot play; prints milestones, the income curve and any broken rule.")
        {
            style, hours, seed, verbose, tutorials,
        };
        command.SetAction(given => Findings.Report(Run(
            given.GetValue(style), TimeSpan.FromHours(given.GetValue(hours)), given.GetValue(seed), Console.Out,
            given.GetValue(verbose), given.GetValue(tutorials))));
        return command;
    }
}
