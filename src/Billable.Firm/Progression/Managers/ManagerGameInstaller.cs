/*
 * Registers the manager service, its listener, the bonus figures and the character views with the
 * Autofac container builder.
 */
using Autofac;
using Billable.Engine.Injection;

namespace Billable.Firm.Progression.Managers;

/// <summary>Binds the managers.</summary>
public sealed class ManagerGameInstaller : IInstaller
{
    public void Install(ContainerBuilder builder)
    {
        builder.Single<ManagersService>();
        builder.Single<ManagerServiceEventListener>();
        builder.Single<ManagerMultipliersService>();
        builder.Single<ManagersView>();
    }
}
