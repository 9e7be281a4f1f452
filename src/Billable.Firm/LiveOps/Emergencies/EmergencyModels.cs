using Newtonsoft.Json;

namespace Billable.Firm.LiveOps.Emergencies;

// TODO: the members of these records that only emergencies themselves read.

/// <summary>The design of an emergency.</summary>
public sealed class EmergencyStaticModel
{
    [JsonProperty("id")]
    public string Id { get; init; } = "";

    [JsonProperty("travel_time")]
    public int TravelTime { get; init; }

    [JsonProperty("air_travel_time")]
    public int AirTravelTime { get; init; }
}

/// <summary>The live state of an emergency.</summary>
public sealed class EmergencyModel(EmergencyStaticModel staticModel)
{
    public EmergencyStaticModel StaticModel => staticModel;
    public int UniqueId { get; init; }
    public string Disease { get; init; } = "";
    public int HealedPatients { get; set; }
}

/// <summary>The design of an emergency's reward.</summary>
public sealed class EmergencyRewardStaticModel;

/// <summary>The design of a group from which emergencies are drawn.</summary>
public sealed class EmergenciesGroupStaticModel;

/// <summary>The design of the booster that speeds ambulances up.</summary>
public sealed class EmergenciesBoosterStaticModel;

/// <summary>What is saved of the emergencies.</summary>
public sealed class EmergenciesPersistentModel;
