using Newtonsoft.Json;

namespace Billable.Framework.Ui.Assets.Authoring;

/// <summary>
/// The sprites that are to be packed into one atlas, each with the id of its source. The game does not use it.
/// </summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class AtlasData(string name)
{
    [JsonProperty("spriteAtlas", Order = 1)]
    private readonly OrderedDictionary<string, string> _guids = [];

    [JsonProperty("Name")]
    public string Name => name;

    public int Count => _guids.Count;

    /// <summary>A name that is taken keeps its id.</summary>
    public void AddSprite(string spriteName, string id) => _guids.TryAdd(spriteName, id);

    public IReadOnlyList<string> GetAllGUID() => _guids.Values;

    public string GetGUIDAt(int index) => _guids.GetAt(index).Value;

    public void Delete(params IEnumerable<string> spriteNames)
    {
        foreach (var spriteName in spriteNames)
            _guids.Remove(spriteName);
    }
}
