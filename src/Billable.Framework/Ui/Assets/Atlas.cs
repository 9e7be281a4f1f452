using Billable.Engine.Tree;
using Billable.Engine.Ui;

namespace Billable.Framework.Ui.Assets;

/// <summary>A sprite under a name of the author's choosing.</summary>
public sealed record SpriteData(string Name, Sprite Sprite);

/// <summary>A hand-made table of named sprites, on the template <see cref="ResourceName"/>.</summary>
public sealed class Atlas(params IEnumerable<SpriteData> sprites) : Component
{
    public const string ResourceName = "SpriteAtlas";

    private readonly List<SpriteData> _spritesData = [.. sprites];
    private readonly Dictionary<string, Sprite> _atlasDict = [];

    /// <summary>Makes the sprites findable. Of two with one name, the first counts.</summary>
    public void Setup()
    {
        foreach (var (name, sprite) in _spritesData)
            _atlasDict.TryAdd(name, sprite);
    }

    public Sprite? GetSprite(string name) => _atlasDict.GetValueOrDefault(name);

    /// <summary>For authoring, before <see cref="Setup"/>. A name that is taken keeps its sprite.</summary>
    public void AddSprite(string name, Sprite sprite)
    {
        if (!_spritesData.Exists(data => data.Name == name))
            _spritesData.Add(new SpriteData(name, sprite));
    }
}
