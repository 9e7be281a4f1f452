/*
 * Keeps one BundleRepository per bundle name and forwards look-ups to it. Registering a name
 * fetches nothing: the repository's own InitializeRepositoryTask must run before its assets can be
 * found. Unloading drops the entry but not the assets, while freeing drops the assets but not the
 * entry.
 */
using Billable.Engine.Tree;

namespace Billable.Framework.GameData.Bundles;

/// <summary>The bundles of assets by name. A name that is not registered finds nothing. The game does not use it.</summary>
public sealed class BundleRepositories(IAssetBundleSource source)
{
    /// <summary>
    /// Keys are case-sensitive, unlike the asset names inside a bundle, which are looked up in
    /// lower case.
    /// </summary>
    private readonly OrderedDictionary<string, BundleRepository> _repositories = [];

    /// <summary>Null when a repository of that name exists already.</summary>
    public BundleRepository? CreateNewBundleRepositoryWithConfig(RepositoryConfig config)
    {
        // If the name is taken, TryAdd keeps the earlier repository and this new one is dropped.
        var repository = new BundleRepository(config, source);
        return _repositories.TryAdd(config.BundleName, repository) ? repository : null;
    }

    public bool IsRepositoryInitializated(string name) => name.Length > 0 && Find(name) is { Initialized: true };

    /// <summary>Forgets the name and leaves the bundle loaded.</summary>
    public bool UnloadRepository(string name) => _repositories.Remove(name);

    public Template? GetResourceFromBundle(string bundleName, string resourceName) =>
        Find(bundleName)?.GetResourceByName(resourceName);

    public T? GetResourceFromBundle<T>(string bundleName, string resourceName)
        where T : class => Find(bundleName)?.GetResourceByType<T>(resourceName);

    /// <summary>
    /// Null means an unknown name or a bundle that is not loaded; an empty array means a loaded
    /// bundle with no asset of that type.
    /// </summary>
    public T[]? GetResourcesFromBundle<T>(string bundleName) => Find(bundleName)?.GetResourcesByType<T>();

    public List<Template> GetResourcesFromBundleWithComponent<T>(string bundleName)
        where T : class
    {
        var templates = IsRepositoryInitializated(bundleName) ? GetResourcesFromBundle<Template>(bundleName) : null;
        // A component can only be looked for on a built node, so each call builds every template
        // in the bundle once. The result holds the templates, not those nodes.
        return [.. (templates ?? []).Where(template => template.Build().Get<T>() is not null)];
    }

    public void FreeBundleResourcesByName(string name) => Find(name)?.FreeResources();

    public void FreeBundlesResources()
    {
        foreach (var repository in _repositories.Values)
            repository.FreeResources();
    }

    public float GetBundleProgress(string name) => Find(name)?.Progress ?? 0f;

    private BundleRepository? Find(string name) => _repositories.GetValueOrDefault(name);
}
