/*
 * Registers the skill classes together because they inject one another: the system needs the
 * listener and the applicator, and the applicator needs GhostSquad.
 */
using Autofac;
using Billable.Engine.Injection;

namespace Billable.Firm.Progression.Skills;

/// <summary>Binds the skills and what they do.</summary>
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
