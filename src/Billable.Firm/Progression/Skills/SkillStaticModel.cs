using Newtonsoft.Json;

namespace Billable.Firm.Progression.Skills;

/// <summary>A power that is cast on a room. Arrays are per level, from level 1.</summary>
public sealed class SkillStaticModel
{
    [JsonProperty("id")]
    public string Id { get; set; } = "";

    /// <summary>How a cast ends: one of <see cref="SkillsConstants"/>.</summary>
    [JsonProperty("controllerType")]
    public string ControllerType { get; set; } = "";

    /// <summary>The name of an <see cref="eSkillType"/>.</summary>
    [JsonProperty("type")]
    public string Type { get; set; } = "";

    [JsonProperty("maxLevel")]
    public int MaxLevel { get; set; }

    /// <summary>The first row holds the tokens for each level.</summary>
    [JsonProperty("prices")]
    public double[][] Prices { get; set; } = [];

    [JsonProperty("cooldown")]
    public float[] Cooldown { get; set; } = [];

    [JsonProperty("duration")]
    public float[] Duration { get; set; } = [];

    [JsonProperty("activationCost")]
    public float[] ActivationCost { get; set; } = [];

    [JsonProperty("values")]
    public float[] Values { get; set; } = [];

    [JsonProperty("bonuses")]
    public float[] Bonuses { get; set; } = [];

    /// <summary>A document or a draft, depending on the type.</summary>
    [JsonProperty("procedureAffected")]
    public string ProcedureAffected { get; set; } = "";

    [JsonProperty("showZoneTypes")]
    public string[] ShowZoneTypes { get; set; } = [];

    [JsonProperty("localizationKey")]
    public string LocalizationKey { get; set; } = "";

    [JsonProperty("iconName")]
    public string IconName { get; set; } = "";

    [JsonProperty("prizeIconName")]
    public string PrizeIconName { get; set; } = "";

    [JsonProperty("baseMaxCharges")]
    public int BaseMaxCharges { get; set; }
}
