using Billable.Engine.Content;

namespace Billable.Simulation.Checks;

/// <summary>Loads all content with the real loaders and applies every <see cref="ICheckRule"/>.</summary>
public static class ContentCheck
{
    public static IEnumerable<string> Run() => Discovery.All<ICheckRule>().SelectMany(Apply);

    /// <summary>Loads each item, so that one mistake does not hide the next.</summary>
    public static IEnumerable<string> LoadEach<T>(IEnumerable<T> items, Action<T> load) =>
        items.Select(item => MistakeIn(() => load(item))).OfType<string>();

    private static List<string> Apply(ICheckRule rule)
    {
        var findings = new List<string>();
        var mistake = MistakeIn(() =>
        {
            using var game = new SimulatedGame();
            findings.AddRange(rule.Check(game));
            findings.AddRange(game.Log.TakeErrors());
        });
        return mistake is null ? findings : [.. findings, mistake];
    }

    private static string? MistakeIn(Action load)
    {
        try
        {
            load();
            return null;
        }
        catch (Exception error) when (ContentMistake(error) is { } mistake)
        {
            return mistake.Message;
        }
    }

    // The container wraps what a constructor throws.
    private static ContentException? ContentMistake(Exception? error) =>
        error is null ? null : error as ContentException ?? ContentMistake(error.InnerException);
}
