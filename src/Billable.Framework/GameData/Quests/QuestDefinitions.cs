/*
 * Defines quests and the groups that offer them, as data read from JSON. The properties are
 * init-only, so a definition keeps its values once built, though the elements of its arrays can
 * still be written. A group names its quests by strings and does not hold the definitions
 * themselves.
 */
using Newtonsoft.Json;

namespace Billable.Framework.GameData.Quests;

/// <summary>A quest's goals and rewards. The goal arrays run in parallel, and so do the reward arrays.</summary>
public class QuestStaticModel
{
    [JsonProperty("id")]
    public string Id { get; init; } = "";

    [JsonProperty("resolved_at_server")]
    public bool ResolvedAtServer { get; init; }

    [JsonProperty("description")]
    public string? Description { get; init; }

    [JsonProperty("reward_resource")]
    public string[] RewardResource { get; init; } = [];

    [JsonProperty("reward_amount")]
    public int[] RewardAmount { get; init; } = [];

    /// <summary>
    /// One goal is one index across the four goal arrays: goal 1 is GoalCheck[1], GoalContext[1],
    /// GoalParameter[1] and GoalValue[1]. A new goal therefore needs an entry in all four.
    /// </summary>
    [JsonProperty("goal_check")]
    public string[] GoalCheck { get; init; } = [];

    [JsonProperty("goal_context")]
    public string[] GoalContext { get; init; } = [];

    [JsonProperty("goal_parameter")]
    public string[] GoalParameter { get; init; } = [];

    [JsonProperty("goal_value")]
    public int[] GoalValue { get; init; } = [];

    [JsonProperty("reward_gacha")]
    public string? RewardGacha { get; init; }

    [JsonProperty("reward_chest")]
    public string? RewardChest { get; init; }

    [JsonProperty("xp")]
    public int Xp { get; init; }
}

/// <summary>A set of quests and the window, in server seconds, in which it is offered.</summary>
public class QuestGroupStaticModel
{
    [JsonProperty("id")]
    public string Id { get; init; } = "";

    /// <summary>
    /// A key missing from the JSON leaves 0 here, and likewise in EndDate.
    /// </summary>
    [JsonProperty("start_date")]
    public int StartDate { get; init; }

    [JsonProperty("end_date")]
    public int EndDate { get; init; }

    [JsonProperty("active_on_register")]
    public bool ActiveOnRegister { get; init; }

    [JsonProperty("active_quests")]
    public int ActiveQuests { get; init; }

    [JsonProperty("manager")]
    public string? Manager { get; init; }

    [JsonProperty("quests")]
    public string[] Quests { get; init; } = [];

    [JsonProperty("manager_parameter")]
    public string? ManagerParameter { get; init; }
}
