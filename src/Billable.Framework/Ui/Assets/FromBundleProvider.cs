/*
 * Serves assets from bundles already on this machine and passes other requests down the provider
 * chain. The index maps an asset name to a bundle id; the bundle is opened on demand and kept with
 * a count of holds. UnloadResource gives back one hold, and the last one closes the bundle.
 * Leaving the scene does the same for each request marked ON_EXIT_SCENE, while Dispose closes what
 * is open whatever the counts.
 */
using Billable.Framework.Core.Messaging;
using Billable.Framework.Core.Scenes;
using Billable.Framework.GameData;
using Billable.Framework.GameData.Bundles;

namespace Billable.Framework.Ui.Assets;

/// <summary>An open bundle, and how many requests hold it.</summary>
public sealed class BundleData(AssetBundle bundle)
{
    public AssetBundle Bundle => bundle;

    public int AssetsCount { get; internal set; }
}

/// <summary>
/// The bundles that <see cref="TaskLoadBundles"/> has fetched. It never waits for the network: one that is not on this
/// machine simply has no assets.
/// </summary>
public sealed class FromBundleProvider : AssetProvider, IDisposable
{
    /// <summary>
    /// In lower case because the name is lowered before it is split.
    /// </summary>
    private const string CopyMark = "(clone)";

    private readonly IMessageBus _bus;
    private readonly IGameStaticModel _design;
    private readonly IAssetBundleSource _source;
    private readonly BundleIndex _index;
    private readonly OrderedDictionary<string, BundleData> _openedBundles = [];
    /// <summary>
    /// A list, not a set: a name requested twice took two holds and must give back two.
    /// </summary>
    private readonly List<string> _toCleanOnExitSceneBundles = [];

    public FromBundleProvider(IMessageBus bus, IGameStaticModel design, IAssetBundleSource source, BundleIndex index)
    {
        _bus = bus;
        _design = design;
        _source = source;
        _index = index;
        _bus.Subscribe<ExitSceneEvent>(OnExitScene);
    }

    /// <summary>By bundle id.</summary>
    public IReadOnlyDictionary<string, BundleData> OpenedBundles => _openedBundles;

    public override T? ProvideResourceByName<T>(string name, bool closeBundle, CleanType cleanType)
        where T : class
    {
        var lower = name.ToLowerInvariant();
        // The next provider gets the name as it was written, since the hand-made atlas matches
        // letter case.
        if (TryResolveResource<T>(lower, closeBundle) is not { } asset)
            return base.ProvideResourceByName<T>(name, closeBundle, cleanType);

        if (cleanType == CleanType.ON_EXIT_SCENE)
            _toCleanOnExitSceneBundles.Add(lower);
        return asset;
    }

    public override bool UnloadResource(string name)
    {
        // A copy's name leads back to its template: "Dragon(Clone)" becomes "dragon".
        var key = name.ToLowerInvariant().Split(CopyMark)[0];
        if (!_openedBundles.TryGetValue(key, out var opened))
            return base.UnloadResource(key);

        // Two requests make a count of 2; the first return leaves 1 and the bundle open, the
        // second closes it.
        opened.AssetsCount--;
        if (opened.AssetsCount <= 0)
        {
            opened.Bundle.Unload();
            _openedBundles.Remove(key);
        }

        return true;
    }

    public void Dispose()
    {
        _bus.UnSubscribe<ExitSceneEvent>(OnExitScene);
        foreach (var opened in _openedBundles.Values)
            opened.Bundle.Unload();
        _openedBundles.Clear();
    }

    private T? TryResolveResource<T>(string name, bool closeBundle)
        where T : class
    {
        var id = _index.BundleOf(name);
        if (_openedBundles.TryGetValue(id, out var opened))
        {
            // A bundle that was already open stays so even with closeBundle, because others may
            // hold it.
            opened.AssetsCount++;
            return opened.Bundle.Find<T>(name);
        }

        if (OpenBundle(id) is not { } bundle)
            return null;

        var asset = bundle.Find<T>(name);
        // Only a bundle opened by this very request is closed here, before it is ever listed.
        if (asset is null || closeBundle)
            bundle.Unload();
        else
            _openedBundles[id] = new BundleData(bundle) { AssetsCount = 1 };
        return asset;
    }

    // The index outlives the design data, which may no longer list the bundle.
    private AssetBundle? OpenBundle(string id) =>
        _design.Bundles.Contains(id) ? _source.OpenCached(_design.GetBundleModel(id)!.Address) : null;

    private void OnExitScene(ExitSceneEvent exit)
    {
        foreach (var name in _toCleanOnExitSceneBundles)
            UnloadResource(name);

        // Kept, the names would give back the next scene's holds too.
        _toCleanOnExitSceneBundles.Clear();
    }
}
