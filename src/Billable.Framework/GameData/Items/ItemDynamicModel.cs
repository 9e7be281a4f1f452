using Newtonsoft.Json;

namespace Billable.Framework.GameData.Items;

/// <summary>An item, or a stack of them, that the server holds for the player. The game does not use it.</summary>
public class ItemDynamicModel
{
    [JsonProperty("id")]
    public string Id { get; set; } = "";

    [JsonProperty("templateId")]
    public string? TemplateId { get; set; }

    [JsonProperty("level")]
    public int Level { get; set; }

    [JsonProperty("quantity")]
    public int Quantity { get; set; }

    [JsonProperty("stats_modified")]
    public string[]? StatsModified { get; set; }

    [JsonProperty("stats_modified_values")]
    public string[]? StatsModifiedValues { get; set; }

    [JsonProperty("inventory")]
    public string? Inventory { get; set; }
}
