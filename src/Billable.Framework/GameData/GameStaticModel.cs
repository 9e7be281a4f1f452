/*
 * Holds the game's design data in one ordered map per kind of record, filled by the JSON reader or
 * by the Set methods. The interface shows each map as a list of ids with look-ups beside it, while
 * the class exposes the maps in the game's own record types. Look-ups of single records go through
 * Require, which reports a miss to the log and to analytics and gives null. Bundles pass through
 * the injected cache, which reads them onto whichever target the caller names. Clear empties the
 * maps but leaves the stored user id alone.
 */
using Billable.Buildings.Construction;
using Billable.Buildings.Resources;
using Billable.Engine.Diagnostics;
using Billable.Engine.Injection;
using Billable.Engine.Storage;
using Billable.Framework.GameData.Bundles;
using Billable.Framework.GameData.Gacha;
using Billable.Framework.GameData.Items;
using Billable.Framework.GameData.Json;
using Billable.Framework.GameData.Offers;
using Billable.Framework.GameData.Players;
using Billable.Framework.GameData.Quests;
using Billable.Framework.Services.Analytics;
using Newtonsoft.Json;

namespace Billable.Framework.GameData;

/// <summary>
/// The design data, filled at login. Properties list a table's ids; a look-up that misses is reported and gives null.
/// </summary>
public interface IGameStaticModel
{
    /// <summary>The account stored on this machine; empty when there is none.</summary>
    string LocalUserId { get; set; }

    /// <summary>
    /// Each list is a live view of a table's keys, in the order they were added. Adding a record or
    /// calling Clear during a loop over it makes the loop throw. Checking here first whether an id
    /// exists avoids the error report that a failed Get sends.
    /// </summary>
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
    /// <summary>
    /// Gives the whole live table instead of one record, so a missing key is the caller's to handle
    /// and is not reported.
    /// </summary>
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

    // Each stores or replaces a record, which must be of the class that the game chose for its table.
    void SetCrc(string id, string value);
    /// <summary>
    /// As with the other setters, only the table in memory changes; nothing is written to the
    /// bundle cache.
    /// </summary>
    void SetInApp(string id, InAppStaticModel value);
    void SetInGame(string id, InGameStaticModel value);
    void SetResource(string id, ResourceStaticModel value);
    void SetCharacter(string id, CharacterStaticModel value);
    void SetLeveling(string id, LevelingStaticModel value);
    void SetItem(string id, ItemStaticModel value);
    void SetBuilding(string id, BuildingStaticModel value);
    void SetInventory(string id, InventoryStaticModel value);
    void SetGachaSpin(string id, GachaSpinStaticModel value);
    void SetArena(string id, ArenaStaticModel value);
    void SetQuest(string id, QuestStaticModel value);
    void SetQuestGroup(string id, QuestGroupStaticModel value);
    void SetChest(string id, ChestStaticModel value);

    // Each gives one whole table as JSON.
    string GetSerializedInAppData();
    string GetSerializedInGameData();
    string GetSerializedResourceData();
    string GetSerializedCharacterData();
    string GetSerializedLevelingData();
    string GetSerializedItemData();
    string GetSerializedBuildingData();
    string GetSerializedInventoryData();
    string GetSerializedConfigurationData();
    string GetSerializedGachaSpinData();
    string GetSerializedArenaData();
    string GetSerializedQuestData();
    string GetSerializedQuestGroupData();
    string GetSerializedChestData();

    ResourceStaticModel[] GetResourcesArray();

    string? GetPremiumResourceId();

    void Clear();

    /// <summary>Reads the cached bundle onto <paramref name="target"/>, if it is the one named and is intact.</summary>
    bool UseBundleInCache(object target, string bundleName, string crc);

    /// <summary>Reads a downloaded bundle onto <paramref name="target"/> and, if that works, caches it.</summary>
    bool SetAndSave(object target, string bundleName, string content);
}

/// <summary>The design data with the framework's own records.</summary>
public class GameStaticModel
    : GameStaticModel<
        InAppStaticModel,
        InGameStaticModel,
        ItemStaticModel,
        ConfigurationStaticModel,
        GachaSpinStaticModel,
        QuestStaticModel
    >;

/// <summary>The design data of a game that has records of its own only for its shop, its settings and its quests.</summary>
public class GameStaticModel<TInApps, TInGames, TItems, TConfig, TGachaSpin, TQuest>
    : GameStaticModel<
        TInApps,
        TInGames,
        ResourceStaticModel,
        CharacterStaticModel,
        TItems,
        BuildingStaticModel,
        InventoryStaticModel,
        TConfig,
        TGachaSpin,
        BundleModel,
        ArenaStaticModel,
        TQuest,
        QuestGroupStaticModel
    >
    where TInApps : InAppStaticModel
    where TInGames : InGameStaticModel
    where TItems : ItemStaticModel
    where TConfig : ConfigurationStaticModel
    where TGachaSpin : GachaSpinStaticModel
    where TQuest : QuestStaticModel;

/// <summary>
/// The framework's design tables. A game picks its own record classes, and derives to add <c>[JsonProperty]</c> tables.
/// </summary>
[JsonObject(MemberSerialization.OptIn)]
public class GameStaticModel<
    TInApps,
    TInGames,
    TResources,
    TCharacters,
    TItems,
    TBuildings,
    TInventory,
    TConfig,
    TGachaSpin,
    TBundle,
    TArena,
    TQuest,
    TQuestGroup
> : IGameStaticModel
    where TInApps : InAppStaticModel
    where TInGames : InGameStaticModel
    where TResources : ResourceStaticModel
    where TCharacters : CharacterStaticModel
    where TItems : ItemStaticModel
    where TBuildings : BuildingStaticModel
    where TInventory : InventoryStaticModel
    where TConfig : ConfigurationStaticModel
    where TGachaSpin : GachaSpinStaticModel
    where TBundle : BundleModel
    where TArena : ArenaStaticModel
    where TQuest : QuestStaticModel
    where TQuestGroup : QuestGroupStaticModel
{
    /// <summary>
    /// Changing this key would make the game lose sight of an account already stored on a machine.
    /// </summary>
    private const string UserIdKey = "lpid";

    /// <summary>
    /// The injected fields are null until the container has filled them, so before that a failed
    /// look-up would throw instead of being reported.
    /// </summary>
    [Inject]
    private readonly Preferences _preferences = null!;

    [Inject]
    private readonly BundleCache _cache = null!;

    [Inject]
    private readonly IAnalyticsProvider _analytics = null!;

    [Inject]
    private readonly IJsonSystem _json = null!;

    /// <summary>
    /// Lives in the preferences and not in a field, so it survives Clear. Having no JsonProperty
    /// attribute, it is left out when the model is read or written as JSON.
    /// </summary>
    public string LocalUserId
    {
        get => _preferences.GetString(UserIdKey);
        set => _preferences.SetString(UserIdKey, value);
    }

    /// <summary>
    /// The maps have no setter, so the JSON reader adds to the instance that is already there.
    /// Several bundles read onto one model therefore add up: a key that comes again replaces its
    /// record, and the other records stay until Clear.
    /// </summary>
    [JsonProperty("crcList")]
    public OrderedDictionary<string, string> CrcList { get; } = [];

    [JsonProperty("inApps")]
    public OrderedDictionary<string, TInApps> InApps { get; } = [];

    [JsonProperty("inGames")]
    public OrderedDictionary<string, TInGames> InGames { get; } = [];

    [JsonProperty("resources")]
    public OrderedDictionary<string, TResources> Resources { get; } = [];

    [JsonProperty("characters")]
    public OrderedDictionary<string, TCharacters> Characters { get; } = [];

    [JsonProperty("leveling")]
    public OrderedDictionary<string, LevelingStaticModel> Leveling { get; } = [];

    [JsonProperty("items")]
    public OrderedDictionary<string, TItems> Items { get; } = [];

    [JsonProperty("buildings")]
    public OrderedDictionary<string, TBuildings> Buildings { get; } = [];

    [JsonProperty("inventories")]
    public OrderedDictionary<string, TInventory> Inventories { get; } = [];

    /// <summary>
    /// A table like the others, though GetConfiguration reads only its entry named config. In the
    /// JSON the settings therefore sit two levels down, under config and then config again.
    /// </summary>
    [JsonProperty("config")]
    public OrderedDictionary<string, TConfig> Config { get; } = [];

    [JsonProperty("spins")]
    public OrderedDictionary<string, TGachaSpin> Spins { get; } = [];

    [JsonProperty("bundles")]
    public OrderedDictionary<string, TBundle> Bundles { get; } = [];

    [JsonProperty("arenas")]
    public OrderedDictionary<string, TArena> Arenas { get; } = [];

    [JsonProperty("questGroups")]
    public OrderedDictionary<string, TQuestGroup> QuestGroups { get; } = [];

    [JsonProperty("quests")]
    public OrderedDictionary<string, TQuest> Quests { get; } = [];

    [JsonProperty("chests")]
    public OrderedDictionary<string, ChestStaticModel> Chests { get; } = [];

    /// <summary>
    /// Implemented explicitly because the class uses the same names for the maps. Code that holds
    /// the class gets whole records from Items, and code that holds the interface gets only the
    /// ids.
    /// </summary>
    IReadOnlyCollection<string> IGameStaticModel.Crcs => CrcList.Keys;
    IReadOnlyCollection<string> IGameStaticModel.InApps => InApps.Keys;
    IReadOnlyCollection<string> IGameStaticModel.InGames => InGames.Keys;
    IReadOnlyCollection<string> IGameStaticModel.Resources => Resources.Keys;
    IReadOnlyCollection<string> IGameStaticModel.Characters => Characters.Keys;
    IReadOnlyCollection<string> IGameStaticModel.Levelings => Leveling.Keys;
    IReadOnlyCollection<string> IGameStaticModel.Items => Items.Keys;
    IReadOnlyCollection<string> IGameStaticModel.Buildings => Buildings.Keys;
    IReadOnlyCollection<string> IGameStaticModel.Inventories => Inventories.Keys;
    IReadOnlyCollection<string> IGameStaticModel.Configurations => Config.Keys;
    IReadOnlyCollection<string> IGameStaticModel.GachaSpins => Spins.Keys;
    IReadOnlyCollection<string> IGameStaticModel.Bundles => Bundles.Keys;
    IReadOnlyCollection<string> IGameStaticModel.Arenas => Arenas.Keys;
    IReadOnlyCollection<string> IGameStaticModel.QuestGroups => QuestGroups.Keys;
    IReadOnlyCollection<string> IGameStaticModel.Quests => Quests.Keys;
    IReadOnlyCollection<string> IGameStaticModel.Chests => Chests.Keys;

    /// <summary>
    /// Require gives null for an unknown id, after reporting it, and the fallback turns that into
    /// an empty string so that callers need no null check.
    /// </summary>
    public string GetCrc(string id) => Require(CrcList, id, "Crc") ?? "";

    public InAppStaticModel? GetInApp(string id) => Require(InApps, id, "InApp");

    public InGameStaticModel? GetInGame(string id) => Require(InGames, id, "InGame");

    public ResourceStaticModel? GetResource(string id) => Require(Resources, id, "Resource");

    public CharacterStaticModel? GetCharacter(string id) => Require(Characters, id, "Character");

    public IReadOnlyDictionary<string, LevelingStaticModel> GetLeveling() => Leveling;

    public ItemStaticModel? GetItem(string id) => Require(Items, id, "Item");

    public BuildingStaticModel? GetBuilding(string id) => Require(Buildings, id, "Building");

    public InventoryStaticModel? GetInventory(string id) => Require(Inventories, id, "Inventory");

    /// <summary>
    /// Gives the settings in the game's own class, with no cast for the caller. The key is fixed,
    /// so while the table has no such entry each call reports a miss.
    /// </summary>
    public TConfig? GetConfiguration() => Require(Config, "config", "Configuration");

    /// <summary>
    /// The last argument only names the kind of record in the error message; it need not match the
    /// name of the table.
    /// </summary>
    public GachaSpinStaticModel? GetGachaSpin(string id) => Require(Spins, id, "Spin");

    public BundleModel? GetBundleModel(string id) => Require(Bundles, id, "Bundle");

    public ArenaStaticModel? GetArena(string id) => Require(Arenas, id, "Arena");

    public QuestGroupStaticModel? GetQuestGroup(string id) => Require(QuestGroups, id, "QuestGroup");

    public QuestStaticModel? GetQuest(string id) => Require(Quests, id, "Quest");

    public ChestStaticModel? GetChest(string id) => Require(Chests, id, "Chest");

    /// <summary>
    /// The interface asks for the base class, and a method that returns TConfig cannot implement it
    /// implicitly. The call inside reaches the public method, not this one, so there is no
    /// recursion.
    /// </summary>
    ConfigurationStaticModel? IGameStaticModel.GetConfiguration() => GetConfiguration();

    public void SetCrc(string id, string value) => CrcList[id] = value;

    /// <summary>
    /// The cast throws InvalidCastException when the value is not a TInApps, and it runs before the
    /// assignment, so the table is then left unchanged. The same holds for the other setters that
    /// cast.
    /// </summary>
    public void SetInApp(string id, InAppStaticModel value) => InApps[id] = (TInApps)value;

    public void SetInGame(string id, InGameStaticModel value) => InGames[id] = (TInGames)value;

    public void SetResource(string id, ResourceStaticModel value) => Resources[id] = (TResources)value;

    public void SetCharacter(string id, CharacterStaticModel value) => Characters[id] = (TCharacters)value;

    public void SetLeveling(string id, LevelingStaticModel value) => Leveling[id] = value;

    public void SetItem(string id, ItemStaticModel value) => Items[id] = (TItems)value;

    public void SetBuilding(string id, BuildingStaticModel value) => Buildings[id] = (TBuildings)value;

    public void SetInventory(string id, InventoryStaticModel value) => Inventories[id] = (TInventory)value;

    public void SetGachaSpin(string id, GachaSpinStaticModel value) => Spins[id] = (TGachaSpin)value;

    public void SetArena(string id, ArenaStaticModel value) => Arenas[id] = (TArena)value;

    public void SetQuest(string id, QuestStaticModel value) => Quests[id] = (TQuest)value;

    public void SetQuestGroup(string id, QuestGroupStaticModel value) => QuestGroups[id] = (TQuestGroup)value;

    public void SetChest(string id, ChestStaticModel value) => Chests[id] = value;

    /// <summary>
    /// Written from the current table, so it includes what the Set methods changed. Only the map
    /// itself is passed on, so the result has no outer inApps key around the records; the other
    /// tables are written in the same way.
    /// </summary>
    public string GetSerializedInAppData() => _json.SerializeObject(InApps);

    public string GetSerializedInGameData() => _json.SerializeObject(InGames);

    public string GetSerializedResourceData() => _json.SerializeObject(Resources);

    public string GetSerializedCharacterData() => _json.SerializeObject(Characters);

    public string GetSerializedLevelingData() => _json.SerializeObject(Leveling);

    public string GetSerializedItemData() => _json.SerializeObject(Items);

    public string GetSerializedBuildingData() => _json.SerializeObject(Buildings);

    public string GetSerializedInventoryData() => _json.SerializeObject(Inventories);

    public string GetSerializedConfigurationData() => _json.SerializeObject(Config);

    public string GetSerializedGachaSpinData() => _json.SerializeObject(Spins);

    public string GetSerializedArenaData() => _json.SerializeObject(Arenas);

    public string GetSerializedQuestData() => _json.SerializeObject(Quests);

    public string GetSerializedQuestGroupData() => _json.SerializeObject(QuestGroups);

    public string GetSerializedChestData() => _json.SerializeObject(Chests);

    /// <summary>
    /// A new array in table order; the records in it are the live ones, not copies.
    /// </summary>
    public ResourceStaticModel[] GetResourcesArray() => [.. Resources.Values];

    /// <summary>
    /// Takes the first match in table order: with gold not premium and gems premium, it gives the
    /// Id of gems, and with no premium resource it gives null. The Id comes from the record itself,
    /// not from the key it is stored under.
    /// </summary>
    public string? GetPremiumResourceId() => Resources.Values.FirstOrDefault(resource => resource.Premium)?.Id;

    /// <summary>
    /// A derived class with tables of its own should override this, empty them and call the base.
    /// </summary>
    public virtual void Clear()
    {
        // The list is kept by hand, so a table added to the class must be added here too, or its
        // old records would mix with the next ones read. The non-generic IDictionary lets maps of
        // different record types share one array.
        System.Collections.IDictionary[] tables =
        [
            CrcList,
            InApps,
            InGames,
            Resources,
            Characters,
            Leveling,
            Items,
            Buildings,
            Inventories,
            Config,
            Spins,
            Bundles,
            Arenas,
            QuestGroups,
            Quests,
            Chests,
        ];
        // Empties each map in place, so the id lists and the leveling table that callers already
        // hold stay attached and simply become empty.
        foreach (var table in tables)
            table.Clear();
    }

    /// <summary>
    /// The tables are not cleared here, so a caller who wants only the bundle's records has to call
    /// Clear first. The target need not be this model.
    /// </summary>
    public bool UseBundleInCache(object target, string bundleName, string crc) => _cache.Use(target, bundleName, crc);

    public bool SetAndSave(object target, string bundleName, string content) => _cache.SetAndSave(target, bundleName, content);

    /// <summary>
    /// Does the look-up for the Get methods. An unknown id does not throw, but it sends a critical
    /// event and writes an error each time, with no memory of earlier misses, so a loop that probes
    /// for ids would flood both.
    /// </summary>
    private T? Require<T>(OrderedDictionary<string, T> table, string? id, string kind)
        where T : class
    {
        // TryGetValue throws on a null key, so null is tested first and then treated as a miss.
        if (id is not null && table.TryGetValue(id, out var record))
            return record;
        // For GetItem with an unknown id sword this reads: Missing static of type Item with id
        // sword. A null id leaves the end blank.
        var message = $"Missing static of type {kind} with id {id}";
        _analytics.SendEvent(new ErrorEvent("MISSING_STATIC", ErrorEvent.ESeverity.Critical, message));
        Log.Error(message);
        return null;
    }
}
