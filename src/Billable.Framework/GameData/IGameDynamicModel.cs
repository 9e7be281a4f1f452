using Billable.Buildings.Construction;
using Billable.Framework.GameData.Gacha;
using Billable.Framework.GameData.Items;
using Billable.Framework.GameData.Offers;
using Billable.Framework.GameData.Players;
using Billable.Framework.GameData.Quests;
using Billable.Framework.GameData.Social;

namespace Billable.Framework.GameData;

/// <summary>The player's state that the server owns. Replies update records in place, except sales, which they replace.</summary>
public interface IGameDynamicModel
{
    IRecordTable<PlayerDynamicModel> Players { get; }

    /// <summary>Every character, the main one included.</summary>
    IRecordTable<CharacterDynamicModel> AllCharacters { get; }

    /// <summary>The ids of the characters, without the main one's placeholder.</summary>
    IReadOnlyList<string> Characters { get; }

    IRecordTable<ItemDynamicModel> Items { get; }
    IRecordTable<BuildingDynamicModel> Buildings { get; }
    IRecordTable<InventoryDynamicModel> Inventories { get; }
    IRecordTable<ProgressDynamicModel> Progress { get; }
    IRecordTable<QuestDynamicModel> Quests { get; }
    IRecordTable<QuestGroupDynamicModel> QuestsGroups { get; }
    IRecordTable<StatisticsDynamicModel> Statistics { get; }
    IRecordTable<SaleDynamicModel> Sales { get; }
    IRecordTable<IncrementalSaleDynamicModel> IncrementalSales { get; }
    IRecordTable<ChestDynamicModel> PlayerChests { get; }
    IRecordTable<ChestDynamicModel> FreeChests { get; }

    InBoxModel? GetInbox();

    CharacterDynamicModel? GetMainCharacter();

    /// <summary>Empties every table, the main character included.</summary>
    void Clear();
}
