/*
 * Registers the improvement services with the container; tier controllers are not bound here,
 * because ImprovementsSystem makes one per call.
 */
using Autofac;
using Billable.Engine.Injection;

namespace Billable.Firm.Progression.Improvements;

/// <summary>Binds the rooms' improvements.</summary>
public sealed class ZodImprovementsGameInstaller : IInstaller
{
    public void Install(ContainerBuilder builder)
    {
        builder.Single<ImprovementsSystem>();
        builder.Single<ZodImprovementApplicatorService>();
        builder.Single<ZodImprovementBonusProvider>();
    }
}
