using Newtonsoft.Json;

namespace Billable.Firm.LiveOps.Emergencies;

/// <summary>What an emergency can pay.</summary>
public enum eEmergencyRewardType
{
    MONEY,
    GEMS,
    SKILL,
    SKILL_CHARGE,
    TOKENS,
    SEASON_POINTS,
}

/// <summary>The design of an emergency's reward.</summary>
public sealed class EmergencyRewardStaticModel
{
    [JsonProperty("id")]
    public string Id { get; init; } = "";

    /// <summary>A share of the vault, or a number of season points. The server decides on gems and tokens.</summary>
    [JsonProperty("value")]
    public float Value { get; init; }

    [JsonProperty("resource")]
    public eEmergencyRewardType Resource { get; init; }

    /// <summary>The skill of a skill reward.</summary>
    [JsonProperty("external_id")]
    public string ExternalId { get; init; } = "";

    [JsonIgnore]
    public bool IsSkillReward => Resource is eEmergencyRewardType.SKILL or eEmergencyRewardType.SKILL_CHARGE;
}

/// <summary>A reward of one emergency, with the number of clients to serve for it.</summary>
public sealed class EmergencyRewardModel(EmergencyRewardStaticModel staticModel, EmergencyStaticModel emergency)
{
    public EmergencyRewardStaticModel StaticModel => staticModel;

    public int PatientsGoal { get; } =
        emergency.RewardGoals[Math.Clamp(emergency.RewardIds.IndexOf(staticModel.Id), 0, emergency.RewardGoals.Count - 1)];
}
