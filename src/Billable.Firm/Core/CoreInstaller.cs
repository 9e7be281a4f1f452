/*
 * Registers the services group by group: globals, flags and analytics, then statistics,
 * currencies, buildings with travel, saves and time away. The reusable modules come in through
 * their own installers, and the firm's classes beside them fill in what is particular to the game,
 * such as CityProgressService for the buildings. ZodGameInstaller runs it with the world's
 * installers, ahead of rooms, people and progression.
 */
using Autofac;
using Billable.Engine.Injection;
using Billable.Firm.Core.Analytics;
using Billable.Firm.Core.Away;
using Billable.Firm.Core.Cities;
using Billable.Firm.Core.Currencies;
using Billable.Firm.Core.Events;
using Billable.Firm.Core.Flags;
using Billable.Firm.Core.Globals;
using Billable.Firm.Core.Saves;
using Billable.Firm.Core.Statistics;
using Billable.Firm.Core.Travel;
using Billable.Firm.Menus.Travel;
using Billable.Framework.GameData.Saves;
using Billable.Framework.GameData.Statistics;
using Billable.Modules.Away;
using Billable.Modules.Cities;

namespace Billable.Firm.Core;

/// <summary>Binds what the firm's features stand on: currencies, buildings, saves, travel, time away and the event hub.</summary>
public sealed class CoreInstaller : IInstaller
{
    public void Install(ContainerBuilder builder)
    {
        builder.Single<GlobalsSystem>();
        builder.Single<FlagsProviderService>();
        builder.Single<GameplayEventsListener>();
        builder.Single<ZodAnalyticsService>();
        builder.Single<AnalyticToolsService>();

        builder.Single<StatisticsSystem>();
        builder.Single<ZodStatisticsService>();
        builder.Single<ZodStatisticsPersistentDataService>();

        builder.Single<CurrencyService>();
        builder.Single<CurrencyStatistic>();
        builder.Single<CurrencyAnalyticsService>();
        builder.Single<MoneyCapacityService>();
        builder.Single<ZodCurrencyEventListener>();

        // The type argument names the firm's own city system. CityProgressService injects
        // VendrelCitySystem by that class, not by an interface, so a change here has to reach it
        // too.
        builder.Install(new CityModuleInstaller<VendrelCitySystem>());
        builder.Single<CityStaticModelsService>();
        builder.Single<CityProgressService>();
        // One shared instance matters: it remembers the loaded scene in a field, and another
        // instance would not know what to unload before the next load.
        builder.Single<CitySceneService>();
        builder.Single<CityPersistentDataService>();
        builder.Single<CityListener>();
        builder.Single<ZodCityParhfindingSystem>();
        builder.Single<ZodCitySystemPersistentService>();
        builder.Single<VendrelDependantDataProvider>();
        builder.Single<ZodTimeService>();
        builder.Single<TravelService>();
        builder.Single<UICityAdapter>();
        builder.Single<ZodTravelToCourtService>();

        builder.Install(new SaveCoreInstaller<VendrelGamePersistentModel>());
        // The second save model is installed under an id of its own, beside the first, which is
        // given none.
        builder.Install(new SaveCoreInstaller<ZodGamePersistentModel>(ZodGamePersistentModel.ServiceId));
        builder.Single<SaveSettings>();
        builder.Single<VendrelPersistentModelService>();
        builder.Single<ZodPersistentModelGeneratorService>();
        builder.Single<VendrelSaveConversorService>();

        builder.Install(new AwayModuleInstaller());
        builder.Single<ZodAwayTimeService>();
        builder.Single<ZodAwaySimulatorService>();
    }
}
