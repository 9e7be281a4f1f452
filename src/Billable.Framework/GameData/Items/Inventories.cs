using System.Collections.Immutable;
using Newtonsoft.Json;

namespace Billable.Framework.GameData.Items;

/// <summary>
/// A kind of inventory. Sizes and costs are indexed by level, slot groups by position. The game does not use it.
/// </summary>
public class InventoryStaticModel
{
    [JsonProperty("id")]
    public string Id { get; init; } = "";

    [JsonProperty("affect_owner")]
    public bool AffectOwner { get; init; }

    [JsonProperty("size")]
    public ImmutableArray<int> Size { get; init; } = [];

    [JsonProperty("upgrade_resource")]
    public string? UpgradeResource { get; init; }

    [JsonProperty("upgrade_cost")]
    public ImmutableArray<int> UpgradeCost { get; init; } = [];

    [JsonProperty("slot_groups")]
    public ImmutableArray<string> SlotGroups { get; init; } = [];
}

/// <summary>A position in an inventory and the item in it. The game does not use it.</summary>
public sealed class Slot
{
    /// <summary>What a look-up that finds nothing returns; test for it by identity.</summary>
    public static Slot NullSlot { get; } = new();

    [JsonProperty("position")]
    public int Position { get; init; } = -1;

    [JsonProperty("itemId")]
    public string ItemId { get; internal set; } = "";
}
