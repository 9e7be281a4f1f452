/*
 * Implements the shots command: Describe declares its arguments, and Run turns them into a list of
 * messages for Findings.Report. Run gathers the shots of the lists that Discovery finds, narrows
 * them by name and size, and draws its share of the pairs of shot and size. Take plays one pair in
 * a game of its own, writes the PNG and returns what the audits and logs found. The pictures of a
 * run share one Photographer.
 */
using System.CommandLine;
using Billable.Engine.Content;
using Billable.Engine.Desktop.Windowing;
using Billable.Engine.Input;
using Billable.Engine.Localisation;
using Billable.Engine.Ui.Inspection;
using Billable.Framework.Ui.Assets;
using Billable.Simulation;

namespace Workbench.Shots;

/// <summary>Takes the pictures of every <see cref="IShotList"/> and reports what is wrong in them.</summary>
public sealed class ShotsTool : ITool
{
    public Command Describe()
    {
        var directory = new Argument<string>("DIR") { Description = "Where the pictures go." };
        var name = new Argument<string?>("NAME")
        {
            Description = "Only the shots whose names start with this, or with one of several between commas.",
            Arity = ArgumentArity.ZeroOrOne,
        };
        var language = new Option<LanguageCode>("--language")
        {
            Description = "The language to play in.",
            HelpName = "CODE",
            DefaultValueFactory = _ => TextLibrary.FallbackLanguage,
        };
        var size = new Option<string?>("--size") { Description = "Only at this size, such as 450x800.", HelpName = "WxH" };
        var share = new Option<Share>("--share")
        {
            Description = "Only one of several equal shares of the pictures, so that as many processes can split them.",
            HelpName = "N/OF",
            DefaultValueFactory = _ => Share.Whole,
            CustomParser = Share.Parse,
        };
        var command = new Command("shots", "Draws every screen and building into PNG files.")
        {
            directory,
            name,
            language,
            size,
            share,
        };
        command.SetAction(given =>
            Findings.Report(
                Run(
                    given.GetRequiredValue(directory),
                    given.GetValue(name) ?? "",
                    given.GetValue(language),
                    given.GetValue(size),
                    given.GetValue(share)
                )
            )
        );
        return command;
    }

    private static List<string> Run(string directory, string names, LanguageCode language, string? onlySize, Share share)
    {
        if (!TextLibrary.Of(ContentFolder.Shipped).Languages.Contains(language))
            return [$"There are no {language} texts."];

        var all = Discovery.All<IShotList>().SelectMany(list => list.Shots).ToList();
        // Without a NAME this gives one empty prefix, which every name starts with, so all shots
        // are chosen. "boost,shop-sale" chooses both groups; a space after the comma would count
        // as part of the prefix.
        var prefixes = names.Split(',');
        var chosen = all.FindAll(shot =>
            prefixes.Any(prefix => shot.Name.StartsWith(prefix, StringComparison.OrdinalIgnoreCase))
        );
        if (chosen.Count == 0)
            return [$"No shot's name starts with '{names}'. There are: {string.Join(", ", all.Select(shot => shot.Name))}"];

        // The share is dealt from these pairs, not from the shots, so one shot's sizes can go to
        // different processes. Of 10 pairs, share 2/4 draws the second, sixth and tenth.
        var pictures = (
            from shot in chosen
            from size in shot.Sizes
            where onlySize is null || onlySize == $"{size.Width}x{size.Height}"
            select (Shot: shot, Size: size)
        ).ToList();
        if (pictures.Count == 0)
            return [$"None of these shots is taken at {onlySize}."];

        using var photographer = new Photographer();
        try
        {
            // The queries are lazy, and it is the spread into a list that draws the pictures.
            // Returning the query itself would draw them after the photographer is disposed and
            // outside this try.
            return
            [
                .. share
                    .Take(pictures)
                    .SelectMany(picture => Take(picture.Shot, picture.Size, language, photographer, directory)),
            ];
        }
        catch (DisplayException error)
        {
            return [$"No picture can be taken: {error.Message}."];
        }
    }

    private static IEnumerable<string> Take(
        Shot shot,
        (int Width, int Height) size,
        LanguageCode language,
        Photographer photographer,
        string directory
    )
    {
        // The fallback language adds nothing to the name, so pictures in other languages can lie
        // beside its own in one folder.
        var suffix = language == TextLibrary.FallbackLanguage ? "" : $"-{language}".ToLowerInvariant();
        var file = $"{shot.Name}-{size.Width}x{size.Height}{suffix}.png";
        var findings = new List<string>();
        using var game = new SimulatedGame(adjust: shot.Setup);
        try
        {
            // Size and language are set before the script, so the screens it opens are laid out
            // and worded for them.
            game.Get<Screen>().Resize(size.Width, size.Height);
            game.Get<Localizer>().SwitchLanguage(language);
            shot.Arrange(game);
            game.Tick();
            photographer.Take(game.Stage, Path.Combine(directory, file));
            Console.WriteLine(Path.Combine(directory, file));
            findings.AddRange(UiAudit.Inspect(game.Stage));
            findings.AddRange(SpeakerAudit.Inspect(game.Stage));
            findings.AddRange(game.Get<Localizer>().Misses.Select(key => $"missing text {key}"));
            findings.AddRange(game.Get<AssetManager>().Misses.Select(asset => $"missing asset {asset}"));
        }
        catch (Exception error) when (error is not DisplayException)
        {
            // A script that fails costs only its own picture, and the run goes on. A
            // DisplayException passes through to Run instead, since without a display the other
            // pictures would fail too.
            findings.Add(error.ToString());
        }

        // Errors in the game's log count as findings even when the script ran to its end.
        // TakeErrors is called here, while the game is not yet disposed.
        return findings.Concat(game.Log.TakeErrors()).Select(finding => $"{file}: {finding}");
    }
}
