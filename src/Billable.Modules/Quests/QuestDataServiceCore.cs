/*
 * Passes each lookup straight to the static or the dynamic model and keeps nothing itself, while
 * the group list is copied into a new list that a caller can change without touching the state.
 */
using Billable.Framework.GameData;
using Billable.Framework.GameData.Quests;

namespace Billable.Modules.Quests;

/// <summary>Reads quests from the game's static and dynamic models.</summary>
public sealed class QuestDataServiceCore(IGameStaticModel design, IGameDynamicModel state) : IQuestDataService
{
    public QuestStaticModel? GetQuestDefinition(string staticId) => design.GetQuest(staticId);

    public QuestDynamicModel? GetQuestServerModel(string questId) => state.GetQuest(questId);

    public List<string> GetQuestGroupList() => [.. state.QuestsGroups];

    public QuestGroupDynamicModel? GetQuestGroupServerModel(string questGroupId) => state.GetQuestGroup(questGroupId);
}
