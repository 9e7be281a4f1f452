/*
 * Builds a simulated game from the command line's options, has a Fumbler play it, and reports. One
 * seed feeds both the game and the Fumbler, so that a run can be repeated. The lists of menus and
 * tutorials are for reading only: the exit code comes from the Fumbler's findings alone.
 */
using System.CommandLine;
using Billable.Engine.Input;
using Billable.Firm.Ui.Stack;
using Billable.Simulation;
using Billable.Simulation.Fumbling;

namespace Workbench.Fumbling;

/// <summary>Lets a <see cref="Fumbler"/> loose on the game.</summary>
public sealed class FumbleTool : ITool
{
    public Command Describe()
    {
        var inputs = new Option<int>("--inputs") { Description = "How many.", DefaultValueFactory = _ => 20_000 };
        var seed = new Option<int>("--seed") { Description = "The same seed gives the same run.", DefaultValueFactory = _ => 1 };
        var rich = new Option<bool>("--rich") { Description = "Starts from a grown firm, to which things keep happening." };
        var narrow = new Option<bool>("--narrow") { Description = "Plays in a 450x800 window." };
        var tutorials = new Option<bool>("--tutorials")
        {
            Description = "Has the tutorials on; each must still come to its end.",
        };
        var command = new Command("fumble", "Taps, drags and presses Escape at random.")
        {
            inputs,
            seed,
            rich,
            narrow,
            tutorials,
        };
        command.SetAction(given =>
        {
            using var game = new SimulatedGame(adjust: setup =>
                setup with
                {
                    Seed = given.GetValue(seed),
                    HasTutorials = given.GetValue(tutorials),
                }
            );
            // Set before the firm starts. The height is 800 either way; only the width changes.
            game.Get<Screen>().Resize(given.GetValue(narrow) ? 450 : 1280, 800);
            var fumbler = new Fumbler(FirmDriver.Start(game), given.GetValue(seed), given.GetValue(rich));
            // Has to come before the reads of MenusReached and LessonsMet below, which tell what
            // this play met.
            var findings = fumbler.Play(given.GetValue(inputs));
            // Concrete menus are found by reflection in the assembly of ZodMenu, so a new one
            // there shows up as not reached without being listed anywhere.
            var menus = typeof(ZodMenu).Assembly.GetTypes().Where(type => !type.IsAbstract && type.IsSubclassOf(typeof(ZodMenu)));
            var missed = menus.Except(fumbler.MenusReached).Select(type => type.Name).Order();
            Console.WriteLine($"Reached {fumbler.MenusReached.Count} menus. Not reached: {string.Join(", ", missed)}.");
            if (fumbler.LessonsMet.Count > 0)
                Console.WriteLine($"Tutorials: {string.Join(", ", fumbler.LessonsMet)}.");
            return Findings.Report(findings);
        });
        return command;
    }
}
