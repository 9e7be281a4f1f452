/*
 * Adds editing and inspection methods to the player's state. Each table has the same four: set a
 * record, remove one, count them, and serialize the table. Each method forwards a single call to
 * its table and keeps no state, so checks, errors and the handling of unknown ids are the table's
 * own. No call reaches a second table, so related records must be changed one by one.
 */
using Billable.Buildings.Construction;
using Billable.Framework.GameData.Gacha;
using Billable.Framework.GameData.Items;
using Billable.Framework.GameData.Offers;
using Billable.Framework.GameData.Players;
using Billable.Framework.GameData.Quests;

namespace Billable.Framework.GameData;

/// <summary>
/// Changes to the player's server state, and each table's size and JSON text. A record must be of the class that the game
/// chose for its table. A change is local, and lasts until a reply overwrites it. The game does not use it.
/// </summary>
public static class DynamicEdits
{
    /// <summary>
    /// The methods are called as if they were members, as in model.SetItem(id, record). They are
    /// bound at compile time: a model class cannot override them, and a member of its own that fits
    /// the call takes precedence.
    /// </summary>
    extension(IGameDynamicModel model)
    {
        // The id is passed on separately from the record and is not compared with anything inside
        // it, so the caller must see that the two belong together.
        public void SetPlayer(string id, PlayerDynamicModel record) => model.Players.Set(id, record);

        // Returns nothing, so the caller is not told whether the id was there.
        public void RemovePlayer(string id) => model.Players.Remove(id);

        public int GetPlayerCount() => model.Players.Count;

        // Covers the players' table alone; a dump of the whole state needs the matching call for
        // each table.
        public string GetSerializedPlayerData() => model.Players.Serialize();

        // The characters' methods work on AllCharacters, the one table here whose name differs
        // from theirs by more than number.
        public void SetCharacter(string id, CharacterDynamicModel record) => model.AllCharacters.Set(id, record);

        public void RemoveCharacter(string id) => model.AllCharacters.Remove(id);

        public int GetCharacterCount() => model.AllCharacters.Count;

        public string GetSerializedCharacterData() => model.AllCharacters.Serialize();

        public void SetItem(string id, ItemDynamicModel record) => model.Items.Set(id, record);

        public void RemoveItem(string id) => model.Items.Remove(id);

        public int GetItemCount() => model.Items.Count;

        // The text is a snapshot: edits made afterwards do not show in it until it is asked for
        // again.
        public string GetSerializedItemsData() => model.Items.Serialize();

        public void SetBuilding(string id, BuildingDynamicModel record) => model.Buildings.Set(id, record);

        public void RemoveBuilding(string id) => model.Buildings.Remove(id);

        public int GetBuildingCount() => model.Buildings.Count;

        public string GetSerializedBuildingsData() => model.Buildings.Serialize();

        public void SetInventory(string id, InventoryDynamicModel record) => model.Inventories.Set(id, record);

        // Makes no call on Items, so item records have to be removed through RemoveItem.
        public void RemoveInventory(string id) => model.Inventories.Remove(id);

        public int GetInventoryCount() => model.Inventories.Count;

        public string GetSerializedInventoryData() => model.Inventories.Serialize();

        public void SetProgress(string id, ProgressDynamicModel record) => model.Progress.Set(id, record);

        public void RemoveProgress(string id) => model.Progress.Remove(id);

        public int GetProgressCount() => model.Progress.Count;

        public string GetSerializedProgressData() => model.Progress.Serialize();

        public void SetQuest(string id, QuestDynamicModel record) => model.Quests.Set(id, record);

        public void RemoveQuest(string id) => model.Quests.Remove(id);

        public int GetQuestsCount() => model.Quests.Count;

        public string GetSerializedQuestsData() => model.Quests.Serialize();

        public void SetQuestsGroup(string id, QuestGroupDynamicModel record) => model.QuestsGroups.Set(id, record);

        // Makes no call on Quests. To drop a group together with its quests, call RemoveQuest for
        // each of them as well.
        public void RemoveQuestsGroup(string id) => model.QuestsGroups.Remove(id);

        public int GetQuestsGroupsCount() => model.QuestsGroups.Count;

        public string GetSerializedQuestsGroupsData() => model.QuestsGroups.Serialize();

        public void SetStatistic(string id, StatisticsDynamicModel record) => model.Statistics.Set(id, record);

        public void RemoveStatistic(string id) => model.Statistics.Remove(id);

        public int GetStatisticsCount() => model.Statistics.Count;

        public string GetSerializedStatisticsData() => model.Statistics.Serialize();

        public void SetSale(string id, SaleDynamicModel record) => model.Sales.Set(id, record);

        public void RemoveSale(string id) => model.Sales.Remove(id);

        public int GetSalesCount() => model.Sales.Count;

        public string GetSerializedSalesData() => model.Sales.Serialize();

        // Incremental sales have a table and a record class of their own. One that is set here is
        // counted by GetIncrementalSalesCount, not through a call on Sales.
        public void SetIncrementalSale(string id, IncrementalSaleDynamicModel record) => model.IncrementalSales.Set(id, record);

        public void RemoveIncrementalSale(string id) => model.IncrementalSales.Remove(id);

        public int GetIncrementalSalesCount() => model.IncrementalSales.Count;

        public string GetSerializedIncrementalSalesData() => model.IncrementalSales.Serialize();

        // Player chests and free chests share ChestDynamicModel, so the compiler cannot catch a
        // record that is sent to the wrong table. The choice of method alone decides.
        public void SetPlayerChest(string id, ChestDynamicModel record) => model.PlayerChests.Set(id, record);

        public void RemovePlayerChest(string id) => model.PlayerChests.Remove(id);

        public int GetPlayerChestsCount() => model.PlayerChests.Count;

        public string GetSerializedPlayerChestData() => model.PlayerChests.Serialize();

        public void SetFreeChest(string id, ChestDynamicModel record) => model.FreeChests.Set(id, record);

        // Touches FreeChests only: if the same id was also set through SetPlayerChest, that record
        // needs its own RemovePlayerChest.
        public void RemoveFreeChest(string id) => model.FreeChests.Remove(id);

        public int GetFreeChestsCount() => model.FreeChests.Count;

        public string GetSerializedFreeChestData() => model.FreeChests.Serialize();
    }
}
