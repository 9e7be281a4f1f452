/*
 * The shape of the skills part of the save, written and read by SkillsSystem and SkillController.
 * The JSON names are the stored format, so changing one makes older saves lose that value.
 */
using Newtonsoft.Json;

namespace Billable.Firm.Progression.Skills;

/// <summary>The saved state of every skill.</summary>
public sealed class SkillsSystemPersistentModel
{
    [JsonProperty("skills")]
    public List<SkillPersistentModel> Skills { get; set; } = [];
}

/// <summary>One saved skill.</summary>
public sealed class SkillPersistentModel
{
    /// <summary>
    /// Loading finds the skill by this id and skips a record whose id is unknown.
    /// </summary>
    [JsonProperty("skillId")]
    public string SkillId { get; set; } = "";

    [JsonProperty("level")]
    public int Level { get; set; }

    [JsonProperty("tokens")]
    public int Tokens { get; set; }

    [JsonProperty("charges")]
    public int Charges { get; set; }

    [JsonProperty("cooldown")]
    public float Cooldown { get; set; }

    /// <summary>
    /// Holds the extra charges alone, without the base from the design data.
    /// </summary>
    [JsonProperty("maxExtraCharges")]
    public int MaxExtraCharges { get; set; }

    /// <summary>
    /// Stays null when the save has no such entry; loading treats that as no casts.
    /// </summary>
    [JsonProperty("activations")]
    public List<SkillActivationPersistentModel>? Activations { get; set; }
}

/// <summary>One running cast in the save.</summary>
public sealed class SkillActivationPersistentModel
{
    [JsonProperty("zoneId")]
    public string ZoneId { get; set; } = "";

    /// <summary>Uses or seconds left.</summary>
    [JsonProperty("remainingCharges")]
    public float RemainingCharges { get; set; }
}
