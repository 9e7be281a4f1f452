using Billable.Engine.Diagnostics;
using Billable.Engine.Tree;
using Billable.Engine.Ui;

namespace Billable.Framework.Ui.Assets;

/// <summary>
/// Looks in the downloaded bundles, the built-in atlases, the hand-made <see cref="Atlas"/> if the game has one, and last
/// among the game's own sprites and templates.
/// </summary>
public sealed class AssetManager(FromBundleProvider bundles, FromResourcesFolderProvider resources, CustomAtlasSettings settings)
    : IAssetProvider,
        IProvideFromAtlas
{
    private readonly SortedSet<string> _misses = new(StringComparer.Ordinal);

    /// <summary>The names that were asked for in vain. Callers show nothing for them, so this is the only trace.</summary>
    public IReadOnlyCollection<string> Misses => _misses;

    // Linked at the first request: the manager may be made before the bundles have arrived.
    private Chain Providers => field ??= Link();

    public T? ProvideResourceByName<T>(string? name, bool closeBundle = false, CleanType cleanType = CleanType.ON_EXIT_SCENE)
        where T : class
    {
        if (string.IsNullOrEmpty(name))
            return null;

        var asset = Providers.Head.ProvideResourceByName<T>(name, closeBundle, cleanType);
        if (asset is null)
            _misses.Add(name);
        return asset;
    }

    public Sprite? ProvideSpriteFromAtlasByName(string name)
    {
        if (Providers.HandMade is { } handMade)
            return handMade.ProvideResourceByName<Sprite>(name, closeBundle: false, CleanType.MANUAL);

        Log.Error("#AssetManager# Atlas is not created!");
        return null;
    }

    public bool UnloadResource(string name) => Providers.Head.UnloadResource(name);

    private Chain Link()
    {
        foreach (var name in settings.BundleAtlasesNames)
            bundles.ProvideResourceByName<SpriteAtlas>(name, closeBundle: false, CleanType.MANUAL);

        AssetProvider? handMade = LoadAtlas() is { } atlas ? new FromAtlasProvider(atlas) { NextProvider = resources } : null;
        bundles.NextProvider = new FromNewAtlasSystemProvider(settings.BuildAtlases) { NextProvider = handMade ?? resources };
        return new Chain(bundles, handMade);
    }

    private Atlas? LoadAtlas()
    {
        var template = resources.ProvideResourceByName<Template>(Atlas.ResourceName, closeBundle: false, CleanType.MANUAL);
        var atlas = template?.Build().Get<Atlas>();
        atlas?.Setup();
        return atlas;
    }

    private sealed record Chain(AssetProvider Head, AssetProvider? HandMade);
}
