using Billable.Engine.Timing;
using Billable.Templates.Collections;
using Billable.Templates.Sheets;
using Newtonsoft.Json;

namespace Billable.Templates.Gacha;

/// <summary>One prize line of a chest.</summary>
public sealed class PrizeChest
{
    [JsonProperty("category")]
    public string Category { get; init; } = "";

    /// <summary>The most prizes that it gives in one launch.</summary>
    [JsonProperty("qty")]
    public int Qty { get; init; }

    /// <summary>The amount of each prize: "n" or "min-max".</summary>
    [JsonProperty("force_qty")]
    public string ForceQty { get; init; } = "";

    [JsonProperty("probability")]
    public double Probability { get; init; } = 1;

    [JsonProperty("hightlight")]
    public bool Highlight { get; init; }

    public int GetMin() => Cells.Integer(ForceQty.Split('-')[0]) ?? 0;

    public int GetMax() => Cells.Integer(ForceQty.Split('-').Nearest(1)) ?? 0;

    public int GetFinalQuantity(Dice dice) => dice.Range(GetMin(), GetMax() + 1);
}
