/*
 * Adds short look-up methods to any IGameDynamicModel, so that callers need not reach into its
 * tables. Most pass an id to the Find of one table; the inventories can also be searched by
 * template id, and the buildings copied out whole. Nothing is kept or logged here, so each call
 * reads the model as it stands and the caller deals with a null.
 */
using Billable.Buildings.Construction;
using Billable.Framework.GameData.Gacha;
using Billable.Framework.GameData.Items;
using Billable.Framework.GameData.Offers;
using Billable.Framework.GameData.Players;
using Billable.Framework.GameData.Quests;

namespace Billable.Framework.GameData;

/// <summary>Look-ups in the player's server state. A miss gives null and, unlike one in the design data, is no error.</summary>
public static class DynamicLookups
{
    extension(IGameDynamicModel model)
    {
        public PlayerDynamicModel? GetPlayer(string id) => model.Players.Find(id);

        public CharacterDynamicModel? GetCharacter(string id) => model.AllCharacters.Find(id);

        public ItemDynamicModel? GetItem(string id) => model.Items.Find(id);

        public BuildingDynamicModel? GetBuilding(string id) => model.Buildings.Find(id);

        public InventoryDynamicModel? GetInventory(string id) => model.Inventories.Find(id);

        // Progress records are keyed by template id, so this is a direct find.
        public ProgressDynamicModel? GetProgressByTemplateId(string templateId) => model.Progress.Find(templateId);

        public QuestDynamicModel? GetQuest(string id) => model.Quests.Find(id);

        public QuestGroupDynamicModel? GetQuestGroup(string id) => model.QuestsGroups.Find(id);

        public StatisticsDynamicModel? GetStatistic(string id) => model.Statistics.Find(id);

        public SaleDynamicModel? GetSale(string id) => model.Sales.Find(id);

        public IncrementalSaleDynamicModel? GetIncrementalSale(string id) => model.IncrementalSales.Find(id);

        public ChestDynamicModel? GetPlayerChest(string id) => model.PlayerChests.Find(id);

        public ChestDynamicModel? GetFreeChest(string id) => model.FreeChests.Find(id);

        // Inventories are keyed by their own id, so a template id needs a walk through the
        // records; when several share a template, the first in table order is given.
        public InventoryDynamicModel? GetInventoryByTemplateId(string templateId) =>
            model.Inventories.Records.FirstOrDefault(inventory => inventory.TemplateId == templateId);

        /// <summary>The level reached, or -1 when there is no record.</summary>
        public int GetProgressLevel(string templateId) => model.Progress.Find(templateId)?.CurrentLevel ?? -1;

        // Builds a new array on each call, so records added or cleared later do not disturb a loop
        // over it.
        public BuildingDynamicModel[] GetBuildingsArray() => [.. model.Buildings.Records];
    }
}
