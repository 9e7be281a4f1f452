using Autofac;
using Billable.Engine.Injection;

namespace Billable.Firm.Progression.Prestige;

public sealed class PrestigeGameInstaller : IInstaller
{
    public void Install(ContainerBuilder builder)
    {
        builder.Single<ZodPrestigeService>();
        builder.Single<PrestigeRankService>();
    }
}
