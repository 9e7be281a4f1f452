/*
 * Registers the services of the emergencies, their booster and their vehicles, one Single call for
 * each class. The classes reach one another through injected interfaces, as the booster system
 * does with the emergencies system, so leaving one out breaks those that ask for it.
 */
using Autofac;
using Billable.Engine.Injection;
using Billable.Firm.LiveOps.Ambulances;
using Billable.Firm.Ui.Menus.Emergencies;

namespace Billable.Firm.LiveOps.Emergencies;

/// <summary>Binds the emergencies with their rewards, their booster and their vehicles.</summary>
public sealed class EmergenciesGameInstaller : IInstaller
{
    public void Install(ContainerBuilder builder)
    {
        builder.Single<EmergenciesEventsListener>();
        builder.Single<EmergenciesStaticProvider>();
        builder.Single<DiseaseSelector>();
        builder.Single<EmergenciesGroupSelector>();
        builder.Single<EmergenciesSynchronizer>();
        // Has to be one shared instance, because it keeps the amounts fixed at the draw in its own
        // properties until they are paid.
        builder.Single<EmergenciesRewardsService>();
        builder.Single<UIEmergenciesAdapter>();
        builder.Single<OfflineEmergenciesService>();
        builder.Single<EmergencyRunIds>();
        builder.Single<EmergenciesSystem>();

        builder.Single<EmergenciesBoosterEventsListener>();
        builder.Single<EmergenciesBoosterSystem>();

        builder.Single<AmbulanceEventsListener>();
        builder.Single<ParamedicPool>();
        builder.Single<AmbulancesSystem>();
    }
}
