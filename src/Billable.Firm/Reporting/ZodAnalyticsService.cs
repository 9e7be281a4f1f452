/*
 * Sends one-off analytics events by wrapping a name, categories and an optional value in a plain
 * DesignEvent, with an empty dictionary as its second argument, and handing that to the analytics
 * provider. Nothing is checked or stored on the way, and the constants supply category texts.
 */
using Billable.Framework.Services.Analytics;

namespace Billable.Firm.Reporting;

/// <summary>Sends design events that have no class of their own.</summary>
public interface IZodAnalyticsService
{
    void SendZodEvent(string name, string[] categories, float? value = null);
}

/// <inheritdoc/>
public sealed class ZodAnalyticsService(IAnalyticsProvider analytics) : IZodAnalyticsService
{
    public void SendZodEvent(string name, string[] categories, float? value = null) =>
        analytics.SendEvent(new DesignEvent(name, new Dictionary<string, string>(), categories, value));
}

/// <summary>The categories of such events.</summary>
public static class AnalyticsConstants
{
    public const string CAT_EMERGENCIES = "Emergencies";
    public const string CAT_SOLVE_BUTTON = "SolveButton";
    public const string CAT_REPUTATION = "Reputation";
    public const string CAT_REPUTATION_UPGRADE = "Upgrade";
    public const string CAT_SKILLS = "Skills";
}
