/*
 * Holds the firm-wide part of a save, one property for each system, which Newtonsoft.Json reads
 * and writes under the names given here. Serialisation is opt-in, so a new property is saved only
 * if it has a JsonProperty attribute. Nulls are skipped in both directions, and so a null in the
 * file leaves the record that the initialiser made.
 */
using Billable.Firm.Core.Flags;
using Billable.Firm.LiveOps.Emergencies;
using Billable.Firm.LiveOps.Seasons;
using Billable.Firm.People.Attributes;
using Billable.Firm.People.LawyerEvents;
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

namespace Billable.Firm.Core.Saves;

/// <summary>The firm-wide records, which both save formats hold. A record missing from a file reads as empty.</summary>
[JsonObject(MemberSerialization.OptIn, ItemNullValueHandling = NullValueHandling.Ignore)]
public abstract class FirmPersistentModelBase : GamePersistentModelBase
{
    /// <summary>
    /// A plain number with no initialiser: a file without this key reads as version 0.
    /// </summary>
    [JsonProperty("version")] public int Version { get; set; }

    /// <summary>The number of the building that the next load opens.</summary>
    [JsonProperty("cityLevel")] public int CityLevel { get; set; }

    /// <summary>
    /// The initialisers of this and the following records are what a missing key falls back on;
    /// without them, readers would meet null.
    /// </summary>
    [JsonProperty("statistics")] public StatisticsSaveModel Statistics { get; set; } = new();
    [JsonProperty("flags")] public FlagsPersistentModel Flags { get; set; } = new();
    [JsonProperty("videoProfits")] public VideoProfitsSaveModel VideoProfits { get; set; } = new();
    [JsonProperty("managers")] public ManagerServicePersistentModel Managers { get; set; } = new();
    [JsonProperty("tutorials")] public TutorialsPersistentData Tutorials { get; set; } = new();
    [JsonProperty("marketing")] public MarketingSystemPersistentModel Marketing { get; set; } = new();
    [JsonProperty("seasons")] public SeasonsSystemPersistentModel Seasons { get; set; } = new();
    [JsonProperty("skills")] public SkillsSystemPersistentModel Skills { get; set; } = new();
    [JsonProperty("reputation")] public ReputationPersistentModel Reputation { get; set; } = new();
    [JsonProperty("emergencies")] public EmergenciesPersistentModel Emergencies { get; set; } = new();
    /// <summary>
    /// The key is part of the file format. Under another key, the events already saved would no
    /// longer be found, and would load as an empty record.
    /// </summary>
    [JsonProperty("doctorEvents")] public DoctorEventsPersistentModel DoctorEvents { get; set; } = new();
    [JsonProperty("attributeDraftSaveModel")] public AttributeDraftSaveModel AttributeDraftSaveModel { get; set; } = new();

    /// <summary>
    /// Key and property name agree but for the first letter, yet only the key ties this record to
    /// the file, so the property can be renamed freely.
    /// </summary>
    [JsonProperty("progressTimeReducerPersistentModel")]
    public ProgressTimeReducerPersistentData ProgressTimeReducerPersistentModel { get; set; } = new();

    [JsonProperty("bonusWorkersPersistentData")] public BonusWorkersPersistentData BonusWorkersPersistentData { get; set; } = new();
}
