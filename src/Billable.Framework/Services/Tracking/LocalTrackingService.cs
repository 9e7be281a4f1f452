using Billable.Framework.Services.Analytics;

namespace Billable.Framework.Services.Tracking;

/// <summary>An outside service that counts named events: the app-event, the social or the attribution service.</summary>
public interface ITrackingService
{
    void Configure(string setting, object value);

    void LogEvent(string name, float? value, params ReadOnlySpan<(string Key, object Value)> parameters);
}

/// <summary>Stands in for one of them by writing to the local analytics file.</summary>
public sealed class LocalTrackingService(string serviceName, AnalyticsFile file) : ITrackingService
{
    // Settings say who reports, which a file on the player's own machine has no use for.
    public void Configure(string setting, object value) { }

    public void LogEvent(string name, float? value, params ReadOnlySpan<(string Key, object Value)> parameters)
    {
        var pairs = parameters.ToArray().Select(pair => FormattableString.Invariant($"{pair.Key}={pair.Value}"));
        file.Write([serviceName, name, value, .. pairs]);
    }
}
