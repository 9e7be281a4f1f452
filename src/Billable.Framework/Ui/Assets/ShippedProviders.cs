using Billable.Engine.Tree;
using Billable.Engine.Ui;

namespace Billable.Framework.Ui.Assets;

/// <summary>The sprite atlases that are built into the game. A sprite's name ends the search, whatever type is asked for.</summary>
public sealed class FromNewAtlasSystemProvider(IReadOnlyList<SpriteAtlas> atlases) : AssetProvider
{
    public override T? ProvideResourceByName<T>(string name, bool closeBundle, CleanType cleanType)
        where T : class
    {
        foreach (var atlas in atlases)
        {
            if (atlas.GetSprite(name) is { } sprite)
                return sprite as T;
        }

        return base.ProvideResourceByName<T>(name, closeBundle, cleanType);
    }
}

/// <summary>The hand-made <see cref="Atlas"/>. A sprite's name ends the search, whatever type is asked for.</summary>
public sealed class FromAtlasProvider(Atlas atlas) : AssetProvider
{
    public override T? ProvideResourceByName<T>(string name, bool closeBundle, CleanType cleanType)
        where T : class =>
        atlas.GetSprite(name) is { } sprite ? sprite as T : base.ProvideResourceByName<T>(name, closeBundle, cleanType);
}

/// <summary>The game's own sprites and templates. Both are tables, so no name can lead to any other file.</summary>
public sealed class FromResourcesFolderProvider(SpriteCatalog sprites, Resources resources) : AssetProvider
{
    public override T? ProvideResourceByName<T>(string name, bool closeBundle, CleanType cleanType)
        where T : class =>
        FindSprite(name) as T ?? resources.Find(name) as T ?? base.ProvideResourceByName<T>(name, closeBundle, cleanType);

    private Sprite? FindSprite(string name) => sprites.Has(name) ? new Sprite(name) : null;
}
