using System.Globalization;
using System.Numerics;
using Billable.Engine.Desktop.Windowing;
using Billable.Engine.Input;

namespace Billable.Simulation.Scripts;

/// <summary>Plays a script on a started game: one verb a line, with "#" starting a comment line.</summary>
public sealed class ScriptRun(SimulatedGame game, TextWriter output) : IDisposable
{
    /// <summary>The seconds between two inputs, as a quick hand would leave them.</summary>
    public const double Pause = 0.4;

    private readonly Dictionary<string, IScriptVerb> _verbs = Discovery.All<IScriptVerb>().ToDictionary(verb => verb.Word);

    public SimulatedGame Game => game;

    public TextWriter Output => output;

    public Photographer Photographer { get; } = new();

    /// <summary>The firm, once it can be played.</summary>
    public FirmDriver Firm
    {
        get
        {
            var firm = new FirmDriver(game);
            firm.WaitForPlay();
            return firm;
        }
    }

    /// <summary>The amounts that <c>balance</c> last saw, by currency.</summary>
    public Dictionary<string, double> Balances { get; } = [];

    public static double Number(string text) =>
        double.TryParse(text, CultureInfo.InvariantCulture, out var number) && number is >= 0 and < 1e9
            ? number
            : throw new ScriptException($"'{text}' is not a number from 0 to a billion.");

    public static T Choice<T>(string text)
        where T : struct, Enum =>
        Enum.TryParse<T>(text, ignoreCase: true, out var choice) && Enum.IsDefined(choice)
            ? choice
            : throw new ScriptException($"'{text}' is none of {string.Join(", ", Enum.GetNames<T>())}.");

    /// <summary>Runs up to the first line that fails. Gives that failure and every error logged, each with its line number.</summary>
    public IReadOnlyList<string> Play(IEnumerable<string> lines)
    {
        var findings = new List<string>();
        foreach (var (index, line) in lines.Select(line => line.Trim()).Index())
        {
            if (line is "" or ['#', ..])
                continue;
            var failure = Try(line);
            var problems = game.TakeUnexpectedErrors().Append(failure).OfType<string>();
            findings.AddRange(problems.Select(problem => $"line {index + 1}: {problem}"));
            if (failure is not null)
                break;
        }

        return [.. findings, .. game.Log.TakeErrors()];
    }

    public void Tap(string name)
    {
        if (
            !game.WaitUntil(
                () => !game.Buttons(name).Any(button => button.Node.Name == name && !button.Interactable),
                Player.Patience
            )
        )
            throw new ScriptException($"'{name}' is disabled.");
        if (!game.TryTap(name, out var problem))
            throw new ScriptException(problem);
        game.Wait(Pause);
    }

    /// <summary>Prints a point as a window counts it, from the top left, for a script that clicks in a real one.</summary>
    public void ReportPlace(string name, Vector2 point) =>
        output.WriteLine($"{name} {(int)point.X} {game.Get<Screen>().Height - (int)point.Y}");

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
        catch (Exception error) when (error is ScriptException or DisplayException or TimeoutException or ArgumentException)
        {
            return error.Message;
        }
    }
}
