/*
 * Registers the counters, the terms read from them, and the service that combines those terms into
 * answers.
 */
using Autofac;
using Billable.Engine.Injection;

namespace Billable.Firm.Progression.Bonuses;

/// <summary>Binds the bonuses.</summary>
public sealed class ZodBonusesGameInstaller : IInstaller
{
    public void Install(ContainerBuilder builder)
    {
        builder.Single<BonusesSystem>();
        builder.Single<BonusTerms>();
        builder.Single<ZodBonusesService>();
    }
}
