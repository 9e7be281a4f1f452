using Autofac;
using Billable.Engine.Injection;
using Billable.Framework.Services.Analytics;

namespace Billable.Framework.Services.Tracking;

/// <summary>Adds the event, social and attribution providers to the analytics facade, each on a local stand-in.</summary>
public sealed class TrackingInstaller : IInstaller
{
    public void Install(ContainerBuilder builder)
    {
        // Nobody is asked for consent on the desktop, so none has been given.
        Bind(builder, AnalyticsController.EventAnalytics, "event", service => new EventAnalyticsProvider(service, () => false));
        Bind(builder, AnalyticsController.SocialAnalytics, "social", service => new SocialAnalyticsProvider(service));
        Bind(
            builder,
            AnalyticsController.AttributionAnalytics,
            "attribution",
            service => new AttributionAnalyticsProvider(service, new())
        );
        builder.Instance(new FunnelSettings());
        builder.Single<FunnelSystem>();
        builder.Single<TestABUtils>();
    }

    private static void Bind<T>(ContainerBuilder builder, string id, string serviceName, Func<ITrackingService, T> make)
        where T : IAnalyticsProvider =>
        builder
            .Register(context => make(new LocalTrackingService(serviceName, context.Resolve<AnalyticsFile>())))
            .AsSelf()
            .Keyed<IAnalyticsProvider>(id)
            .SingleInstance();
}
