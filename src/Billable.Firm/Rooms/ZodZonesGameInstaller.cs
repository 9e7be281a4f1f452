/*
 * Fills the Autofac container with the services that rooms, their factories and their menus ask
 * for. Nested installers go first, then the room classes one by one. Much of what
 * ZodZoneController has injected is answered here, such as the currency provider and the marker
 * pools.
 */
using Autofac;
using Billable.Engine.Injection;
using Billable.Firm.Rooms.Cases;
using Billable.Firm.Rooms.Construction;
using Billable.Firm.Rooms.Events;
using Billable.Firm.Rooms.Improvements;
using Billable.Firm.Rooms.Markers;
using Billable.Firm.Rooms.Offices;
using Billable.Firm.Rooms.ProblemSolving;
using Billable.Firm.Rooms.Saves;
using Billable.Firm.Rooms.Statistics;
using Billable.Firm.Rooms.Supplies;
using Billable.Firm.Rooms.Vaults;
using Billable.Firm.Rooms.Views;
using Billable.Firm.Ui.Menus.Construction;
using Billable.Firm.Ui.Menus.Improvements;
using Billable.Firm.Ui.Menus.Management;
using Billable.Modules.Zones;

namespace Billable.Firm.Rooms;

/// <summary>Binds what all rooms share: their making, rules, records, markers and taps.</summary>
public sealed class ZodZonesGameInstaller : IInstaller
{
    public void Install(ContainerBuilder builder)
    {
        // Autofac by default resolves the last binding of a service, so the module's defaults go
        // in ahead of the room classes below, which can then take their place.
        builder.Install(
            new ZonesGameDefaultInstaller(),
            new OfficesInstaller(),
            new SuppliesInstaller(),
            new CasesInstaller(),
            new RoomStatisticsInstaller()
        );
        // ZodZoneModelFactory looks its templates up through this one.
        builder.Single<ZodZoneStaticModelsService>();
        builder.Single<ZodZoneModelFactory>();
        builder.Single<ZodZoneControllerFactory>();
        // Gives a length of 0 to a zone that is not an IZodJobDurationZone.
        builder.Single<ZodZonesTimedJobDurationProvider>();
        builder.Single<ZodZoneBonusProvider>();
        // The money that HasEnoughCurrencyToBuild compares prices with.
        builder.Single<ZodZoneCurrencyProvider>();
        builder.Single<ZodZoneDependenciesService>();
        builder.Single<ZodZoneCanLevelUpService>();
        builder.Single<ZodZonesSystemPersistentService>();
        builder.Single<ZodZoneSaveDataService>();

        builder.Single<ZodZonesEventsListenerProxy>();
        builder.Single<RoomTaps>();
        builder.Single<RoomProgress>();
        builder.Single<SolveService>();

        builder.Single<RoomDresser>();
        builder.Single<VendrelZoneSettings>();
        builder.Single<ZodZoneBuildJobViewsPool>();
        builder.Single<ZodZoneInvestigationJobViewsPool>();
        // Rooms borrow their upgrade arrow here and their money and heart effects from ZoneFxPool,
        // and return both when disposed.
        builder.Single<UpgradableZoneViewPool>();
        builder.Single<EmployeeNeededViewPool>();
        builder.Single<OfficeDocumentsRequiredBubbleViewPool>();
        builder.Single<ZoneFxPool>();
        builder.Single<FullVaultViewPool>();

        // A class may depend on one bound further down, since Autofac resolves dependencies only
        // when something is asked for.
        builder.Single<LevelPurchase>();
        builder.Single<UIZonesAdapter>();
        builder.Single<FullVaultQuestion>();
        builder.Single<RoomFraming>();
        builder.Single<NextRoom>();
        builder.Single<UIBuildersAdapter>();
        builder.Single<UIImprovementsAdapter>();
        builder.Single<BuildFinishWaitPopupDataService>();
    }
}
