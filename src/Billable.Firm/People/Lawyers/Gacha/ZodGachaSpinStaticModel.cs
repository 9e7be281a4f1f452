using Billable.Firm.People.Lawyers.Attributes;
using Billable.Framework.GameData.Gacha;
using Newtonsoft.Json;

namespace Billable.Firm.People.Lawyers.Gacha;

/// <summary>A spin that wins a lawyer.</summary>
public sealed class ZodGachaSpinStaticModel : GachaSpinStaticModel
{
    /// <summary>Free whenever its timer has run out.</summary>
    [JsonProperty("free_launch")]
    public bool FreeLaunch { get; init; }

    [JsonProperty("visual_index")]
    public int VisualIndex { get; init; }

    [JsonProperty("rarity")]
    public eRarity Rarity { get; init; }

    /// <summary>Its chance as an emergency's reward.</summary>
    [JsonProperty("weight")]
    public int Weight { get; init; }

    [JsonProperty("expected_value")]
    public int ExpectedValue { get; init; }
}
