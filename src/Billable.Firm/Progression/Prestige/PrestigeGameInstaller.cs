/*
 * Registers the star counter and the rank lookup, which reads that counter, for injection into the
 * classes that depend on them.
 */
using Autofac;
using Billable.Engine.Injection;

namespace Billable.Firm.Progression.Prestige;

/// <summary>Binds the buildings' stars and ranks.</summary>
public sealed class PrestigeGameInstaller : IInstaller
{
    public void Install(ContainerBuilder builder)
    {
        builder.Single<ZodPrestigeService>();
        builder.Single<PrestigeRankService>();
    }
}
