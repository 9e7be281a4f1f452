/*
 * Registers the service that holds the visits and the listener that each visit reports to.
 */
using Autofac;
using Billable.Engine.Injection;

namespace Billable.Firm.Progression.Vips;

/// <summary>Binds the VIPs.</summary>
public sealed class VipGameInstaller : IInstaller
{
    public void Install(ContainerBuilder builder)
    {
        builder.Single<ZodVipService>();
        builder.Single<ZodVipEventsListener>();
    }
}
