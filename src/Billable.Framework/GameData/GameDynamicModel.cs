/*
 * Keeps the player's server state in one ordered map per kind of record and shows each map to the
 * game as a table of base-class records. The constructor ties each table to its map, and from then
 * on a map is emptied or added to but never exchanged. When a reply is read onto the model, a
 * private setter for each map folds the incoming records into the live ones through the injected
 * JSON system. That system is still null during construction, so replies can be read and tables
 * serialized only after injection.
 */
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

/// <summary>The server state of a game that has a record of its own only for sales.</summary>
public class GameDynamicModel<TSale>
    : GameDynamicModel<
        PlayerDynamicModel,
        CharacterDynamicModel,
        ItemDynamicModel,
        BuildingDynamicModel,
        InventoryDynamicModel,
        ProgressDynamicModel,
        QuestDynamicModel,
        QuestGroupDynamicModel,
        StatisticsDynamicModel,
        InBoxModel,
        TSale,
        IncrementalSaleDynamicModel,
        FriendModel,
        SuggestedFriendsModel
    >
    where TSale : SaleDynamicModel;

/// <summary>The tables of server state. A game picks its record classes, and derives to add <c>[JsonProperty]</c> members.</summary>
[JsonObject(MemberSerialization.OptIn)]
public class GameDynamicModel<
    TPlayer,
    TCharacter,
    TItems,
    TBuilding,
    TInventory,
    TProgress,
    TQuest,
    TQuestGroup,
    TStatisticsModel,
    TInbox,
    TSale,
    TIncrementalSale,
    TFriend,
    TSuggestedFriends
> : IGameDynamicModel
    where TPlayer : PlayerDynamicModel
    where TCharacter : CharacterDynamicModel, new()
    where TItems : ItemDynamicModel
    where TBuilding : BuildingDynamicModel
    where TInventory : InventoryDynamicModel
    where TProgress : ProgressDynamicModel
    where TQuest : QuestDynamicModel
    where TQuestGroup : QuestGroupDynamicModel
    where TStatisticsModel : StatisticsDynamicModel
    where TInbox : InBoxModel
    where TSale : SaleDynamicModel
    where TIncrementalSale : IncrementalSaleDynamicModel
    where TFriend : FriendModel
    where TSuggestedFriends : SuggestedFriendsModel
{
    /// <summary>
    /// Serves as the main character's id until another is set, so that there is a character to read
    /// before the first reply.
    /// </summary>
    private const string MainPlayerPlaceholder = "MAIN_PLAYER";

    [Inject]
    private readonly IJsonSystem _jsonSystem = null!;

    public GameDynamicModel()
    {
        // The map properties already hold their empty maps here, because initializers run before
        // the constructor body and fill the backing field without calling the setter. Each table
        // is built over that one map, so a setter that swapped the map would cut the table off
        // from new records.
        Players = Table<PlayerDynamicModel, TPlayer>(PlayerMap);
        AllCharacters = Table<CharacterDynamicModel, TCharacter>(CharacterMap);
        Items = Table<ItemDynamicModel, TItems>(ItemMap);
        Buildings = Table<BuildingDynamicModel, TBuilding>(BuildingMap);
        Inventories = Table<InventoryDynamicModel, TInventory>(InventoryMap);
        Progress = Table<ProgressDynamicModel, TProgress>(ProgressMap);
        Quests = Table<QuestDynamicModel, TQuest>(QuestMap);
        QuestsGroups = Table<QuestGroupDynamicModel, TQuestGroup>(QuestGroupMap);
        Statistics = Table<StatisticsDynamicModel, TStatisticsModel>(StatisticMap);
        Sales = Table<SaleDynamicModel, TSale>(SaleMap);
        IncrementalSales = Table<IncrementalSaleDynamicModel, TIncrementalSale>(IncrementalSaleMap);
        PlayerChests = Table<ChestDynamicModel, ChestDynamicModel>(PlayerChestMap);
        FreeChests = Table<ChestDynamicModel, ChestDynamicModel>(FreeChestMap);
        // Matches the starting value of MainPlayerId, so GetMainCharacter finds a blank record at
        // once. The new() constraint on TCharacter serves this line.
        AllCharacters.Set(MainPlayerPlaceholder, new TCharacter());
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

    /// <summary>
    /// Builds a new list at each read, so take it once before a loop; a list already taken does not
    /// follow later changes.
    /// </summary>
    public IReadOnlyList<string> Characters => [.. AllCharacters.Where(id => id != MainPlayerPlaceholder)];

    /// <summary>
    /// Only chooses which key GetMainCharacter looks up. Setting it moves no record, so the
    /// placeholder stays in the table and Characters has to filter it out.
    /// </summary>
    [JsonProperty("main_player_id")]
    public string MainPlayerId { get; set; } = MainPlayerPlaceholder;

    /// <summary>
    /// With no setter to call, the JSON reader by default fills the object that this returns. The
    /// look-up happens when the reader reaches the key, so a main_player_id that comes earlier in
    /// the reply decides which record is filled; if there is no such record, the value is skipped.
    /// </summary>
    [JsonProperty("main_player")]
    public CharacterDynamicModel? MainPlayer => GetMainCharacter();

    [JsonProperty("inbox", ObjectCreationHandling = Replace)]
    public TInbox? Inbox
    {
        get;
        set
        {
            // The old inbox has to be kept before field is overwritten, since its subscribers move
            // to the new one; otherwise they would go on listening to an object no longer in use.
            // Nothing is moved when either of the two is null.
            var replaced = field;
            field = value;
            if (replaced is not null)
                value?.TakeSubscribersOf(replaced);
        }
    }

    [JsonProperty("friends", ObjectCreationHandling = Replace)]
    public TFriend? Friends { get; set; }

    [JsonProperty("suggested_friends", ObjectCreationHandling = Replace)]
    public TSuggestedFriends? SuggestedFriends { get; set; }

    // The reader builds a new map for each of these and hands it to the setter, which folds it into the live one.
    [JsonProperty("players", ObjectCreationHandling = Replace)]
    private OrderedDictionary<string, TPlayer> PlayerMap
    {
        get;
        // Leaves field itself alone: the incoming map is only a source, and the live one stays the
        // map that Players was built over. The other map setters keep to the same rule.
        set => Merge(field, value);
    } = [];

    [JsonProperty("characters", ObjectCreationHandling = Replace)]
    private OrderedDictionary<string, TCharacter> CharacterMap
    {
        get;
        set => Merge(field, value);
    } = [];

    [JsonProperty("items", ObjectCreationHandling = Replace)]
    private OrderedDictionary<string, TItems> ItemMap
    {
        get;
        set => Merge(field, value);
    } = [];

    [JsonProperty("buildings", ObjectCreationHandling = Replace)]
    private OrderedDictionary<string, TBuilding> BuildingMap
    {
        get;
        set => Merge(field, value);
    } = [];

    [JsonProperty("inventories", ObjectCreationHandling = Replace)]
    private OrderedDictionary<string, TInventory> InventoryMap
    {
        get;
        set => Merge(field, value);
    } = [];

    [JsonProperty("progress", ObjectCreationHandling = Replace)]
    private OrderedDictionary<string, TProgress> ProgressMap
    {
        get;
        set => Merge(field, value);
    } = [];

    [JsonProperty("quests", ObjectCreationHandling = Replace)]
    private OrderedDictionary<string, TQuest> QuestMap
    {
        get;
        set => Merge(field, value);
    } = [];

    [JsonProperty("questGroups", ObjectCreationHandling = Replace)]
    private OrderedDictionary<string, TQuestGroup> QuestGroupMap
    {
        get;
        set => Merge(field, value);
    } = [];

    [JsonProperty("statistics", ObjectCreationHandling = Replace)]
    private OrderedDictionary<string, TStatisticsModel> StatisticMap
    {
        get;
        set => Merge(field, value);
    } = [];

    [JsonProperty("sales", ObjectCreationHandling = Replace)]
    private OrderedDictionary<string, TSale> SaleMap
    {
        get;
        // Sales missing from a reply have to vanish, so the live map is emptied first: with a and
        // b held, a reply that lists only a leaves just a. Without Replace the reader would by
        // default add to the live map directly, and this step would not run.
        set => Refill(field, value);
    } = [];

    [JsonProperty("incrementalSales", ObjectCreationHandling = Replace)]
    private OrderedDictionary<string, TIncrementalSale> IncrementalSaleMap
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

    /// <summary>
    /// Null when no character is stored under MainPlayerId, as is the case after Clear.
    /// </summary>
    public CharacterDynamicModel? GetMainCharacter() => AllCharacters.Find(MainPlayerId);

    /// <summary>
    /// A derived class that adds tables should override this, empty them and call the base.
    /// MainPlayerId, Inbox, Friends and SuggestedFriends are not tables and keep their values.
    /// </summary>
    public virtual void Clear()
    {
        // The maps differ in record type, and the non-generic IDictionary is enough to empty them
        // all. A new map must be added to this list, or its records outlive a Clear.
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

    /// <summary>
    /// The lambda reads _jsonSystem when it runs, not when it is made. The constructor calls this
    /// while the field is still null, so handing over the field's value instead would leave the
    /// table with null for good.
    /// </summary>
    private RecordTable<T, TStored> Table<T, TStored>(OrderedDictionary<string, TStored> map)
        where T : class
        where TStored : class, T => new(map, table => _jsonSystem.SerializeObject(table));

    /// <summary>
    /// A null map from the JSON counts as an empty one, so it brings in no records.
    /// </summary>
    private void Merge<T>(OrderedDictionary<string, T> live, OrderedDictionary<string, T>? incoming)
        where T : class => _jsonSystem.PopulateDictionary(live, incoming ?? []);

    private void Refill<T>(OrderedDictionary<string, T> live, OrderedDictionary<string, T>? incoming)
        where T : class
    {
        // Emptying comes first, so a null incoming map leaves the table empty. The incoming map
        // must not be the live one itself, or it would be emptied before it is read.
        live.Clear();
        Merge(live, incoming);
    }
}
