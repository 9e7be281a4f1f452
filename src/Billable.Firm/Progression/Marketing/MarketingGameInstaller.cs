using Autofac;
using Billable.Engine.Injection;

namespace Billable.Firm.Progression.Marketing;

public sealed class MarketingGameInstaller : IInstaller
{
    public void Install(ContainerBuilder builder)
    {
        builder.Single<MarketingSystem>();
        builder.Single<MarketingUnlockedService>();
        builder.Single<MarketingCampaignPricingService>();
    }
}
