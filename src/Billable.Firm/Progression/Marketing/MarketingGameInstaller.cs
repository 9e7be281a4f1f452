/*
 * Registers the client flow, campaign pricing and unlock checks with the container, so that the
 * marketing classes can have one another injected.
 */
using Autofac;
using Billable.Engine.Injection;

namespace Billable.Firm.Progression.Marketing;

/// <summary>Binds what brings the clients.</summary>
public sealed class MarketingGameInstaller : IInstaller
{
    public void Install(ContainerBuilder builder)
    {
        builder.Single<MarketingSystem>();
        builder.Single<MarketingUnlockedService>();
        builder.Single<ClientFlow>();
        builder.Single<MarketingCampaignPricingService>();
    }
}
