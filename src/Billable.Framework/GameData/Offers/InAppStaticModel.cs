/*
 * Describes a store pack whose rewards arrive as three numbered pairs of resource and amount.
 * GetResourcesCount gives the bound for a loop from 0, and GetResourceType and GetResourceAmount
 * turn the index into the matching pair. The warehouses to fill are a separate list, which
 * IsWarehouseFilled searches.
 */
using Newtonsoft.Json;

namespace Billable.Framework.GameData.Offers;

/// <summary>A store pack of up to three rewards.</summary>
public class InAppStaticModel
{
    private const string EmptySlot = "-";

    [JsonProperty("id")]
    public string Id { get; init; } = "";

    [JsonProperty("pseudoprice")]
    public int Pseudoprice { get; init; }

    [JsonProperty("code")]
    public string? Code { get; init; }

    [JsonProperty("sku")]
    public string? Sku { get; init; }

    [JsonProperty("resource1")]
    public string? Resource1 { get; init; }

    [JsonProperty("amount1")]
    public int Amount1 { get; init; }

    [JsonProperty("resource2")]
    public string? Resource2 { get; init; }

    [JsonProperty("amount2")]
    public int Amount2 { get; init; }

    [JsonProperty("resource3")]
    public string? Resource3 { get; init; }

    [JsonProperty("amount3")]
    public int Amount3 { get; init; }

    [JsonProperty("gacha")]
    public string? Gacha { get; init; }

    [JsonProperty("event_name")]
    public string? EventName { get; init; }

    [JsonProperty("show_in_shop")]
    public bool ShowInShop { get; init; }

    [JsonProperty("fill_warehouses")]
    public string[]? FillWarehouses { get; init; }

    /// <summary>The position of the last filled slot. Only "-" marks an empty one; an absent resource counts as filled.</summary>
    public int GetResourcesCount() =>
        Resource3 != EmptySlot ? 3
        : Resource2 != EmptySlot ? 2
        : Resource1 != EmptySlot ? 1
        : 0;

    /// <summary>
    /// An empty slot before the last filled one comes back as "-", so loops must allow for it: with
    /// "gold", "-", "gem" the count is 3 and index 1 gives "-". Indexes outside 0 to 2 give null.
    /// </summary>
    public string? GetResourceType(int index) =>
        index switch
        {
            0 => Resource1,
            1 => Resource2,
            2 => Resource3,
            _ => null,
        };

    public int GetResourceAmount(int index) =>
        index switch
        {
            0 => Amount1,
            1 => Amount2,
            2 => Amount3,
            _ => 0,
        };

    /// <summary>
    /// The name must match exactly, case included; an absent list gives false.
    /// </summary>
    public bool IsWarehouseFilled(string resourceName) => FillWarehouses?.Contains(resourceName) ?? false;
}
