/*
 * Turns a geo-IP web reply into a GeoIpResult and keeps its raw text in the preferences. Localize
 * reads the stored text first; LookUp does the web request, with callbacks when the caller is
 * still waiting and without them when it only renews the stored text. Parse serves both, so stored
 * and fresh text meet the same test.
 */
using Billable.Engine.Diagnostics;
using Billable.Engine.Routines;
using Billable.Engine.Storage;
using Billable.Engine.Web;
using Billable.Framework.GameData.Json;
using Billable.Framework.Services.Analytics;
using Newtonsoft.Json;

namespace Billable.Framework.Server.Accounts;

/// <summary>Finds out which country the player is in.</summary>
public interface ICallGeoIp
{
    GeoIpResult GeoData { get; }

    /// <summary>Runs exactly one of the callbacks: at once when an earlier answer is stored.</summary>
    void Localize(Action<GeoIpResult> onOk, Action onFail);
}

/// <summary>Answers from the last stored reply when it can, and refreshes that reply for the next start either way.</summary>
public sealed class CallGeoIp(
    WebRequester web,
    CoreServerSettings settings,
    Preferences preferences,
    IJsonSystem json,
    IAnalyticsProvider analytics
) : ICallGeoIp
{
    private const string StoredKey = "geoip_data";
    private const int StatusOk = 200;

    public GeoIpResult GeoData { get; private set; } = new();

    public void Localize(Action<GeoIpResult> onOk, Action onFail)
    {
        var stored = preferences.Has(StoredKey) ? Parse(preferences.GetString(StoredKey)) : null;
        // Unreadable stored text counts as none. GeoData then holds the placeholder country "ND"
        // until a lookup succeeds, and keeps it if the lookup fails.
        GeoData = stored ?? new GeoIpResult();
        if (stored is null)
        {
            LookUp(onOk, onFail).Forget();
            return;
        }

        Log.Info("GEO IP CACHED!");
        onOk(stored);
        LookUp(null, null).Forget();
    }

    private async Future LookUp(Action<GeoIpResult>? onOk, Action? onFail)
    {
        Log.Info("#networking# Calling geo ip...");
        var reply = await web.Get(settings.GeoIpURL);
        Log.Info($"#networking# Geo ip result: {reply.Text}");
        if (reply.Status == StatusOk && Parse(reply.Text) is { } result)
        {
            // Stored only after it has parsed, so a bad reply does not replace a good one.
            preferences.SetString(StoredKey, reply.Text);
            // A refresh stops here: GeoData keeps the answer already given to the caller.
            if (onOk is null)
                return;
            GeoData = result;
            onOk(result);
        }
        else if (onFail is not null)
        {
            // Only a reply with status 200 that could not be read is reported; other statuses just
            // run the callback.
            if (reply.Status == StatusOk)
                analytics.SendEvent(new ErrorEvent("GEOIP_FAILED", ErrorEvent.ESeverity.Error, "Failed to get Geo IP"));
            onFail();
        }
    }

    private GeoIpResult? Parse(string text)
    {
        try
        {
            return json.DeserializeObject<GeoIpResult>(text);
        }
        catch (JsonException error)
        {
            Log.Warning("A geo-IP reply could not be read.", error);
            return null;
        }
    }
}
