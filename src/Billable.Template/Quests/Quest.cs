/*
 * Joins a quest's fixed template with the player's own record of it. The id, start time and the
 * completed and claimed flags are read from and written to the record, while rewards and goals
 * come from the template as parallel arrays: one index picks the type, context, parameter and
 * target of the same goal. Progress and starting amounts are arrays in the record under that same
 * index. Nothing is cached, so a change to either model shows at once.
 */
using Billable.Framework.Core.Utilities;
using Billable.Framework.Core.Views;
using Billable.Framework.GameData.Quests;
using Billable.Templates.Collections;

namespace Billable.Templates.Quests;

/// <summary>A quest that the server has given the player. Its rewards and goals are read by index; one out of range gives nothing.</summary>
public class Quest(QuestStaticModel template, QuestDynamicModel data) : IModel
{
    /// <summary>
    /// Stands for an absent reward or check, both as the fallback for an index out of range and as
    /// a value that HasRewardGacha takes as no gacha.
    /// </summary>
    private const string None = "none";

    /// <summary>Whether a goal's progress counts from zero or from where the player stood when the quest began.</summary>
    public enum EContext
    {
        NONE,
        GLOBAL,
        LOCAL,
    }

    public QuestStaticModel Template => template;

    public QuestDynamicModel Data => data;

    public string Id
    {
        get => data.Id;
        set => data.Id = value;
    }

    public int StartTime
    {
        get => data.StartTime;
        set => data.StartTime = value;
    }

    public bool IsCompleted
    {
        get => data.IsCompleted;
        set => data.IsCompleted = value;
    }

    public bool IsClaimed
    {
        get => data.IsClaimed;
        set => data.IsClaimed = value;
    }

    public string DefinitionKey => $"{template.Id}_DEFINITION";

    public bool IsCheckedInServer => template.ResolvedAtServer;

    public bool IsCheckedInClient => !IsCheckedInServer;

    /// <summary>
    /// Rewards are counted by their resources; where RewardAmount is shorter, the amount reads as
    /// 0.
    /// </summary>
    public int RewardsCount => template.RewardResource.Length;

    public int ChecksCount => template.GoalCheck.Length;

    public string? RewardGachaId => template.RewardGacha;

    public string? RewardChestId => template.RewardChest;

    public bool HasRewardGacha => RewardGachaId is not (null or "" or None);

    public bool GetIsServerQuest() => IsCheckedInServer;

    public string GetResourceRewardId(int index) => template.RewardResource.At(index, None);

    public int GetResourceRewardAmount(int index) => template.RewardAmount.At(index, 0);

    public string GetCheckType(int index) => template.GoalCheck.At(index, None);

    /// <summary>
    /// A missing or unknown context becomes NONE, which GetCurrentProgress treats like GLOBAL.
    /// </summary>
    public EContext GetContext(int index) => template.GoalContext.At(index, "").ToEnum(EContext.NONE);

    public string GetParameter(int index) => template.GoalParameter.At(index, "");

    public int GetTargetValue(int index) => template.GoalValue.At(index, 0);

    public int GetInitialValue(int index) => data.GoalStartAmount.At(index, 0);

    public float GetProgress(int index) => data.Progress.At(index, 0);

    public string GetVisualProgress(int index) => data.VisualProgress.At(index, "");
}
