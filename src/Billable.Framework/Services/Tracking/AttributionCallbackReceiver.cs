using Billable.Engine.Diagnostics;

namespace Billable.Framework.Services.Tracking;

/// <summary>Hears what the attribution service finds out. Nothing in the game hangs on it, so it is only logged.</summary>
public class AttributionCallbackReceiver
{
    public virtual void OnConversionDataSuccess(string data) => Log.Info($"didReceiveConversionData {data}");

    public virtual void OnConversionDataFail(string reason) => Log.Info($"didReceiveConversionDataWithError {reason}");

    public virtual void OnAppOpenAttribution(string data) => Log.Info($"onAppOpenAttribution {data}");

    public virtual void OnAppOpenAttributionFailure(string reason) => Log.Info($"onAppOpenAttributionFailure {reason}");
}
