using Newtonsoft.Json;

namespace Billable.Firm.Progression.Skills;

/// <summary>A power that is cast on a room. Arrays are per level, from level 1.</summary>
public sealed class SkillStaticModel
{
    [JsonProperty("id")]
    public string Id { get; init; } = "";

    /// <summary>How a cast ends: one of <see cref="SkillsConstants"/>.</summary>
    [JsonProperty("controllerType")]
    public string ControllerType { get; init; } = "";

    /// <summary>The name of an <see cref="eSkillType"/>.</summary>
    [JsonProperty("type")]
    public string Type { get; init; } = "";

    [JsonProperty("maxLevel")]
    public int MaxLevel { get; init; }

    /// <summary>The first row holds the tokens for each level.</summary>
    [JsonProperty("prices")]
    public double[][] Prices { get; init; } = [];

    [JsonProperty("cooldown")]
    public float[] Cooldown { get; init; } = [];

    [JsonProperty("duration")]
    public float[] Duration { get; init; } = [];

    [JsonProperty("activationCost")]
    public float[] ActivationCost { get; init; } = [];

    [JsonProperty("values")]
    public float[] Values { get; init; } = [];

    [JsonProperty("bonuses")]
    public float[] Bonuses { get; init; } = [];

    /// <summary>A document or a draft, depending on the type.</summary>
    [JsonProperty("procedureAffected")]
    public string ProcedureAffected { get; init; } = "";

    [JsonProperty("showZoneTypes")]
    public string[] ShowZoneTypes { get; init; } = [];

    [JsonProperty("localizationKey")]
    public string LocalizationKey { get; init; } = "";

    [JsonProperty("iconName")]
    public string IconName { get; init; } = "";

    [JsonProperty("prizeIconName")]
    public string PrizeIconName { get; init; } = "";

    [JsonProperty("baseMaxCharges")]
    public int BaseMaxCharges { get; init; }
}
