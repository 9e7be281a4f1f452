/*
 * Reads a script line by line, hands each line's argument to the verb that its first word names,
 * and collects what went wrong. Try turns expected failures into text, and any other exception
 * passes through to the caller. Play ends at the first failure, but a logged error alone doesn't
 * stop it.
 */
using System.Globalization;
using Billable.Engine.Desktop.Windowing;

namespace Workbench.Scripts;

/// <summary>Plays a script on a started game: one verb a line, with "#" starting a comment line.</summary>
public sealed class ScriptRun(SimulatedGame game, TextWriter output) : IDisposable
{
    /// <summary>
    /// Two verbs with the same word would throw here, before any line runs.
    /// </summary>
    private readonly Dictionary<string, IScriptVerb> _verbs = Discovery.All<IScriptVerb>().ToDictionary(verb => verb.Word);

    public SimulatedGame Game => game;

    public TextWriter Output => output;

    public Photographer Photographer { get; } = new();

    /// <summary>
    /// The range also turns away NaN and infinity, which parse as numbers.
    /// </summary>
    public static double Seconds(string text) =>
        double.TryParse(text, CultureInfo.InvariantCulture, out var seconds) && seconds is >= 0 and < 1e9
            ? seconds
            : throw new ScriptException($"'{text}' is not a number of seconds.");

    /// <summary>Runs up to the first line that fails. Gives that failure and every error logged, each with its line number.</summary>
    public IReadOnlyList<string> Play(IEnumerable<string> lines)
    {
        var findings = new List<string>();
        // Lines are numbered before blanks and comments are skipped, so the numbers match the
        // script file.
        foreach (var (index, line) in lines.Select(line => line.Trim()).Index())
        {
            if (line is "" or ['#', ..])
                continue;
            var failure = Try(line);
            // Errors logged during the line come before its own failure, and OfType drops the null
            // of a line that passed.
            findings.AddRange(game.Log.TakeErrors().Append(failure).OfType<string>().Select(problem => $"line {index + 1}: {problem}"));
            if (failure is not null)
                break;
        }

        return [.. findings, .. game.Log.TakeErrors()];
    }

    public void Dispose() => Photographer.Dispose();

    private string? Try(string line)
    {
        var words = line.Split(' ', 2, StringSplitOptions.TrimEntries);
        if (!_verbs.TryGetValue(words[0], out var verb))
            return $"'{words[0]}' is none of {string.Join(", ", _verbs.Keys)}.";
        try
        {
            verb.Run(this, words.ElementAtOrDefault(1) ?? "");
            return null;
        }
        catch (Exception error) when (error is ScriptException or DisplayException)
        {
            return error.Message;
        }
    }
}
