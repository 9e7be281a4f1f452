using Newtonsoft.Json;

namespace Billable.Framework.GameData.Gacha;

/// <summary>What a spin gives.</summary>
public enum GachaType
{
    NONE,
    RESOURCES,
    ITEMS,
    CHARACTERS,
    SKINS,
}

/// <summary>One prize, as the server reports it.</summary>
public class GachaPrizesModel
{
    /// <summary>The kind as it was sent, which may be one that <see cref="GachaType"/> does not know.</summary>
    [JsonProperty("type")]
    public string? TypeName { get; set; }

    [JsonProperty("json")]
    public string? Json { get; set; }

    [JsonProperty("value")]
    public int Value { get; set; }

    [JsonProperty("highlight")]
    public bool Highlight { get; set; }

    [JsonProperty("items_created")]
    public string[]? ItemsCreated { get; set; }

    [JsonProperty("characters_created")]
    public string[]? CharactersCreated { get; set; }

    [JsonProperty("extraValue")]
    public int ExtraValue { get; set; }

    [JsonProperty("extraGems")]
    public int ExtraGems { get; set; }

    [JsonIgnore]
    public GachaType Type
    {
        get => Enum.GetNames<GachaType>().Contains(TypeName) ? Enum.Parse<GachaType>(TypeName!) : GachaType.NONE;
        set => TypeName = value.ToString();
    }
}
