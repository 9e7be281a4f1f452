using Autofac;
using Billable.Engine.Injection;
using Billable.Firm.LiveOps.Seasons;
using Billable.Firm.People.Clients;
using Billable.Firm.Rooms.Cases;
using Billable.Firm.Rooms.Meetings;
using Billable.Firm.Rooms.Offices.Procedures;
using Billable.Firm.Rooms.ProblemSolving;
using Billable.Firm.Rooms.Statistics;
using Billable.Firm.Rooms.StorageRooms;
using Billable.Firm.Rooms.Supplies;
using Billable.Firm.Ui.Menus.Statistics;

namespace Billable.Firm.Rooms.Offices;

/// <summary>Binds what the kinds of room need beyond the common room: procedures, supplies, cases and figures.</summary>
public sealed class OfficesInstaller : IInstaller
{
    public void Install(ContainerBuilder builder)
    {
        builder.Single<ZodOfficeRoomEventsListener>();
        builder.Single<ZodOfficeRoomProcedureGeneratorService>();
        builder.Single<OfficesAvailableForClientService>();

        builder.Single<ProcedureGeneratorService>();
        builder.Single<ProcedureGeneratorBonusService>();
        builder.Single<ProcedureTypesProvider>();
        builder.Single<ProcedureFeatureService>();
        builder.Single<DocumentSupply>();
        builder.Single<OfficeGains>();
        builder.Single<ClientFees>();
        builder.Single<SeasonProceduresFeature>();

        builder.Single<StorageRoomDocumentsBubbleViewPool>();
        builder.Single<SuppliesBoxSpawnService>();
        builder.Single<SuppliesBoxViewPool>();
        builder.Single<SuppliesBoxContentViewPool>();

        builder.Single<CaseSystem>();
        builder.Single<CaseCreatorsFactory>();
        builder.Single<CaseCreatorSpecial>();
        builder.Single<GameCasesPlayerInfo>();
        builder.Single<CaseDataProvider>();
        builder.Single<CasesDataServiceStaticModel>();
        builder.Single<ZodCasesSystem>();
        builder.Single<SpecialCasePrizesService>();
        builder.Single<ZodZoneCaseEventsListener>();
        builder.Single<CaseBubblesViewPool>();

        builder.Single<OfficeRoomsProfitsService>();
        builder.Single<ZonesStatsService>();
        builder.Single<ZoneStatProviderFactory>();
        builder.Single<UIManagementStatisticsAdapter>();
        builder.Single<SolveService>();
    }
}
