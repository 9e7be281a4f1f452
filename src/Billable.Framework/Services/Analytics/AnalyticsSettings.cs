using Billable.Engine;

namespace Billable.Framework.Services.Analytics;

/// <summary>Whether reports are sent: always in a release build, and in a development build only when asked for.</summary>
public sealed class AnalyticsSettings
{
    public bool AnalyticsInDevelopmentEnabled { get; init; }

    public bool AreAnalyticsEnabled(ApplicationInfo build) => !build.IsDevelopmentBuild || AnalyticsInDevelopmentEnabled;
}
