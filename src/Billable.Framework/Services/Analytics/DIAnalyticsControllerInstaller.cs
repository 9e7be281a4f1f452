using Autofac;
using Billable.Engine.Injection;

namespace Billable.Framework.Services.Analytics;

/// <summary>Binds the analytics facade and its providers. Belongs in the root container.</summary>
public sealed class DIAnalyticsControllerInstaller(AnalyticsSettings? settings = null) : IInstaller
{
    public void Install(ContainerBuilder builder)
    {
        builder.Instance(settings ?? new AnalyticsSettings());
        builder.Single<AnalyticsFile>();
        builder.Single<LocalDesignAnalytics>();
        builder.Single<IAnalyticsProvider, DesignAnalyticsProvider>(AnalyticsController.DesignAnalytics);
        builder.Single<AnalyticsController>();
    }
}
