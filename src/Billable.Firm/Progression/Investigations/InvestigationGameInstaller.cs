/*
 * Registers the investigation system, its requirement checks and its event listener with the
 * Autofac container builder, ready for injection.
 */
using Autofac;
using Billable.Engine.Injection;

namespace Billable.Firm.Progression.Investigations;

/// <summary>Binds the research.</summary>
public sealed class InvestigationGameInstaller : IInstaller
{
    public void Install(ContainerBuilder builder)
    {
        builder.Single<InvestigationSystem>();
        builder.Single<InvestigationRequirementsService>();
        builder.Single<InvestigationEventsListener>();
    }
}
