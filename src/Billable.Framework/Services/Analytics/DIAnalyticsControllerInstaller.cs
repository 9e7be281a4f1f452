using Autofac;
using Billable.Engine;
using Billable.Engine.Injection;
using Billable.Engine.Tree;

namespace Billable.Framework.Services.Analytics;

/// <summary>Binds the analytics facade and its providers. Belongs in the root container.</summary>
public sealed class DIAnalyticsControllerInstaller(AnalyticsSettings? settings = null) : IInstaller
{
    /// <summary>In a development build, a <see cref="SettingsHack"/> below this node replaces the settings.</summary>
    public Node? Scene { get; init; }

    public void Install(ContainerBuilder builder)
    {
        builder.Register(context => BindAnalyticsSettings(context.Resolve<Application>().Info)).SingleInstance();
        builder.Single<AnalyticsFile>();
        builder.Single<LocalDesignAnalytics>();
        builder.Single<IAnalyticsProvider, DesignAnalyticsProvider>(AnalyticsController.DesignAnalytics);
        builder.Single<EditorAnalyticsProvider, EditorAnalyticsProvider>();
        builder.Single<AnalyticsController>();
    }

    private AnalyticsSettings BindAnalyticsSettings(ApplicationInfo build)
    {
        var replacement = build.IsDevelopmentBuild ? Scene?.FindAll<SettingsHack>(includeInactive: true).FirstOrDefault() : null;
        return replacement?.AnalyticsSettings ?? settings ?? new AnalyticsSettings();
    }
}
