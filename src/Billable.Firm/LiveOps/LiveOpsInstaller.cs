/*
 * Registers the live-ops services with the container, some directly and the larger areas through
 * installers of their own. The calls only register: Autofac creates the objects later, so
 * PurchasesService can depend on InGameSystem although that is bound after it.
 */
using Autofac;
using Billable.Engine.Injection;
using Billable.Firm.LiveOps.Emergencies;
using Billable.Firm.LiveOps.Purchases;
using Billable.Firm.LiveOps.Quests;
using Billable.Firm.LiveOps.Reviews;
using Billable.Firm.LiveOps.Seasons;
using Billable.Firm.LiveOps.Sessions;
using Billable.Firm.LiveOps.Shop;
using Billable.Firm.Ui.Popups;
using Billable.Framework.Services.HelpDesk;
using Billable.Framework.Services.Reviews;

namespace Billable.Firm.LiveOps;

/// <summary>Binds sessions, purchases, seasons, quests, emergencies and the shop.</summary>
public sealed class LiveOpsInstaller : IInstaller
{
    public void Install(ContainerBuilder builder)
    {
        builder.Single<SessionService>();
        builder.Single<PurchasesService>();
        // PurchasesService and InGameEventsListener must share this one, since its
        // LastPurchaseResult is what keeps two purchases from running at once.
        builder.Single<InGameSystem>();
        builder.Single<InGameEventsListener>();
        builder.Install(new SeasonGameInstaller());
        builder.Install(new QuestsGameInstaller());
        builder.Install(new EmergenciesGameInstaller());
        builder.Single<ZodReviewFallback>();
        builder.Single<ReviewService>();
        builder.Single<StandInNotices>();
        builder.Install(new HelpDeskInstaller());
        builder.Install(new ShopGameInstaller());
    }
}
