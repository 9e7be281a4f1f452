namespace Billable.Engine.Ui;

/// <summary>Sprites that are loaded together, by name.</summary>
public sealed class SpriteAtlas(IReadOnlyDictionary<string, Sprite> sprites)
{
    public Sprite? GetSprite(string name) => sprites.GetValueOrDefault(name);
}
