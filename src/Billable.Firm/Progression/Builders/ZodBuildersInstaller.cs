using Autofac;
using Billable.Engine.Injection;

namespace Billable.Firm.Progression.Builders;

public sealed class ZodBuildersInstaller : IInstaller
{
    public void Install(ContainerBuilder builder)
    {
        builder.Single<BuildersService>();
        builder.Single<ZodBuildersEventsListener>();
    }
}
