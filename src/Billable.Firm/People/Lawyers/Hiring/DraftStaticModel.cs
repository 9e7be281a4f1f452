using Billable.Firm.People.Lawyers.Attributes;
using Newtonsoft.Json;

namespace Billable.Firm.People.Lawyers.Hiring;

/// <summary>How many attributes of each rarity a new lawyer gets. Its id is a prefix and a number from 1.</summary>
public sealed class DraftStaticModel
{
    [JsonProperty("id")]
    public string Id { get; init; } = "";

    [JsonProperty("weight")]
    public int Weight { get; init; }

    [JsonProperty("quantity")]
    public int[] Quantity { get; init; } = [];

    [JsonProperty("rarity")]
    public eRarity[] Rarity { get; init; } = [];
}
