/*
 * Registers the reputation level logic, its table and the listener that shows changes, which
 * ReputationSystem has injected.
 */
using Autofac;
using Billable.Engine.Injection;

namespace Billable.Firm.Progression.Reputation;

/// <summary>Binds the firm's reputation.</summary>
public sealed class ReputationGameInstaller : IInstaller
{
    public void Install(ContainerBuilder builder)
    {
        builder.Single<ReputationSystem>();
        builder.Single<ReputationRepository>();
        builder.Single<ReputationEventsListener>();
    }
}
