using Billable.Engine.Routines;

namespace Billable.Framework.GameData.Bundles;

/// <summary>Assets that are fetched together.</summary>
public interface IAssetBundle
{
    /// <summary>In the bundle's own order.</summary>
    IReadOnlyList<string> AssetNames { get; }

    object? Find(string name);

    /// <summary>Lets go of the assets. What was already made from them lives on.</summary>
    void Unload();
}

/// <summary>Where bundles come from. A source that downloads caches them under their hash and verifies their CRC.</summary>
public interface IAssetBundleSource
{
    bool IsReady { get; }

    /// <summary>Fails with an <see cref="IOException"/> when the bundle cannot be had.</summary>
    Future<IAssetBundle> Fetch(RepositoryConfig config, Action<float> onProgress);
}
