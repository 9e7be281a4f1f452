/*
 * Defines the play command, which starts a simulated game, runs a script file against it and turns
 * the findings into the exit code. The verbs in its help text come from the same discovery that
 * ScriptRun uses, so a new verb is listed without a change here.
 */
using System.CommandLine;
using Billable.Simulation;
using Billable.Simulation.Scripts;

namespace Workbench.Scripts;

/// <summary>Runs the real game from a script, on a simulated clock.</summary>
public sealed class PlayTool : ITool
{
    public Command Describe()
    {
        var file = new Argument<FileInfo>("FILE") { Description = "The script." }.AcceptExistingOnly();
        var data = new Option<string?>("--data-dir") { Description = "A data folder to start from and keep.", HelpName = "DIR" };
        var scene = new Option<string?>("--scene") { Description = "Loads one scene in place of the game.", HelpName = "NAME" };
        var tutorials = new Option<bool>("--tutorials") { Description = "Plays with the tutorials on, as a player does." };
        var words = string.Join(", ", Discovery.All<IScriptVerb>().Select(verb => verb.Word));
        var command = new Command("play", $"Plays a script of: {words}.") { file, data, scene, tutorials };
        command.SetAction(given =>
        {
            // Naming a scene also makes this a development build. Without one, the scene is null
            // and the game starts as usual.
            using var game = new SimulatedGame(
                given.GetValue(data),
                setup =>
                    setup with
                    {
                        IsDevelopmentBuild = given.GetValue(scene) is not null,
                        HasTutorials = given.GetValue(tutorials),
                    }
            );
            // Declared after the game so that it is disposed first, while the game still exists.
            using var run = new ScriptRun(game, Console.Out);
            game.Start(given.GetValue(scene));
            return Findings.Report(run.Play(File.ReadAllLines(given.GetRequiredValue(file).FullName)));
        });
        return command;
    }
}
