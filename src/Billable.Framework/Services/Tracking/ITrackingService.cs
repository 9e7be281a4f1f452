namespace Billable.Framework.Services.Tracking;

/// <summary>An outside service that counts named events: the app-event, the social or the attribution service.</summary>
public interface ITrackingService
{
    void Configure(string setting, object value);

    void LogEvent(string name, float? value, params ReadOnlySpan<(string Key, object Value)> parameters);
}

/// <summary>The service that says which advertisement an installation came from.</summary>
public interface IAttributionService : ITrackingService
{
    void Initialize(string appKey, string appId, AttributionCallbackReceiver receiver);

    void Start();
}
