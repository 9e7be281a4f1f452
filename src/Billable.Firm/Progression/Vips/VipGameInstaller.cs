using Autofac;
using Billable.Engine.Injection;

namespace Billable.Firm.Progression.Vips;

public sealed class VipGameInstaller : IInstaller
{
    public void Install(ContainerBuilder builder)
    {
        builder.Single<ZodVipService>();
        builder.Single<ZodVipEventsListener>();
    }
}
