using Billable.Engine.Storage;

namespace Billable.Framework.GameData.Bundles;

/// <summary>Remembers, in the preferences, which bundle holds which asset.</summary>
public sealed class BundleIndex(Preferences preferences)
{
    // Asset names come from the server. Bare, one could read or replace any preference, the stored account among them.
    private const string KeyPrefix = "BundleOf:";

    public void Record(string bundleId, AssetBundle bundle)
    {
        foreach (var name in bundle.AssetNames)
            preferences.SetString(KeyPrefix + name, bundleId);
    }

    /// <summary>The bundle's id, for an asset's name in lower case; empty when no bundle has it.</summary>
    public string BundleOf(string assetName) => preferences.GetString(KeyPrefix + assetName);
}
