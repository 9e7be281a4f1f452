/*
 * Registers the worker system, its jobs and service, and three thin use case classes, through
 * which the game loop, saving and the interface reach the system and service.
 */
using Autofac;
using Billable.Engine.Injection;

namespace Billable.Firm.Progression.BonusWorkers;

/// <summary>Binds the bonus workers.</summary>
public sealed class BonusWorkersInstaller : IInstaller
{
    public void Install(ContainerBuilder builder)
    {
        builder.Single<BonusWorkerSystem>();
        builder.Single<BonusJobs>();
        builder.Single<BonusWorkersService>();
        builder.Single<GameBonusWorkersUseCases>();
        builder.Single<SaveBonusWorkersUseCases>();
        builder.Single<UIBonusWorkersUseCases>();
    }
}
