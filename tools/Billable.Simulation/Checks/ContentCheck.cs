using Billable.Engine.Content;

namespace Billable.Simulation.Checks;

/// <summary>Loads all content with the real loaders and applies every <see cref="ICheckRule"/>.</summary>
public static class ContentCheck
{
    public static IEnumerable<string> Run() => Discovery.All<ICheckRule>().SelectMany(Apply);

    /// <summary>Loads each item, so that one mistake does not hide the next.</summary>
    public static IEnumerable<string> LoadEach(IEnumerable<string> names, Action<string> load) =>
        names.Select(name => MistakeIn(name, () => load(name))).OfType<string>();

    /// <summary>All that one rule finds, in a game of its own.</summary>
    public static IEnumerable<string> Apply(ICheckRule rule)
    {
        var findings = new List<string>();
        if (MistakeIn(rule.GetType().Name, () => Collect(rule, findings)) is { } mistake)
            findings.Add(mistake);

        // What follows the first line of an error is its stack.
        return findings.Select(finding => finding.Split('\n')[0]);
    }

    private static void Collect(ICheckRule rule, List<string> findings)
    {
        using var game = new SimulatedGame();
        try
        {
            findings.AddRange(rule.Check(game));
        }
        finally
        {
            findings.AddRange(game.Log.TakeErrors());
        }
    }

    // Any error counts: a mistake that one rule reports with its line may trip up another, which must not end the check.
    private static string? MistakeIn(string subject, Action load)
    {
        try
        {
            load();
            return null;
        }
        catch (Exception error)
        {
            return ContentMistake(error)?.Message ?? $"{subject} cannot be checked: {error.Message}";
        }
    }

    // The container wraps what a constructor throws.
    private static ContentException? ContentMistake(Exception? error) =>
        error is null ? null : error as ContentException ?? ContentMistake(error.InnerException);
}
