using Billable.Framework.GameData.Quests;

namespace Billable.Modules.Quests;

/// <summary>Keeps locally measured quests between runs.</summary>
public interface IQuestPersistentService
{
    void StartSave();

    void EndSave();

    QuestDynamicModel? LoadQuest(string questId);

    void SaveQuest(string questId, QuestDynamicModel model);
}

/// <summary>Hears each time that a goal, or a whole quest, goes from open to reached.</summary>
public interface IQuestEventListener
{
    void OnQuestComplete(QuestController quest);

    void OnQuestGoalCompleted(QuestController quest, int goalIndex);
}

/// <summary>The quests' definitions, and the records of those that the server has given the player.</summary>
public interface IQuestDataService
{
    QuestStaticModel? GetQuestDefinition(string staticId);

    QuestDynamicModel? GetQuestServerModel(string questId);

    List<string> GetQuestGroupList();

    QuestGroupDynamicModel? GetQuestGroupServerModel(string questGroupId);
}

/// <summary>Measures one kind of goal. Bound under the id that a definition's <c>goal_check</c> names.</summary>
public interface IGoalChecker
{
    int GetActualValue(string parameter);
}
