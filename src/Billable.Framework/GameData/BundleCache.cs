using System.Text;
using Billable.Engine.Diagnostics;
using Billable.Engine.Storage;
using Billable.Framework.GameData.Json;
using Billable.Framework.Server;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Billable.Framework.GameData;

/// <summary>Keeps the last downloaded design bundle, so that a login which names it again needs no download.</summary>
public sealed class BundleCache(DataFolder folder, Preferences preferences, IJsonSystem json, ISecuritySigner signer)
{
    private const string FileName = "design.json";
    private const string NameKey = "gdbn";
    private const string CrcKey = "gdc";

    // Where 1.0.0 kept the text, which made the preferences too large for a nearly full disk.
    private const string OldContentKey = "gdf";

    public bool Use(object target, string bundleName, string crc)
    {
        if (preferences.GetString(NameKey) != bundleName || preferences.GetString(CrcKey) != crc)
            return false;
        var content = "";
        Log.Guard(() => content = Encoding.UTF8.GetString(folder.Read(FileName) ?? []));
        var localCrc = signer.Md5(content);
        if (localCrc != crc)
        {
            Log.Info($"GameData cache file wrong CRC. Local={localCrc} Remote={crc} Requesting a new file.");
            return false;
        }

        Log.Info($"Using GameData from cache! {bundleName}");
        return TryRead(() => json.PopulateObject(content, target));
    }

    public bool SetAndSave(object target, string bundleName, string content)
    {
        var applied = TryRead(() =>
        {
            // An error page may well be valid JSON, and would be read without complaint.
            if (JObject.Parse(content)["gameData"] is not JObject)
                throw new JsonSerializationException("The text has no gameData member.");
            json.PopulateObject(content, target);
        });
        if (!applied)
            return false;

        preferences.SetString(NameKey, bundleName);
        preferences.SetString(CrcKey, signer.Md5(content));
        preferences.Delete(OldContentKey);

        // Without the file, the next login downloads the bundle again.
        Log.Guard(() => folder.Write(FileName, Encoding.UTF8.GetBytes(content)));
        Log.Info($"New game data used and saved for next boot ups {bundleName}");
        return true;
    }

    private static bool TryRead(Action read)
    {
        try
        {
            read();
            return true;
        }
        catch (Exception error)
        {
            Log.Error($"UNABLE TO DESERIALIZE GAME STATIC DATA CONTENT. FORCING RELOAD. {error.Message}", error);
            return false;
        }
    }
}
