/*
 * Registers the event timer, the draw of lawyer and event, the gate on busy moments, the outcome
 * handler and the raise rules, so the container can inject them.
 */
using Autofac;
using Billable.Engine.Injection;
using Billable.Firm.People.Lawyers.Events.Raises;

namespace Billable.Firm.People.Lawyers.Events;

/// <summary>Binds the lawyers' random events.</summary>
public sealed class DoctorEventsGameInstaller : IInstaller
{
    public void Install(ContainerBuilder builder)
    {
        builder.Single<DoctorEventsSystem>();
        builder.Single<DoctorEventsGenerateService>();
        builder.Single<DoctorEventsSynchronizer>();
        builder.Single<DoctorEventsListener>();
        builder.Single<RaiseOutcomes>();
    }
}
