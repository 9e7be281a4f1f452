/*
 * Reads a script's text from the content folder and builds one command object per usable line, in
 * script order. LoadFromFile joins the two halves: GetLinesFromFile finds and splits the text, and
 * ProcessLines picks a command type by each line's first character, injects it and lets it parse
 * the line. Problems are logged rather than thrown, so a missing script gives an empty list and a
 * bad line costs only itself.
 */
using Billable.Engine.Content;
using Billable.Engine.Diagnostics;
using Billable.Engine.Injection;
using Billable.Firm.Dialogs.Commands;

namespace Billable.Firm.Dialogs.Scripts;

/// <summary>Turns a script into commands. A line that cannot be read is logged and dropped.</summary>
public sealed class DialogFileLoaderSubController(ContentFolder content, Injector injector)
{
    /// <summary>What a script's path starts with. It stands for <c>content/dialogs/</c>.</summary>
    public const string PathPrefix = "Vod/Dialogs/";

    private const string Folder = "dialogs/";
    private const string Extension = ".txt";

    /// <summary>
    /// Keys are upper case because the lookup is case-sensitive and CommandLine.Word upper-cases
    /// what the script says.
    /// </summary>
    private static readonly Dictionary<string, Type> CommandTypes = new()
    {
        ["IMAGE"] = typeof(DialogCommandImage),
        ["CAMERA"] = typeof(DialogCommandCamera),
        ["WAIT_CLICK"] = typeof(DialogCommandClick),
        ["MAIN_MENU"] = typeof(DialogCommandMainMenu),
        ["HEADER"] = typeof(DialogCommandHeader),
        ["DIALOG"] = typeof(DialogCommandVisibility),
        ["WAIT"] = typeof(DialogCommandWait),
        ["WAIT_EVENT"] = typeof(DialogCommandWaitEvent),
        ["POINT"] = typeof(DialogCommandPoint),
        ["ADD_MONEY"] = typeof(DialogCommandAddMoney),
        ["CENTER_EMPLOYEE_SCROLL"] = typeof(DialogCommandCenterEmployeeScroll),
        ["TUTORIAL_LOCK"] = typeof(DialogCommandTutorialLock),
        ["LAWYER_REFRESH"] = typeof(DialogCommandLawyerRefresh),
        ["PEOPLE"] = typeof(DialogCommandPeople),
        ["EMERGENCY"] = typeof(DialogCommandEmergencyStart),
        ["SCROLL_TO_TOP"] = typeof(DialogCommandScrollToTop),
        ["TIME_SPEED"] = typeof(DialogCommandTimeSpeed),
    };

    /// <summary>The path of every script there is.</summary>
    public IEnumerable<string> Paths =>
        content.List(Folder, $"*{Extension}").Select(file => PathPrefix + file[Folder.Length..^Extension.Length]);

    public List<DialogCommandBase> LoadFromFile(string path) => ProcessLines(GetLinesFromFile(path));

    public string[] GetLinesFromFile(string path)
    {
        // The prefix is optional: "Vod/Dialogs/Tutorial/A" and "Tutorial/A" both become
        // "dialogs/Tutorial/A.txt".
        var file =
            Folder + (path.StartsWith(PathPrefix, StringComparison.Ordinal) ? path[PathPrefix.Length..] : path) + Extension;
        // A Windows line end leaves an empty piece between its two characters, which ProcessLines
        // skips.
        if (content.Exists(file))
            return content.ReadText(file).Split('\n', '\r');

        Log.Error($"ERROR LOADING DIALOG FROM FILE {path}");
        return [];
    }

    public List<DialogCommandBase> ProcessLines(IEnumerable<string> lines)
    {
        // One model for the whole call, so character and speech lines share what is remembered,
        // and nothing carries over to another script.
        var model = new CommonCommandModel();
        var commands = new List<DialogCommandBase>();
        // The blank test comes first, as line[0] would throw on an empty line. Nothing is trimmed,
        // so a marker counts only as the very first character.
        foreach (var line in lines.Where(line => !string.IsNullOrWhiteSpace(line) && line[0] != '#'))
        {
            var command = line[0] switch
            {
                '[' => injector.Inject(new DialogCommandCharacter(model)),
                '{' => CreateExtraCommand(line),
                _ => injector.Inject(new DialogCommandSay(model)),
            };
            if (command is null)
            {
                Log.Error($"Not recognized command on dialog. Command {line}");
                continue;
            }

            try
            {
                // Added only once parsed, so a line with a format error leaves no half-read
                // command. Other exceptions pass through to the caller.
                command.Parse(line);
                commands.Add(command);
            }
            catch (FormatException error)
            {
                Log.Error($"Error parsing line. Command: {line}. Exception: {error.Message}", error);
            }
        }

        return commands;
    }

    /// <summary>
    /// "{wait 2}" gives the word "WAIT" and so a DialogCommandWait; an unknown word gives null.
    /// </summary>
    private DialogCommandBase? CreateExtraCommand(string line) =>
        CommandTypes.TryGetValue(new CommandLine(line).Word(0), out var type) ? (DialogCommandBase)injector.Create(type) : null;
}
