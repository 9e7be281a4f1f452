/*
 * Registers with the Autofac container the services that draw an office's procedures, supply, time
 * and price them, and hear of their start and finish. ZodOfficeRoomProcedureGeneratorService is
 * built on an IProcedureGeneratorService, and ProcedureGeneratorService in turn on an
 * IProcedureGeneratorBonusService, so dropping one of these bindings breaks the chain above it.
 */
using Autofac;
using Billable.Engine.Injection;
using Billable.Firm.LiveOps.Seasons;
using Billable.Firm.People.Clients;
using Billable.Firm.Rooms.Offices.Procedures;

namespace Billable.Firm.Rooms.Offices;

/// <summary>Binds what offices need beyond the common room: their procedures, documents, gains and fees.</summary>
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
    }
}
