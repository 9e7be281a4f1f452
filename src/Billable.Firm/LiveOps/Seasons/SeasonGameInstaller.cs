/*
 * Registers the season system, the services behind it and the season menus with the container.
 * SeasonController is not bound here: SeasonsSystem constructs one for each season and has the
 * Injector fill its fields, so whatever a season injects must be resolvable by the time the first
 * one is created.
 */
using Autofac;
using Billable.Engine.Injection;
using Billable.Firm.LiveOps.Seasons.Prizes;
using Billable.Firm.Ui.Menus.Seasons;

namespace Billable.Firm.LiveOps.Seasons;

/// <summary>Binds the seasons and their services.</summary>
public sealed class SeasonGameInstaller : IInstaller
{
    public void Install(ContainerBuilder builder)
    {
        builder.Single<SeasonsSystem>();
        builder.Single<ZodSeasonStaticModelProvider>();
        builder.Single<ZodSeasonStartConditionsService>();
        builder.Single<ZodSeasonEndConditionsService>();
        builder.Single<ZodSeasonResetService>();
        builder.Single<ZodSeasonCaseService>();
        builder.Single<ZodSeasonPointsMultiplierService>();
        builder.Single<ZodSeasonEndDialogService>();
        builder.Single<ZodSeasonSystemEventsListener>();
        builder.Single<ZodSeasonAnalyticsService>();
        builder.Single<ZodSeasonPrizeControllerFactory>();
        builder.Single<ZodSeasonPrizeClaimService>();
        builder.Install(new SeasonMenusInstaller());
    }
}
