/*
 * Registers the time reducer, its configuration and the four narrow classes through which the game
 * loop, the video buttons, the cooldown start and the saving code reach it.
 */
using Autofac;
using Billable.Engine.Injection;

namespace Billable.Firm.Progression.TimeReduction;

/// <summary>Binds the videos that shorten a wait.</summary>
public sealed class ProgressTimeReducerInstaller : IInstaller
{
    public void Install(ContainerBuilder builder)
    {
        builder.Single<ProgressTimeReducerSystem>();
        builder.Single<ProgressTimeReducerConfigProvider>();
        builder.Single<GameProgressTimeReducerUseCases>();
        builder.Single<AdsCooldownUseCases>();
        builder.Single<SaveProgressTimeReducerUseCases>();
        builder.Single<UIProgressTimeReducerUseCases>();
    }
}
