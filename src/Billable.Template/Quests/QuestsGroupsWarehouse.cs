/*
 * Looks up each quest id in a group's record, adds those found to the group, and returns false
 * while one is missing; a null list counts as empty and resolves.
 */
using Billable.Framework.GameData.Warehouses;

namespace Billable.Templates.Quests;

/// <summary>Links each group to its quests.</summary>
public sealed class QuestsGroupsWarehouse(IWarehouse<Quest> quests) : DataWarehouse<QuestGroup>
{
    public override bool ResolveReferences(QuestGroup model)
    {
        var found = (model.Data.Quests ?? []).Select(quests.Find).ToList();
        foreach (var quest in found.OfType<Quest>())
            model.Quests[quest.Id] = quest;
        return !found.Contains(null);
    }
}
