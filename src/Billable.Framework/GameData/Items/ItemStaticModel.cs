/*
 * Describes a kind of item as data that the JSON reader fills through the names in the attributes;
 * init setters keep it fixed afterwards. The only logic is the sell price, which arrives as an
 * array and is offered to callers as a single number.
 */
using System.Collections.Immutable;
using Newtonsoft.Json;

namespace Billable.Framework.GameData.Items;

/// <summary>
/// A kind of item. Its lists are immutable, and empty when the design data leaves them out. The game does not use it.
/// </summary>
public class ItemStaticModel
{
    [JsonProperty("id")]
    public string Id { get; init; } = "";

    [JsonProperty("type")]
    public string? Type { get; init; }

    [JsonProperty("is_stackable")]
    public bool IsStackable { get; init; }

    [JsonProperty("stack_size")]
    public int StackSize { get; init; }

    /// <summary>
    /// The explicit empty default matters here and on the other lists: an ImmutableArray left at
    /// its default throws when it is enumerated.
    /// </summary>
    [JsonProperty("categories")]
    public ImmutableArray<string> Categories { get; init; } = [];

    [JsonProperty("definition_key")]
    public string? DefinitionKey { get; init; }

    [JsonProperty("stats_modified")]
    public ImmutableArray<string> StatsModified { get; init; } = [];

    [JsonProperty("stats_modified_values")]
    public ImmutableArray<string> StatsModifiedValues { get; init; } = [];

    [JsonProperty("crafting_materials")]
    public ImmutableArray<string> CraftingMaterials { get; init; } = [];

    [JsonProperty("crafting_amount")]
    public ImmutableArray<int> CraftingAmount { get; init; } = [];

    [JsonProperty("crafting_stats")]
    public ImmutableArray<string> CraftingStats { get; init; } = [];

    [JsonProperty("crafting_stats_amount")]
    public ImmutableArray<int> CraftingStatsAmount { get; init; } = [];

    [JsonProperty("crafting_currency")]
    public string? CraftingCurrency { get; init; }

    [JsonProperty("crafting_cost")]
    public int CraftingCost { get; init; }

    [JsonProperty("find_in_levels")]
    public ImmutableArray<string> FindInLevels { get; init; } = [];

    /// <summary>
    /// Derived, so it is kept out of the JSON. Prices of [40, 60] give 40; an absent or empty array
    /// gives 0.
    /// </summary>
    [JsonIgnore]
    public int SellPrice => SellPrices is [var first, ..] ? first : 0;

    /// <summary>
    /// Json.NET fills this private property only because the attribute opts it in.
    /// </summary>
    [JsonProperty("sell_price")]
    private int[]? SellPrices { get; init; }
}
