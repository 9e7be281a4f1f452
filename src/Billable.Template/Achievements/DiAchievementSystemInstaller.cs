using Autofac;
using Billable.Engine.Injection;

namespace Billable.Templates.Achievements;

/// <summary>Binds achievements on the local stand-in. A later platform or container replaces the one here.</summary>
public sealed class DiAchievementSystemInstaller<TSystem> : IInstaller
    where TSystem : AchievementSystem
{
    public void Install(ContainerBuilder builder)
    {
        builder.Single<LocalAchievementPlatform>();
        builder.Single<ExampleAchievementsContainer>();
        builder.Single<TSystem>();
    }
}
