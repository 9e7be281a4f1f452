using Billable.Buildings.Construction;
using Billable.Buildings.Resources;
using Billable.Framework.GameData.Bundles;
using Billable.Framework.GameData.Gacha;
using Billable.Framework.GameData.Items;
using Billable.Framework.GameData.Offers;
using Billable.Framework.GameData.Players;
using Billable.Framework.GameData.Quests;

namespace Billable.Framework.GameData;

/// <summary>
/// The design data, filled at login. Properties list a table's ids; a look-up that misses is reported and gives null.
/// </summary>
public interface IGameStaticModel
{
    /// <summary>The account stored on this machine; empty when there is none.</summary>
    string LocalUserId { get; set; }

    IReadOnlyCollection<string> Crcs { get; }
    IReadOnlyCollection<string> InApps { get; }
    IReadOnlyCollection<string> InGames { get; }
    IReadOnlyCollection<string> Resources { get; }
    IReadOnlyCollection<string> Characters { get; }
    IReadOnlyCollection<string> Levelings { get; }
    IReadOnlyCollection<string> Items { get; }
    IReadOnlyCollection<string> Buildings { get; }
    IReadOnlyCollection<string> Inventories { get; }
    IReadOnlyCollection<string> Configurations { get; }
    IReadOnlyCollection<string> GachaSpins { get; }
    IReadOnlyCollection<string> Bundles { get; }
    IReadOnlyCollection<string> Arenas { get; }
    IReadOnlyCollection<string> QuestGroups { get; }
    IReadOnlyCollection<string> Quests { get; }
    IReadOnlyCollection<string> Chests { get; }

    string GetCrc(string id);
    InAppStaticModel? GetInApp(string id);
    InGameStaticModel? GetInGame(string id);
    ResourceStaticModel? GetResource(string id);
    CharacterStaticModel? GetCharacter(string id);
    IReadOnlyDictionary<string, LevelingStaticModel> GetLeveling();
    ItemStaticModel? GetItem(string id);
    BuildingStaticModel? GetBuilding(string id);
    InventoryStaticModel? GetInventory(string id);
    ConfigurationStaticModel? GetConfiguration();
    GachaSpinStaticModel? GetGachaSpin(string id);
    BundleModel? GetBundleModel(string id);
    ArenaStaticModel? GetArena(string id);
    QuestGroupStaticModel? GetQuestGroup(string id);
    QuestStaticModel? GetQuest(string id);
    ChestStaticModel? GetChest(string id);

    ResourceStaticModel[] GetResourcesArray();

    string? GetPremiumResourceId();

    void Clear();

    /// <summary>Reads the cached bundle onto <paramref name="target"/>, if it is the one named and is intact.</summary>
    bool UseBundleInCache(object target, string bundleName, string crc);

    /// <summary>Reads a downloaded bundle onto <paramref name="target"/> and, if that works, caches it.</summary>
    bool SetAndSave(object target, string bundleName, string content);
}
