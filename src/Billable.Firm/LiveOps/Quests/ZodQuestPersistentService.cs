using Billable.Framework.GameData.Quests;
using Billable.Modules.Quests;

namespace Billable.Firm.LiveOps.Quests;

/// <summary>Keeps nothing: the server holds the quests, and the saved statistics hold their progress.</summary>
public sealed class ZodQuestPersistentService : IQuestPersistentService
{
    public void StartSave() { }

    public void EndSave() { }

    public QuestDynamicModel? LoadQuest(string questId) => null;

    public void SaveQuest(string questId, QuestDynamicModel model) { }
}
