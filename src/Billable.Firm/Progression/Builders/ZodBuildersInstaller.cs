/*
 * Registers the builder service and its screen listener with the container, so that both can be
 * injected.
 */
using Autofac;
using Billable.Engine.Injection;

namespace Billable.Firm.Progression.Builders;

/// <summary>Binds the builder teams.</summary>
public sealed class ZodBuildersInstaller : IInstaller
{
    public void Install(ContainerBuilder builder)
    {
        builder.Single<BuildersService>();
        builder.Single<ZodBuildersEventsListener>();
    }
}
