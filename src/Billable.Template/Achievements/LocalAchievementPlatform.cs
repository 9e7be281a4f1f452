using Billable.Engine;
using Billable.Framework.Services.SignIn;

namespace Billable.Templates.Achievements;

/// <summary>The service that keeps achievements, by its own ids.</summary>
public interface IAchievementPlatform
{
    bool IsAuthenticated { get; }

    void Load(Action<IReadOnlyList<Achievement>?> onLoaded);

    void ReportProgress(string nativeId, double percentage, Action<bool> onAnswer);

    void Increment(string nativeId, int steps, Action<bool> onAnswer);
}

/// <summary>Stands in for a platform: the achievements last as long as the program, and a step is one per cent.</summary>
public sealed class LocalAchievementPlatform(IAuthenticationSystem signIn, Stage stage) : IAchievementPlatform
{
    private readonly OrderedDictionary<string, double> _percentages = [];

    public bool IsAuthenticated => signIn.IsAuthenticated();

    public void Load(Action<IReadOnlyList<Achievement>?> onLoaded) =>
        stage.Post(() =>
            onLoaded([.. _percentages.Select(entry => new Achievement(entry.Key, entry.Value, entry.Value >= 100))])
        );

    public void ReportProgress(string nativeId, double percentage, Action<bool> onAnswer)
    {
        _percentages[nativeId] = Math.Clamp(percentage, _percentages.GetValueOrDefault(nativeId), 100);
        stage.Post(() => onAnswer(true));
    }

    public void Increment(string nativeId, int steps, Action<bool> onAnswer) =>
        ReportProgress(nativeId, _percentages.GetValueOrDefault(nativeId) + steps, onAnswer);
}
