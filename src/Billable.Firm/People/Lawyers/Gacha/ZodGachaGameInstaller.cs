/*
 * Registers the spin launcher, the exchange of won lawyers and the listener that both report to.
 */
using Autofac;
using Billable.Engine.Injection;

namespace Billable.Firm.People.Lawyers.Gacha;

/// <summary>Binds the spins that win lawyers.</summary>
public sealed class ZodGachaGameInstaller : IInstaller
{
    public void Install(ContainerBuilder builder)
    {
        builder.Single<ZodGachaSpinSystem>();
        builder.Single<LawyerExchange>();
        builder.Single<ZodLawyerTokenEventsListener>();
    }
}
