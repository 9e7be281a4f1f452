using Autofac;
using Billable.Engine.Injection;

namespace Billable.Firm.Progression.Skills;

public sealed class SkillsGameInstaller : IInstaller
{
    public void Install(ContainerBuilder builder)
    {
        builder.Single<SkillsSystem>();
        builder.Single<SkillService>();
        builder.Single<ZodSkillsEventsListener>();
        builder.Single<ZodSkillApplicatorService>();
        builder.Single<GhostSquad>();
    }
}
