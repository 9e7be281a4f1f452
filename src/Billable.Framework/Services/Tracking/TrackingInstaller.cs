using Autofac;
using Billable.Engine.Injection;
using Billable.Framework.Services.Analytics;
using Billable.Framework.Services.Consent;

namespace Billable.Framework.Services.Tracking;

/// <summary>
/// Adds the event, social and attribution providers to the analytics facade, each on a local stand-in, and binds what else
/// says who the player is. The game binds the <see cref="IConsentProvider"/>.
/// </summary>
public sealed class TrackingInstaller : IInstaller
{
    public AttributionSettings Attribution { get; init; } = new();

    public FunnelSettings Funnels { get; init; } = new();

    public void Install(ContainerBuilder builder)
    {
        Bind<EventAnalyticsProvider>(builder, AnalyticsController.EventAnalytics, "event");
        Bind<SocialAnalyticsProvider>(builder, AnalyticsController.SocialAnalytics, "social");
        Bind<AttributionAnalyticsProvider>(builder, AnalyticsController.AttributionAnalytics, "attribution");
        builder.Instance(Attribution);
        builder.Single<AttributionCallbackReceiver>();
        builder.Single<LogCrashReporter>();
        builder.Single<IdfaSystem>();
        builder.Instance(Funnels);
        builder.Single<FunnelSystem>();
    }

    private static void Bind<T>(ContainerBuilder builder, string id, string serviceName)
        where T : IAnalyticsProvider =>
        builder
            .RegisterType<T>()
            .WithParameter(
                (parameter, _) => parameter.ParameterType.IsAssignableTo(typeof(ITrackingService)),
                (_, context) => new LocalTrackingService(serviceName, context.Resolve<AnalyticsFile>())
            )
            .AsSelf()
            .Keyed<IAnalyticsProvider>(id)
            .SingleInstance();
}
