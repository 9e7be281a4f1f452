using System.Text;
using Billable.Engine.Diagnostics;
using Billable.Engine.Storage;
using Newtonsoft.Json;

namespace Billable.Framework.Ui.Assets.Authoring;

/// <summary>
/// An authoring tool's catalogue of which sprite goes into which atlas, by packing tag. The game does not use it.
/// </summary>
public sealed class SpritesDB
{
    public const string FileName = "Assets/Resources/Atlas.json";

    private readonly OrderedDictionary<string, AtlasData> _atlases = [];

    public int AtlasCount => _atlases.Count;

    public int SpritesCount => _atlases.Values.Sum(atlas => atlas.Count);

    public void Add(string packingTag, string spriteName, string id)
    {
        _atlases.TryAdd(packingTag, new AtlasData(packingTag));
        _atlases[packingTag].AddSprite(spriteName, id);
    }

    public IReadOnlyList<string> GetAllPackingTags() => _atlases.Keys;

    public IReadOnlyDictionary<string, AtlasData> GetAllSprites() => _atlases;

    /// <summary>An index out of range is logged and gives null.</summary>
    public AtlasData? GetAtlasAt(int index)
    {
        if (index >= 0 && index < _atlases.Count)
            return _atlases.GetAt(index).Value;

        Log.Warning($"There is no atlas at {index}; the catalogue has {_atlases.Count}.");
        return null;
    }

    public void DeleteAtlas(int index)
    {
        if (GetAtlasAt(index) is { } atlas)
            _atlases.Remove(atlas.Name);
    }

    /// <summary>Replaces <see cref="FileName"/> in the authoring project's folder.</summary>
    public void Save(DataFolder project) =>
        project.Write(FileName, Encoding.UTF8.GetBytes(JsonConvert.SerializeObject(new { atlases = _atlases })));
}
