using Billable.Engine.Routines;

namespace Billable.Framework.GameData.Bundles;

/// <summary>Where bundles of assets come from.</summary>
public interface IAssetBundleSource
{
    bool IsReady { get; }

    /// <summary>Fails with an <see cref="IOException"/> when the bundle cannot be had whole.</summary>
    Future<AssetBundle> Fetch(BundleAddress address, Action<float>? onProgress = null);

    /// <summary>At once, if an earlier fetch left it on this machine; otherwise null.</summary>
    AssetBundle? OpenCached(BundleAddress address);
}
