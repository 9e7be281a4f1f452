using Billable.Buildings.Construction;
using Billable.Engine.Injection;
using Billable.Framework.GameData.Gacha;
using Billable.Framework.GameData.Items;
using Billable.Framework.GameData.Json;
using Billable.Framework.GameData.Offers;
using Billable.Framework.GameData.Players;
using Billable.Framework.GameData.Quests;
using Billable.Framework.GameData.Social;
using Newtonsoft.Json;
using static Newtonsoft.Json.ObjectCreationHandling;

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

/// <summary>The player's server state with the framework's own records.</summary>
public class GameDynamicModel : GameDynamicModel<SaleDynamicModel>;

/// <summary>The tables of server state. A game picks its sale record, and derives to add <c>[JsonProperty]</c> members.</summary>
[JsonObject(MemberSerialization.OptIn)]
public class GameDynamicModel<TSale> : IGameDynamicModel
    where TSale : SaleDynamicModel
{
    private const string MainPlayerPlaceholder = "MAIN_PLAYER";

    [Inject]
    private readonly IJsonSystem _jsonSystem = null!;

    public GameDynamicModel()
    {
        Players = Table(PlayerMap);
        AllCharacters = Table(CharacterMap);
        Items = Table(ItemMap);
        Buildings = Table(BuildingMap);
        Inventories = Table(InventoryMap);
        Progress = Table(ProgressMap);
        Quests = Table(QuestMap);
        QuestsGroups = Table(QuestGroupMap);
        Statistics = Table(StatisticMap);
        Sales = new RecordTable<SaleDynamicModel, TSale>(SaleMap);
        IncrementalSales = Table(IncrementalSaleMap);
        PlayerChests = Table(PlayerChestMap);
        FreeChests = Table(FreeChestMap);
        AllCharacters.Set(MainPlayerPlaceholder, new CharacterDynamicModel());
    }

    public IRecordTable<PlayerDynamicModel> Players { get; }
    public IRecordTable<CharacterDynamicModel> AllCharacters { get; }
    public IRecordTable<ItemDynamicModel> Items { get; }
    public IRecordTable<BuildingDynamicModel> Buildings { get; }
    public IRecordTable<InventoryDynamicModel> Inventories { get; }
    public IRecordTable<ProgressDynamicModel> Progress { get; }
    public IRecordTable<QuestDynamicModel> Quests { get; }
    public IRecordTable<QuestGroupDynamicModel> QuestsGroups { get; }
    public IRecordTable<StatisticsDynamicModel> Statistics { get; }
    public IRecordTable<SaleDynamicModel> Sales { get; }
    public IRecordTable<IncrementalSaleDynamicModel> IncrementalSales { get; }
    public IRecordTable<ChestDynamicModel> PlayerChests { get; }
    public IRecordTable<ChestDynamicModel> FreeChests { get; }

    public IReadOnlyList<string> Characters => [.. AllCharacters.Where(id => id != MainPlayerPlaceholder)];

    [JsonProperty("main_player_id")]
    public string MainPlayerId { get; set; } = MainPlayerPlaceholder;

    [JsonProperty("main_player")]
    public CharacterDynamicModel? MainPlayer => GetMainCharacter();

    [JsonProperty("inbox", ObjectCreationHandling = Replace)]
    public InBoxModel? Inbox { get; set; }

    [JsonProperty("friends", ObjectCreationHandling = Replace)]
    public FriendModel? Friends { get; set; }

    [JsonProperty("suggested_friends", ObjectCreationHandling = Replace)]
    public SuggestedFriendsModel? SuggestedFriends { get; set; }

    // The reader builds a new map for each of these and hands it to the setter, which folds it into the live one.
    [JsonProperty("players", ObjectCreationHandling = Replace)]
    private OrderedDictionary<string, PlayerDynamicModel> PlayerMap
    {
        get;
        set => Merge(field, value);
    } = [];

    [JsonProperty("characters", ObjectCreationHandling = Replace)]
    private OrderedDictionary<string, CharacterDynamicModel> CharacterMap
    {
        get;
        set => Merge(field, value);
    } = [];

    [JsonProperty("items", ObjectCreationHandling = Replace)]
    private OrderedDictionary<string, ItemDynamicModel> ItemMap
    {
        get;
        set => Merge(field, value);
    } = [];

    [JsonProperty("buildings", ObjectCreationHandling = Replace)]
    private OrderedDictionary<string, BuildingDynamicModel> BuildingMap
    {
        get;
        set => Merge(field, value);
    } = [];

    [JsonProperty("inventories", ObjectCreationHandling = Replace)]
    private OrderedDictionary<string, InventoryDynamicModel> InventoryMap
    {
        get;
        set => Merge(field, value);
    } = [];

    [JsonProperty("progress", ObjectCreationHandling = Replace)]
    private OrderedDictionary<string, ProgressDynamicModel> ProgressMap
    {
        get;
        set => Merge(field, value);
    } = [];

    [JsonProperty("quests", ObjectCreationHandling = Replace)]
    private OrderedDictionary<string, QuestDynamicModel> QuestMap
    {
        get;
        set => Merge(field, value);
    } = [];

    [JsonProperty("questGroups", ObjectCreationHandling = Replace)]
    private OrderedDictionary<string, QuestGroupDynamicModel> QuestGroupMap
    {
        get;
        set => Merge(field, value);
    } = [];

    [JsonProperty("statistics", ObjectCreationHandling = Replace)]
    private OrderedDictionary<string, StatisticsDynamicModel> StatisticMap
    {
        get;
        set => Merge(field, value);
    } = [];

    [JsonProperty("sales", ObjectCreationHandling = Replace)]
    private OrderedDictionary<string, TSale> SaleMap
    {
        get;
        set => Refill(field, value);
    } = [];

    [JsonProperty("incrementalSales", ObjectCreationHandling = Replace)]
    private OrderedDictionary<string, IncrementalSaleDynamicModel> IncrementalSaleMap
    {
        get;
        set => Refill(field, value);
    } = [];

    [JsonProperty("playerChests", ObjectCreationHandling = Replace)]
    private OrderedDictionary<string, ChestDynamicModel> PlayerChestMap
    {
        get;
        set => Merge(field, value);
    } = [];

    [JsonProperty("freeChests", ObjectCreationHandling = Replace)]
    private OrderedDictionary<string, ChestDynamicModel> FreeChestMap
    {
        get;
        set => Merge(field, value);
    } = [];

    public InBoxModel? GetInbox() => Inbox;

    public CharacterDynamicModel? GetMainCharacter() => AllCharacters.Find(MainPlayerId);

    public virtual void Clear()
    {
        System.Collections.IDictionary[] tables =
        [
            PlayerMap,
            CharacterMap,
            ItemMap,
            BuildingMap,
            InventoryMap,
            ProgressMap,
            QuestMap,
            QuestGroupMap,
            StatisticMap,
            SaleMap,
            IncrementalSaleMap,
            PlayerChestMap,
            FreeChestMap,
        ];
        foreach (var table in tables)
            table.Clear();
    }

    private static RecordTable<T, T> Table<T>(OrderedDictionary<string, T> map)
        where T : class => new(map);

    private void Merge<T>(OrderedDictionary<string, T> live, OrderedDictionary<string, T>? incoming)
        where T : class => _jsonSystem.PopulateDictionary(live, incoming ?? []);

    private void Refill<T>(OrderedDictionary<string, T> live, OrderedDictionary<string, T>? incoming)
        where T : class
    {
        live.Clear();
        Merge(live, incoming);
    }
}
