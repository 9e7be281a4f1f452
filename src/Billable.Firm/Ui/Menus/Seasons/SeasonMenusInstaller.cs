/*
 * Registers the season's screens, their adapter, the offer provider and one text and icon provider
 * per type of prize.
 */
using Autofac;
using Billable.Engine.Injection;

namespace Billable.Firm.Ui.Menus.Seasons;

/// <summary>Binds what the season's screens read.</summary>
public sealed class SeasonMenusInstaller : IInstaller
{
    public void Install(ContainerBuilder builder)
    {
        builder.Single<SeasonScreens>();
        builder.Single<SeasonUIAdapter>();
        builder.Single<ISeasonOfferContentProvider, ZodSeasonOfferContentProvider>();
        // These share one service type, so SeasonUIAdapter receives them as a list and picks by
        // PrizeType. A new type of prize needs its own line here, or looking it up throws.
        builder.Single<SeasonPrizeUIDataProvider, MoneySeasonPrizeUIDataProvider>();
        builder.Single<SeasonPrizeUIDataProvider, CoinsSeasonPrizeUIDataProvider>();
        builder.Single<SeasonPrizeUIDataProvider, TokensSeasonPrizeUIDataProvider>();
        builder.Single<SeasonPrizeUIDataProvider, ClueSeasonPrizeUIDataProvider>();
        builder.Single<SeasonPrizeUIDataProvider, SkillSeasonPrizeUIDataProvider>();
        builder.Single<SeasonPrizeUIDataProvider, SkillChargesSeasonPrizeUIDataProvider>();
    }
}
