/*
 * Registers the roster together with the salary rules and the event listener that are injected
 * into it.
 */
using Autofac;
using Billable.Engine.Injection;

namespace Billable.Firm.People.Lawyers;

/// <summary>Binds the roster of lawyers.</summary>
public sealed class LawyerGameInstaller : IInstaller
{
    public void Install(ContainerBuilder builder)
    {
        builder.Single<LawyersSystem>();
        builder.Single<LawyerSalaries>();
        builder.Single<LawyersSystemEventsListener>();
    }
}
