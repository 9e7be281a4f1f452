using Billable.Engine.Tree;
using Billable.Engine.Ui;

namespace Billable.Framework.Ui.Assets;

/// <summary>
/// Looks among the sprites first and then among the templates. Both are tables, so no name can lead to any other file.
/// </summary>
public sealed class AssetManager(SpriteCatalog sprites, Resources resources) : IAssetProvider
{
    private readonly SortedSet<string> _misses = new(StringComparer.Ordinal);

    /// <summary>The names that were asked for in vain. Callers show nothing for them, so this is the only trace.</summary>
    public IReadOnlyCollection<string> Misses => _misses;

    public T? ProvideResourceByName<T>(string? name)
        where T : class
    {
        if (string.IsNullOrEmpty(name))
            return null;
        var asset = sprites.Has(name) ? new Sprite(name) as T : resources.Find(name) as T;
        if (asset is null)
            _misses.Add(name);
        return asset;
    }
}
