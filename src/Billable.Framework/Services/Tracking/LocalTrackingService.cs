using Billable.Framework.Services.Analytics;

namespace Billable.Framework.Services.Tracking;

/// <summary>Stands in for any of the tracking services, by writing what it is told to the local analytics file.</summary>
public sealed class LocalTrackingService(string serviceName, AnalyticsFile file) : IAttributionService
{
    private AttributionCallbackReceiver? _receiver;

    // The key is a secret, and stays out of the file.
    public void Initialize(string appKey, string appId, AttributionCallbackReceiver receiver)
    {
        _receiver = receiver;
        Configure("app_id", appId);
    }

    /// <summary>No advertisement leads to this game, so every installation is the player's own idea.</summary>
    public void Start() => _receiver?.OnConversionDataSuccess("""{"status":"organic"}""");

    public void Configure(string setting, object value) => file.Write(serviceName, "setting", setting, value);

    public void LogEvent(string name, float? value, params ReadOnlySpan<(string Key, object Value)> parameters)
    {
        var pairs = parameters.ToArray().Select(pair => FormattableString.Invariant($"{pair.Key}={pair.Value}"));
        file.Write([serviceName, name, value, .. pairs]);
    }
}
