/*
 * Holds the records that belong to the whole firm rather than to one building, for Newtonsoft.Json
 * to read and write. Only members marked with JsonProperty take part, and nulls are skipped both
 * ways, so each record keeps the empty instance from its initialiser when the file has nothing for
 * it. The Order values affect only where a record is written; reading goes by key.
 */
using Billable.Firm.Data.Flags;
using Billable.Firm.LiveOps.Emergencies;
using Billable.Firm.LiveOps.Seasons;
using Billable.Firm.People.Lawyers.Attributes;
using Billable.Firm.People.Lawyers.Events;
using Billable.Firm.Progression.BonusWorkers;
using Billable.Firm.Progression.Managers;
using Billable.Firm.Progression.Marketing;
using Billable.Firm.Progression.Reputation;
using Billable.Firm.Progression.Skills;
using Billable.Firm.Progression.TimeReduction;
using Billable.Firm.Progression.Video;
using Billable.Framework.GameData.Saves;
using Billable.Framework.GameData.Statistics;
using Billable.Modules.Tutorials;
using Newtonsoft.Json;

namespace Billable.Firm.Data.Saves;

/// <summary>The firm-wide records, which both save formats hold. A record missing from a file reads as empty.</summary>
[JsonObject(MemberSerialization.OptIn, ItemNullValueHandling = NullValueHandling.Ignore)]
public abstract class FirmPersistentModelBase : GamePersistentModelBase
{
    /// <summary>
    /// Members without an Order are written before those with 1. Version, city level and any
    /// unordered member of a derived class therefore come first in the file, and the records below
    /// follow.
    /// </summary>
    private const int AfterBuildings = 1;

    /// <summary>
    /// Without this key in the file, the version reads as 0.
    /// </summary>
    [JsonProperty("version")]
    public int Version { get; set; }

    /// <summary>The number of the building that the next load opens.</summary>
    [JsonProperty("cityLevel")]
    public int CityLevel { get; set; }

    [JsonProperty("statistics", Order = AfterBuildings)]
    public StatisticsSaveModel Statistics { get; set; } = new();

    /// <summary>
    /// The model has a "flags" member of its own, so a saved flag lies three levels down: "flags",
    /// "flags", context, then id.
    /// </summary>
    [JsonProperty("flags", Order = AfterBuildings)]
    public FlagsPersistentModel Flags { get; set; } = new();

    [JsonProperty("videoProfits", Order = AfterBuildings)]
    public VideoProfitsSaveModel VideoProfits { get; set; } = new();

    [JsonProperty("managers", Order = AfterBuildings)]
    public ManagerServicePersistentModel Managers { get; set; } = new();

    [JsonProperty("tutorials", Order = AfterBuildings)]
    public TutorialsPersistentData Tutorials { get; set; } = new();

    [JsonProperty("marketing", Order = AfterBuildings)]
    public MarketingSystemPersistentModel Marketing { get; set; } = new();

    [JsonProperty("seasons", Order = AfterBuildings)]
    public SeasonsSystemPersistentModel Seasons { get; set; } = new();

    [JsonProperty("skills", Order = AfterBuildings)]
    public SkillsSystemPersistentModel Skills { get; set; } = new();

    [JsonProperty("reputation", Order = AfterBuildings)]
    public ReputationPersistentModel Reputation { get; set; } = new();

    [JsonProperty("emergencies", Order = AfterBuildings)]
    public EmergenciesPersistentModel Emergencies { get; set; } = new();

    /// <summary>
    /// The key is fixed by the files that hold it: under a different one, saved events would be
    /// ignored and the record would start empty.
    /// </summary>
    [JsonProperty("doctorEvents", Order = AfterBuildings)]
    public DoctorEventsPersistentModel DoctorEvents { get; set; } = new();

    [JsonProperty("attributeDraftSaveModel", Order = AfterBuildings)]
    public AttributeDraftSaveModel AttributeDraftSaveModel { get; set; } = new();

    [JsonProperty("progressTimeReducerPersistentModel", Order = AfterBuildings)]
    public ProgressTimeReducerPersistentData ProgressTimeReducerPersistentModel { get; set; } = new();

    /// <summary>
    /// A new record should follow the same pattern as this one: a key of its own, the shared Order,
    /// and an initialiser, so that files without it still load.
    /// </summary>
    [JsonProperty("bonusWorkersPersistentData", Order = AfterBuildings)]
    public BonusWorkersPersistentData BonusWorkersPersistentData { get; set; } = new();
}
