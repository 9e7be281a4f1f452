using Billable.Engine.Timing;
using Newtonsoft.Json;

namespace Billable.Templates.Gacha;

/// <summary>The document that a <see cref="GachaController"/> draws from.</summary>
public sealed class GachaDefinition
{
    [JsonProperty("categories")]
    public OrderedDictionary<string, Category> Categories { get; } = [];

    [JsonProperty("gachas")]
    public OrderedDictionary<string, List<Chest>> Gachas { get; } = [];
}

/// <summary>Prizes that are all equally likely.</summary>
public sealed class Category : List<PrizeCategory>
{
    public PrizeCategory GetRandomPrize(Dice dice) => dice.Pick(this);

    public void RemoveJsonFromPrizes(string json) => RemoveAll(prize => prize.Json == json);
}

/// <summary>One possible prize of a category. A payload such as "%a,b,c" stands for one of its alternatives.</summary>
public sealed class PrizeCategory
{
    [JsonProperty("type")]
    public string Type { get; init; } = "";

    [JsonProperty("json")]
    public string Json { get; init; } = "";
}

/// <summary>One weighted outcome of a gacha.</summary>
public sealed class Chest
{
    [JsonProperty("id")]
    public string Id { get; init; } = "";

    [JsonProperty("weight")]
    public int Weight { get; init; }

    /// <summary>Above 0, the sum that the lines in <see cref="ForceQtyColumns"/> are pulled towards.</summary>
    [JsonProperty("force_total")]
    public int ForceTotal { get; init; }

    /// <summary>Numbers of prize lines, from 1.</summary>
    [JsonProperty("force_total_columns")]
    public List<int?> ForceQtyColumns { get; init; } = [];

    [JsonProperty("prizes")]
    public List<PrizeChest> Prizes { get; init; } = [];
}

/// <summary>One drawn prize, with the range that its amount came from.</summary>
public sealed class PrizeResult
{
    [JsonProperty("type")]
    public string Type { get; init; } = "";

    [JsonProperty("value")]
    public int Value { get; set; }

    [JsonProperty("highlight")]
    public bool Highlight { get; init; }

    [JsonProperty("json")]
    public string Json { get; init; } = "";

    [JsonProperty("max")]
    public int Max { get; init; }

    [JsonProperty("min")]
    public int Min { get; init; }
}
