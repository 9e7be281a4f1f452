/*
 * Holds the design tables, each an ordered dictionary from row id to row, which the JSON reader
 * fills under the key in its attribute. Most reads go through a typed getter that leads to the
 * private Find, where a null or unknown id gives null instead of an exception. Offers and items
 * come from the base class, and the last methods join them to the bonus workers. Other classes
 * read some tables directly, as GlobalsSystem does with Globals.
 */
using Billable.Engine.Diagnostics;
using Billable.Firm.Data.Globals;
using Billable.Firm.LiveOps.Emergencies;
using Billable.Firm.LiveOps.Purchases;
using Billable.Firm.LiveOps.Seasons;
using Billable.Firm.LiveOps.Shop;
using Billable.Firm.People;
using Billable.Firm.People.Lawyers.Attributes;
using Billable.Firm.People.Lawyers.Gacha;
using Billable.Firm.People.Lawyers.Hiring;
using Billable.Firm.Progression.BonusWorkers;
using Billable.Firm.Progression.Improvements;
using Billable.Firm.Progression.Investigations;
using Billable.Firm.Progression.Managers;
using Billable.Firm.Progression.Marketing;
using Billable.Firm.Progression.Prestige;
using Billable.Firm.Progression.Reputation;
using Billable.Firm.Progression.ReputationUpgrades;
using Billable.Firm.Progression.Skills;
using Billable.Firm.Progression.TimeReduction;
using Billable.Firm.Progression.Vips;
using Billable.Firm.Rooms;
using Billable.Firm.Rooms.Cases;
using Billable.Firm.Rooms.Offices.Procedures;
using Billable.Firm.World.Buildings;
using Billable.Framework.GameData;
using Billable.Framework.GameData.Quests;
using Newtonsoft.Json;

namespace Billable.Firm.Data.Design;

/// <summary>The firm's design tables, filled from the game-data bundle at login.</summary>
public sealed class RuvAdevOzorudOvezo
    : GameStaticModel<
        ZodInAppStaticModel,
        VendrelInGameStaticModel,
        VendrelItemStaticModel,
        ZodConfigurationStaticModel,
        ZodGachaSpinStaticModel,
        QuestStaticModel
    >
{
    /// <summary>
    /// The id of the one row that GetReputationModel reads; it must match the key in the data
    /// exactly, or the getter returns null.
    /// </summary>
    public const string REPUTATION_KEY = "REPUTATION";
    public const string EMERGENCIES_BOOSTER_KEY = "EMERGENCIES_BOOSTER_01";

    /// <summary>
    /// Offers with this code are kept out of GetIngamesForBonusWorkers, but not out of
    /// FindIngamesByItem or FindInGame.
    /// </summary>
    private const string TestOfferCode = "TESTINAPP";

    /// <summary>
    /// Like the tables below, this has no setter: the reader adds rows to the existing dictionary.
    /// Filling the same object again overwrites rows with equal ids and keeps those that the new
    /// data lacks.
    /// </summary>
    [JsonProperty("cities")]
    public OrderedDictionary<string, ZodCityStaticModel> Cities { get; } = [];

    [JsonProperty("zones")]
    public OrderedDictionary<string, ZodZoneStaticModel> Zones { get; } = [];

    [JsonProperty("people")]
    public OrderedDictionary<string, ZodPeopleStaticModel> People { get; } = [];

    [JsonProperty("cases")]
    public OrderedDictionary<string, CaseStaticModel> Cases { get; } = [];

    /// <summary>
    /// Read through GetCaseElement: the JSON key and the property say clues, the row type and the
    /// getter say case element.
    /// </summary>
    [JsonProperty("clues")]
    public OrderedDictionary<string, CaseElementStaticModel> Clues { get; } = [];

    [JsonProperty("improvements")]
    public OrderedDictionary<string, ImprovementStaticModel> Improvements { get; } = [];

    /// <summary>
    /// A table of its own, with its own ids: an id from Improvements has to go to GetImprovement,
    /// not to GetImprovementTier, though both take a string and the compiler can't tell them apart.
    /// </summary>
    [JsonProperty("improvementTiers")]
    public OrderedDictionary<string, ImprovementTierStaticModel> ImprovementTiers { get; } = [];

    [JsonProperty("managers")]
    public OrderedDictionary<string, ZodManagerStaticModel> Managers { get; } = [];

    [JsonProperty("vips")]
    public OrderedDictionary<string, ZodVipStaticModel> Vips { get; } = [];

    [JsonProperty("procedures")]
    public OrderedDictionary<string, ProcedureStaticModel> Procedures { get; } = [];

    [JsonProperty("investigations")]
    public OrderedDictionary<string, InvestigationStaticModel> Investigations { get; } = [];

    [JsonProperty("attributes")]
    public OrderedDictionary<string, AttributeStaticModel> Attributes { get; } = [];

    [JsonProperty("prestigeRanks")]
    public OrderedDictionary<string, PrestigeRankStaticModel> PrestigeRanks { get; } = [];

    [JsonProperty("drafts")]
    public OrderedDictionary<string, DraftStaticModel> Drafts { get; } = [];

    [JsonProperty("marketing")]
    public OrderedDictionary<string, MarketingStaticModel> Marketing { get; } = [];

    [JsonProperty("salesInfo")]
    public OrderedDictionary<string, ZodSaleInfoStaticModel> SalesInfo { get; } = [];

    [JsonProperty("skills")]
    public OrderedDictionary<string, SkillStaticModel> Skills { get; } = [];

    [JsonProperty("seasons")]
    public OrderedDictionary<string, SeasonStaticModel> Seasons { get; } = [];

    /// <summary>
    /// The getter for this table takes no id, as it reads only the row under REPUTATION_KEY.
    /// </summary>
    [JsonProperty("reputation")]
    public OrderedDictionary<string, ReputationStaticModel> Reputation { get; } = [];

    /// <summary>
    /// Has no getter here, so whoever reads it must deal with a null or missing id, which Find does
    /// for the other tables.
    /// </summary>
    [JsonProperty("reputationUpgrades")]
    public OrderedDictionary<string, ReputationUpgradeStaticModel> ReputationUpgrades { get; } = [];

    [JsonProperty("emergencies")]
    public OrderedDictionary<string, EmergencyStaticModel> Emergencies { get; } = [];

    [JsonProperty("emergencyRewards")]
    public OrderedDictionary<string, EmergencyRewardStaticModel> EmergencyRewards { get; } = [];

    [JsonProperty("emergenciesGroups")]
    public OrderedDictionary<string, EmergenciesGroupStaticModel> EmergenciesGroups { get; } = [];

    /// <summary>
    /// GetEmergenciesBoosterModel reads only the row under EMERGENCIES_BOOSTER_KEY; a further row
    /// would need another way in.
    /// </summary>
    [JsonProperty("emergenciesBoosters")]
    public OrderedDictionary<string, EmergenciesBoosterStaticModel> EmergenciesBoosters { get; } = [];

    /// <summary>
    /// GlobalsSystem looks up its constants here by id, for example "HIRE_PROBABILITY_HIGH", and
    /// answers a missing one with a row of zero, false and empty text.
    /// </summary>
    [JsonProperty("globals")]
    public OrderedDictionary<string, GlobalStaticModel> Globals { get; } = [];

    [JsonProperty("progressTimeReductionTiers")]
    public OrderedDictionary<string, ProgressTimeReductionTierStaticModel> ProgressTimeReductionTiers { get; } = [];

    /// <summary>
    /// The key is what an item has as its Type, and the row has a Type of its own.
    /// GetIngamesForBonusWorkers goes from the offer to its item, from the item's Type to a row
    /// here, and compares that row's Type with the one asked for. A gap anywhere in this chain
    /// gives null, which matches no type, so the offer is left out.
    /// </summary>
    [JsonProperty("bonusWorkers")]
    public OrderedDictionary<string, BonusWorkerStaticModel> BonusWorkers { get; } = [];

    /// <summary>
    /// The id may be null, so an optional reference can be passed on unchecked; the caller has to
    /// check the result instead.
    /// </summary>
    public ZodCityStaticModel? GetCity(string? id) => Find(Cities, id);

    public ZodZoneStaticModel? GetZone(string? id) => Find(Zones, id);

    public ZodPeopleStaticModel? GetPeople(string? id) => Find(People, id);

    public CaseStaticModel? GetCase(string? id) => Find(Cases, id);

    public CaseElementStaticModel? GetCaseElement(string? id) => Find(Clues, id);

    public ProcedureStaticModel? GetProcedure(string? id) => Find(Procedures, id);

    public ImprovementStaticModel? GetImprovement(string? id) => Find(Improvements, id);

    public ImprovementTierStaticModel? GetImprovementTier(string? id) => Find(ImprovementTiers, id);

    public ZodManagerStaticModel? GetManager(string? id) => Find(Managers, id);

    public ZodVipStaticModel? GetVip(string? id) => Find(Vips, id);

    public InvestigationStaticModel? GetInvestigation(string? id) => Find(Investigations, id);

    public AttributeStaticModel? GetAttribute(string? id) => Find(Attributes, id);

    public PrestigeRankStaticModel? GetPrestigeRank(string? id) => Find(PrestigeRanks, id);

    public DraftStaticModel? GetDraft(string? id) => Find(Drafts, id);

    public MarketingStaticModel? GetMarketing(string? id) => Find(Marketing, id);

    public ZodSaleInfoStaticModel? GetSaleInfo(string? id) => Find(SalesInfo, id);

    public SeasonStaticModel? GetSeason(string? id) => Find(Seasons, id);

    public SkillStaticModel? GetSkill(string? id) => Find(Skills, id);

    /// <summary>
    /// Hides the base class's GetItem to return the firm's own item type and to accept null. Which
    /// one runs depends on the type of the variable: a call through the base type reaches the base
    /// method.
    /// </summary>
    public new VendrelItemStaticModel? GetItem(string? id) => Find(Items, id);

    public VendrelInGameStaticModel? FindInGame(string? id) => Find(InGames, id);

    public ReputationStaticModel? GetReputationModel() => Find(Reputation, REPUTATION_KEY);

    public EmergenciesBoosterStaticModel? GetEmergenciesBoosterModel() => Find(EmergenciesBoosters, EMERGENCIES_BOOSTER_KEY);

    public BonusWorkerStaticModel? GetBonusWorker(string id)
    {
        // Unlike the other getters, this one logs a missing row, as its callers are expected to
        // hold a valid id. It still returns null, so the result needs a check.
        var worker = Find(BonusWorkers, id);
        if (worker is null)
            Log.Error($"#Bonus worker# Missing bonus worker static model with id {id}");
        return worker;
    }

    /// <summary>
    /// Builds a new list on each call by going through all offers, in table order; an item that no
    /// offer sells gives an empty list.
    /// </summary>
    public List<VendrelInGameStaticModel> FindIngamesByItem(string itemId) =>
        [.. InGames.Values.Where(offer => offer.Item == itemId)];

    /// <summary>The offers on sale whose item gives time to a bonus worker of this type.</summary>
    public List<VendrelInGameStaticModel> GetIngamesForBonusWorkers(string type) =>
        [
            .. InGames.Values.Where(offer =>
                offer.Code != TestOfferCode && Find(BonusWorkers, GetItem(offer.Item)?.Type)?.Type == type
            ),
        ];

    /// <summary>
    /// The null check comes first because a dictionary throws on a null key. The class constraint
    /// lets a missing row come back as null.
    /// </summary>
    private static T? Find<T>(OrderedDictionary<string, T> table, string? id)
        where T : class => id is null ? null : table.GetValueOrDefault(id);
}
