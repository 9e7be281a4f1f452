/*
 * Registers the case classes in the container, which then supplies their constructor arguments,
 * such as the definitions and creators that CaseSystem needs.
 */
using Autofac;
using Billable.Engine.Injection;
using Billable.Firm.LiveOps.Seasons;
using Billable.Firm.Rooms.Meetings;

namespace Billable.Firm.Rooms.Cases;

/// <summary>Binds the cases of the seasons, and the room that shows them.</summary>
public sealed class CasesInstaller : IInstaller
{
    public void Install(ContainerBuilder builder)
    {
        builder.Single<CaseSystem>();
        builder.Single<CaseCreatorsFactory>();
        // CaseCreatorsFactory falls back on this creator for an unknown controller, so its lookup
        // would throw without this binding.
        builder.Single<CaseCreatorSpecial>();
        builder.Single<GameCasesPlayerInfo>();
        builder.Single<CaseDataProvider>();
        builder.Single<CasesDataServiceStaticModel>();
        builder.Single<ZodCasesSystem>();
        builder.Single<SpecialCasePrizesService>();
        builder.Single<ZodZoneCaseEventsListener>();
        builder.Single<CaseBubblesViewPool>();
    }
}
