using Autofac;
using Billable.Engine;
using Billable.Engine.Injection;
using Billable.Framework.Services.SignIn;

namespace Billable.Templates.Achievements;

/// <summary>Stands in for a platform: the achievements last as long as the program, and a step is one per cent.</summary>
public sealed class LocalAchievementPlatform(IAuthenticationSystem signIn, Stage stage) : IAchievementPlatform
{
    private readonly OrderedDictionary<string, double> _percentages = [];

    public bool IsAuthenticated => signIn.IsAuthenticated();

    public void Load(Action<IReadOnlyList<Achievement>?> onLoaded) =>
        stage.Post(() => onLoaded([.. _percentages.Select(entry => new Achievement(entry.Key, entry.Value, entry.Value >= 100))]));

    public void ReportProgress(string nativeId, double percentage, Action<bool> onAnswer)
    {
        _percentages[nativeId] = Math.Clamp(percentage, _percentages.GetValueOrDefault(nativeId), 100);
        stage.Post(() => onAnswer(true));
    }

    public void Increment(string nativeId, int steps, Action<bool> onAnswer) =>
        ReportProgress(nativeId, _percentages.GetValueOrDefault(nativeId) + steps, onAnswer);
}

/// <summary>Knows one achievement. A game replaces it with the ids that its platform gave it.</summary>
public sealed class ExampleAchievementsContainer : IAchievementsContainer
{
    public string GetAchivementNativeId(string name) => name == "ACHIEVEMENT_01" ? "achievement_id_from_the_platform" : "";
}

/// <summary>Binds achievements on the local stand-in. A later platform or container replaces the one here.</summary>
public sealed class DiAchievementSystemInstaller<TSystem> : IInstaller where TSystem : AchievementSystem
{
    public void Install(ContainerBuilder builder)
    {
        builder.Single<LocalAchievementPlatform>();
        builder.Single<ExampleAchievementsContainer>();
        builder.Single<TSystem>();
    }
}
