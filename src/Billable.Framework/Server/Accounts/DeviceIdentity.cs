using Billable.Engine;
using Billable.Engine.Storage;

namespace Billable.Framework.Server.Accounts;

/// <summary>How this installation describes itself to the server.</summary>
public sealed class DeviceIdentity(Application application, Preferences preferences)
{
    private const string IdKey = "installation_id";

    public string Description => $"{application.Info.DeviceName} {application.Info.DeviceModel}";

    /// <summary>A desktop has no advertising id; the model stands in, as it does wherever tracking is limited.</summary>
    public string GetIDFA() => application.Info.DeviceModel;

    /// <summary>A random id, made once, that says nothing about the machine.</summary>
    public string GetIDFV()
    {
        if (!preferences.Has(IdKey))
            preferences.SetString(IdKey, Guid.NewGuid().ToString("N"));
        return preferences.GetString(IdKey);
    }
}
