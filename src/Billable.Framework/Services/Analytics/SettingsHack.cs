using Billable.Engine.Tree;

namespace Billable.Framework.Services.Analytics;

/// <summary>
/// Lets a development scene bring analytics settings of its own; see <see cref="DIAnalyticsControllerInstaller"/>.
/// The game does not use it.
/// </summary>
public sealed class SettingsHack(AnalyticsSettings analyticsSettings) : Component
{
    public AnalyticsSettings AnalyticsSettings => analyticsSettings;
}
