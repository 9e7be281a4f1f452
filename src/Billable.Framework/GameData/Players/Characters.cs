/*
 * Describes kinds of character, level curves and the characters a player owns, purely as shapes
 * for Json.NET to fill. The static models can be set only while they are being built, whereas the
 * player's record stays writable.
 */
using System.Collections.Immutable;
using Newtonsoft.Json;
using R3;

namespace Billable.Framework.GameData.Players;

/// <summary>A kind of character, and what it takes to evolve it. The game does not use it.</summary>
public class CharacterStaticModel
{
    [JsonProperty("id")]
    public string Id { get; init; } = "";

    [JsonProperty("name")]
    public string? Name { get; init; }

    [JsonProperty("view")]
    public string? View { get; init; }

    [JsonProperty("rarity")]
    public int Rarity { get; init; }

    [JsonProperty("max_level")]
    public int MaxLevel { get; init; }

    /// <summary>
    /// The empty default matters: an ImmutableArray left at its own default throws when it is
    /// walked, so a definition without this key would fail on first use.
    /// </summary>
    [JsonProperty("evolution_items")]
    public ImmutableArray<string> EvolutionItems { get; init; } = [];

    [JsonProperty("evolution_quantity")]
    public ImmutableArray<int> EvolutionQuantity { get; init; } = [];

    [JsonProperty("evolution_resources")]
    public ImmutableArray<string> EvolutionResources { get; init; } = [];

    [JsonProperty("evolution_amounts")]
    public ImmutableArray<int> EvolutionAmount { get; init; } = [];

    [JsonProperty("evolution_target")]
    public string? EvolutionTarget { get; init; }

    [JsonProperty("experience_required")]
    public ImmutableArray<int> ExperienceRequired { get; init; } = [];

    [JsonProperty("exp_curve")]
    public string? ExpCurve { get; init; }

    [JsonProperty("hp")]
    public ImmutableArray<int> HP { get; init; } = [];

    [JsonProperty("hp_curve")]
    public string? HpCurve { get; init; }
}

/// <summary>A curve read by level. The game does not use it.</summary>
public class LevelingStaticModel
{
    [JsonProperty("id")]
    public string Id { get; init; } = "";

    [JsonProperty("curve")]
    public ImmutableArray<float> Curve { get; init; } = [];
}

/// <summary>A character that the player owns. The game does not use it.</summary>
public class CharacterDynamicModel
{
    [JsonProperty("id")]
    public string? Id { get; set; }

    /// <summary>
    /// This key is camel case while others here use underscores. Json.NET ignores case when it
    /// matches keys, but not underscores, so keep the spelling.
    /// </summary>
    [JsonProperty("templateId")]
    public string? TemplateId { get; set; }

    /// <summary>
    /// Starts as a live property holding 0 rather than null, so a new record can be subscribed to
    /// at once.
    /// </summary>
    [JsonProperty("level")]
    public ReactiveProperty<int> Level { get; private set; } = new();

    [JsonProperty("xp")]
    public ReactiveProperty<int> Xp { get; private set; } = new();

    [JsonProperty("fragments")]
    public int Fragments { get; set; }

    [JsonProperty("current_health")]
    public int CurrentHealth { get; set; }

    /// <summary>
    /// Null when the JSON leaves it out, unlike the empty arrays of the static model, so check
    /// before walking it.
    /// </summary>
    [JsonProperty("equipped_items")]
    public string[]? EquippedItems { get; set; }

    [JsonProperty("inventories")]
    public string[]? Inventories { get; set; }
}
