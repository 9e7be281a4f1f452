using Newtonsoft.Json;

namespace Billable.Firm.LiveOps.Emergencies;

/// <summary>The stages of a booster, in order.</summary>
public enum eEmergenciesBoosterState
{
    INACTIVE,
    DELAYED,
    READY,
    ACTIVE,
}

/// <summary>The design of the booster that speeds vehicles up. Times are seconds, and ranges include both ends.</summary>
public sealed class EmergenciesBoosterStaticModel
{
    [JsonProperty("id")]
    public string Id { get; init; } = "";

    /// <summary>For the first booster of a run.</summary>
    [JsonProperty("min_initial_delay")]
    public int MinInitialDelay { get; init; }

    [JsonProperty("max_initial_delay")]
    public int MaxInitialDelay { get; init; }

    [JsonProperty("min_delay")]
    public int MinDelay { get; init; }

    [JsonProperty("max_delay")]
    public int MaxDelay { get; init; }

    [JsonProperty("duration")]
    public int Duration { get; init; }

    /// <summary>0.5 is half as fast again.</summary>
    [JsonProperty("min_boost_bonus")]
    public float MinBoostBonus { get; init; }

    [JsonProperty("max_boost_bonus")]
    public float MaxBoostBonus { get; init; }
}

/// <summary>The live state of a booster.</summary>
public sealed class EmergenciesBoosterModel(EmergenciesBoosterStaticModel staticModel)
{
    public EmergenciesBoosterStaticModel StaticModel => staticModel;

    public eEmergenciesBoosterState State { get; set; }

    public float RemainingDelayTime { get; set; }

    public float RemainingActiveTime { get; set; }

    /// <summary>Whether it is the first of its run.</summary>
    public bool FirstBooster { get; init; }

    public float BoostBonus { get; set; }

    public int Duration => staticModel.Duration;
}
