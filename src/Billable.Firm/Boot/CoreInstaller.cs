/*
 * Registers the firm's base services in groups: flags and statistics, money, cities and travel,
 * saves, and time away. Autofac looks dependencies up when a service is resolved, so a service may
 * depend on one registered further down. GameSystem works with several of these, such as
 * SaveKeeper and Departure, and drives them through its own fixed order of calls.
 */
using Autofac;
using Billable.Engine.Injection;
using Billable.Firm.Data.Flags;
using Billable.Firm.Data.Globals;
using Billable.Firm.Data.Saves;
using Billable.Firm.Data.Statistics;
using Billable.Firm.Economy.Currencies;
using Billable.Firm.Economy.TimeAway;
using Billable.Firm.Reporting;
using Billable.Firm.Ui.Menus.Travel;
using Billable.Firm.World.Buildings;
using Billable.Firm.World.Travel;
using Billable.Framework.GameData.Saves;
using Billable.Framework.GameData.Statistics;
using Billable.Modules.Away;
using Billable.Modules.Cities;

namespace Billable.Firm.Boot;

/// <summary>Binds what the firm's features stand on: currencies, buildings, saves, travel and time away.</summary>
public sealed class CoreInstaller : IInstaller
{
    public void Install(ContainerBuilder builder)
    {
        builder.Single<GlobalsSystem>();
        builder.Single<FlagsProviderService>();
        builder.Single<ZodAnalyticsService>();
        builder.Single<AnalyticToolsService>();

        builder.Single<StatisticsSystem>();
        builder.Single<ZodStatisticsService>();
        builder.Single<ZodStatisticsPersistentDataService>();

        builder.Single<CurrencyService>();
        builder.Single<CurrencyStatistic>();
        builder.Single<PremiumCurrencyStatistic>();
        builder.Single<CurrencyAnalyticsService>();
        builder.Single<MoneyCapacityService>();
        builder.Single<OwedMoney>();
        builder.Single<ZodCurrencyEventListener>();

        // The type argument chooses the city system that the module runs on; the firm's own city
        // services follow it.
        builder.Install(new CityModuleInstaller<VendrelCitySystem>());
        builder.Single<CityStaticModelsService>();
        builder.Single<CityProgressService>();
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

        // Two save cores, one for each model type. The second is given a service id of its own,
        // while the first takes the installer's default.
        builder.Install(new SaveCoreInstaller<VendrelGamePersistentModel>());
        builder.Install(new SaveCoreInstaller<ZodGamePersistentModel>(ZodGamePersistentModel.ServiceId));
        builder.Single<SaveKeeper>();
        // GameSystem offers its FinishCalls to a quit and calls its DropCalls on a teardown, and
        // both have to act on the same web call engine.
        builder.Single<Departure>();
        builder.Single<VendrelPersistentModelService>();
        builder.Single<ZodPersistentModelGeneratorService>();
        builder.Single<VendrelSaveConversorService>();

        builder.Install(new AwayModuleInstaller());
        builder.Single<ZodAwayTimeService>();
        builder.Single<ZodAwaySimulatorService>();
        builder.Single<OfflineWork>();
    }
}
