using System.CommandLine;
using System.CommandLine.Parsing;
using System.Globalization;
using Billable.Engine.Storage;

namespace Billable.Launching;

/// <summary>The command line.</summary>
public sealed record LaunchOptions(string DataDirectory, (int Width, int Height)? Size, Uri? Server, string? Scene)
{
#if DEBUG
    public static bool IsDevelopmentBuild => true;
#else
    public static bool IsDevelopmentBuild => false;
#endif

    public bool HasTutorials { get; init; } = true;

    /// <summary>Answers help, version and mistakes itself; otherwise runs the game. Gives the exit code.</summary>
    public static int Parse(string[] args, Func<LaunchOptions, int> run)
    {
        var data = new Option<string>("--data-dir")
        {
            Description = "Where saves, preferences and logs are kept.",
            HelpName = "DIR",
            DefaultValueFactory = _ => DataFolder.DefaultFor("BillableHours"),
        };
        var size = new Option<(int, int)?>("--size")
        {
            Description = "The window's size. [default: 1280x800, fitted to the display]",
            HelpName = "WxH",
            CustomParser = ParseSize,
        };
        var server = new Option<Uri?>("--server")
        {
            Description = "A game server to use in place of the built-in one.",
            HelpName = "URL",
            CustomParser = ParseServer,
        };
        var scene = new Option<string?>("--scene") { Description = "Loads one scene in place of the game.", HelpName = "NAME" };
        var noTutorials = new Option<bool>("--no-tutorials") { Description = "Starts no tutorial." };

        var command = new RootCommand($"{GameHost.Title}: run a law firm.") { data, size, server };
        if (IsDevelopmentBuild)
        {
            command.Add(scene);
            command.Add(noTutorials);
        }

        command.SetAction(given =>
            run(
                new LaunchOptions(
                    given.GetRequiredValue(data),
                    given.GetValue(size),
                    given.GetValue(server),
                    given.GetValue(scene)
                )
                {
                    HasTutorials = !given.GetValue(noTutorials),
                }
            )
        );
        return command.Parse(args).Invoke(new InvocationConfiguration { ProcessTerminationTimeout = null });
    }

    private static (int, int)? ParseSize(ArgumentResult given)
    {
        if (
            given.Tokens[0].Value.Split('x', 'X') is [var across, var down]
            && Side(across) is { } width
            && Side(down) is { } height
        )
            return (width, height);
        given.AddError("--size takes a width and a height from 320 to 8192, such as 450x800.");
        return null;

        static int? Side(string text) =>
            int.TryParse(text, CultureInfo.InvariantCulture, out var side) && side is >= 320 and <= 8192 ? side : null;
    }

    private static Uri? ParseServer(ArgumentResult given)
    {
        if (Uri.TryCreate(given.Tokens[0].Value, UriKind.Absolute, out var url) && url.Scheme is "http" or "https")
            return url;
        given.AddError("--server takes an http or https address, such as http://127.0.0.1:5080/.");
        return null;
    }
}
