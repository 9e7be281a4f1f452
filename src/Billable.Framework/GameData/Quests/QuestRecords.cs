using Billable.Framework.Core.Messaging;
using Newtonsoft.Json;
using R3;

namespace Billable.Framework.GameData.Quests;

/// <summary>A quest's record has become complete.</summary>
public sealed record EventQuestCompleted(string IdQuestCompleted) : IMessageBusEvent;

/// <summary>A quest that the server has given the player; the arrays have one entry per goal.</summary>
public class QuestDynamicModel
{
    private IDisposable? _announcement;

    [JsonProperty("id")]
    public string Id { get; set; } = "";

    [JsonProperty("template_id")]
    public string? TemplateId { get; set; }

    [JsonProperty("start_time")]
    public int StartTime { get; set; }

    [JsonProperty("progress")]
    public float[]? Progress { get; set; }

    [JsonProperty("visual_progress")]
    public string[]? VisualProgress { get; set; }

    [JsonProperty("goal_start_amount")]
    public int[]? GoalStartAmount { get; set; }

    [JsonProperty("goal_completed")]
    public bool[]? GoalCompleted { get; set; }

    [JsonProperty("is_completed")]
    public bool IsCompleted
    {
        get => Completed.Value;
        set => Completed.Value = value;
    }

    [JsonProperty("is_claimed")]
    public bool IsClaimed
    {
        get => Claimed.Value;
        set => Claimed.Value = value;
    }

    [JsonIgnore]
    public ReactiveProperty<bool> Completed { get; } = new();

    [JsonIgnore]
    public ReactiveProperty<bool> Claimed { get; } = new();

    /// <summary>Has the record announce its completion. A second call does nothing.</summary>
    public void InitSubscriptions(IMessageBus bus) =>
        _announcement ??= Completed
            .Where(static isCompleted => isCompleted)
            .Subscribe(_ => bus.Notify(new EventQuestCompleted(Id)));
}

/// <summary>The player's quests in one group, by the ids of their records.</summary>
public class QuestGroupDynamicModel
{
    [JsonProperty("id")]
    public string Id { get; set; } = "";

    [JsonProperty("template_id")]
    public string? TemplateId { get; set; }

    [JsonProperty("start_date")]
    public int StartedTime { get; set; }

    [JsonProperty("end_date")]
    public int RefreshTime { get; set; }

    [JsonProperty("quests")]
    public string[]? Quests { get; set; }
}
