/*
 * Starts the game, waits until it takes input, and then loads every dialog file with the loader
 * that the game's own injector creates. The cast is checked first, then each script in turn. The
 * game's error log is shared by all of these steps, so it is emptied before the first script and
 * again after each one is loaded, which ties the parser's complaints to the right path.
 */
using Billable.Engine.Content;
using Billable.Engine.Injection;
using Billable.Engine.Localisation;
using Billable.Engine.Tree;
using Billable.Engine.Ui;
using Billable.Firm.Dialogs.Characters;
using Billable.Firm.Dialogs.Commands;
using Billable.Firm.Dialogs.Scripts;
using Billable.Firm.Tutorials;
using Billable.Firm.World.Figures;

namespace Billable.Simulation.Checks;

/// <summary>Every dialog script parses, and its texts, characters, expressions, sprites and locks exist.</summary>
public sealed class DialogRule : ICheckRule
{
    public IEnumerable<string> Check(SimulatedGame game)
    {
        game.Start();
        var firm = new FirmDriver(game);
        var isReady = game.WaitUntil(firm.IsReadyForInput);

        // Taken now, or they would be reported as the first script's.
        var complaints = game.Log.TakeErrors();
        // Without a running game the loader is not created, so the start's own errors and this
        // line are the whole result.
        if (!isReady)
            return [.. complaints, "the game does not start, so its dialogs were not checked"];

        var loader = firm.Get<Injector>().Create<DialogFileLoaderSubController>();
        // The query is lazy: a script is loaded only when the one before it has given its
        // findings, so their errors do not mix in the log.
        return complaints
            .Concat(CheckCast(game))
            .Concat(
                from path in loader.Paths
                from finding in CheckScript(game, loader.LoadFromFile(path))
                select $"{path}: {finding}"
            );
    }

    /// <summary>The findings of a script that has just been parsed, with the parser's own complaints.</summary>
    public static IEnumerable<string> CheckScript(SimulatedGame game, IEnumerable<DialogCommandBase> commands)
    {
        var cast = DialogCast.Of(game.Get<ContentFolder>());
        var texts = game.Get<Localizer>();
        // The first arm that matches decides, so a command gives one finding at most. The arm for
        // CHARACTER_NONE must stay before the lookups, or a command that shows nobody would be
        // reported as an unknown character. An unknown character also hides an unknown expression
        // in the same command.
        return game
            .Log.TakeErrors()
            .Select(error => $"{error}")
            .Concat(
                commands
                    .Select(command =>
                        command switch
                        {
                            DialogCommandSay { StringToSay: var key } when !texts.Has(key, DialogCommandSay.SHEET_DIALOG) =>
                                $"no text '{key}'",
                            DialogCommandCharacter { Character.CharacterId: CommonCommandModel.CHARACTER_NONE } => null,
                            DialogCommandCharacter { Character.CharacterId: var id } when !cast.Characters.ContainsKey(id) =>
                                $"no character '{id}'",
                            DialogCommandCharacter { Character.Expression: var id } when !cast.Expressions.ContainsKey(id) =>
                                $"no expression '{id}'",
                            DialogCommandImage { ImageName: { } name } when !game.Get<SpriteCatalog>().Has(name) =>
                                $"no sprite '{name}'",
                            DialogCommandTutorialLock { LockName: var name } when !Enum.IsDefined(typeof(eTutorialLock), name) =>
                                $"no lock '{name}'",
                            _ => null,
                        }
                    )
                    .OfType<string>()
            );
    }

    private static IEnumerable<string> CheckCast(SimulatedGame game)
    {
        var cast = DialogCast.Of(game.Get<ContentFolder>());
        var figures = FigureLibrary.Of(game.Get<ContentFolder>());
        foreach (var (id, look) in cast.Characters)
        {
            if (!game.Get<Localizer>().Has(id, DialogCommandSay.SHEET_CHARACTERS))
                yield return $"content/dialogs/cast.yaml: {id} has no name";
            var figure = figures.Build(look).Node;
            // Any character may be given any expression, so each figure needs the joints of all
            // expressions.
            foreach (var joint in cast.Expressions.Values.SelectMany(expression => expression.Pose.Keys))
            {
                if (figure.Find(joint) is null)
                    yield return $"content/dialogs/cast.yaml: {id} has no joint '{joint}'";
            }
        }
    }
}
