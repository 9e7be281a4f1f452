using Billable.Modules.Zones;
using Newtonsoft.Json;

namespace Billable.Firm.Rooms;

/// <summary>A room's design template. Arrays are per level, from level 1.</summary>
public sealed class ZodZoneStaticModel : ZoneStaticModel
{
    /// <summary>Chooses the room's class; empty for a plain room.</summary>
    [JsonProperty("controller_type")]
    public string ControllerType { get; init; } = "";

    [JsonProperty("money_cost")]
    public double[] MoneyCost { get; init; } = [];

    [JsonProperty("zones_required")]
    public string[] ZonesRequired { get; init; } = [];

    [JsonProperty("zone_levels_required")]
    public int[] ZoneLevelsRequired { get; init; } = [];

    [JsonProperty("investigations_required")]
    public string[] InvestigationsRequired { get; init; } = [];

    /// <summary>The kind of document that the room makes, stores or delivers.</summary>
    [JsonProperty("document_id")]
    public string DocumentId { get; init; } = "";

    [JsonProperty("parent_level_required")]
    public int ParentLevelRequired { get; init; }

    [JsonProperty("worker_type")]
    public string WorkerType { get; init; } = "";

    [JsonProperty("capacity")]
    public int[] Capacity { get; init; } = [];

    [JsonProperty("build_icons")]
    public string[] BuildIcons { get; init; } = [];

    [JsonProperty("localization_key")]
    public string LocalizationKey { get; init; } = "";

    [JsonProperty("improvement_tiers")]
    public string[] ImprovementTiers { get; init; } = [];

    /// <summary>What saves of version 1 called each of the <see cref="ImprovementTiers"/>.</summary>
    [JsonProperty("old_improvement_tiers")]
    public string[] OldImprovementTiers { get; init; } = [];

    [JsonProperty("procedure_type")]
    public string ProcedureType { get; init; } = "";

    /// <summary>The seconds that a client waits in the room's queue, before bonuses.</summary>
    [JsonProperty("timeout_duration")]
    public float TimeOutDuration { get; init; }

    [JsonProperty("zone_icon")]
    public string ZoneIcon { get; init; } = "";

    [JsonProperty("procedure_reward_amount")]
    public float[] ProcedureRewardAmount { get; init; } = [];

    [JsonProperty("procedures")]
    public string[] Procedures { get; init; } = [];

    [JsonProperty("initial_queue_size")]
    public int InitialQueueSize { get; init; }

    /// <summary>Scales the room's profits while the player is away.</summary>
    [JsonProperty("simulation_multiplier")]
    public float SimulationMultiplier { get; init; }
}
