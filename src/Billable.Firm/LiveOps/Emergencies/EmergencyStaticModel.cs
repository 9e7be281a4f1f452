using Newtonsoft.Json;

namespace Billable.Firm.LiveOps.Emergencies;

/// <summary>The design of an emergency: its story, its clock and what it pays.</summary>
public sealed class EmergencyStaticModel
{
    /// <summary>The one emergency that goes on while a tutorial runs.</summary>
    public const string TutorialId = "TUTORIAL";

    [JsonProperty("id")]
    public string Id { get; init; } = "";

    /// <summary>Seconds of one trip by road.</summary>
    [JsonProperty("travel_time")]
    public int TravelTime { get; init; }

    /// <summary>Seconds of one trip by air.</summary>
    [JsonProperty("air_travel_time")]
    public int AirTravelTime { get; init; }

    /// <summary>Seconds that a run lasts.</summary>
    [JsonProperty("duration")]
    public int Duration { get; init; }

    [JsonProperty("reward_ids")]
    public List<string> RewardIds { get; init; } = [];

    /// <summary>The clients to serve for each of the <see cref="RewardIds"/>.</summary>
    [JsonProperty("reward_goals")]
    public List<int> RewardGoals { get; init; } = [];

    [JsonProperty("localization_prefix")]
    public string LocalizationPrefix { get; init; } = "";

    /// <summary>One that is not comes only until it has been fully won and collected.</summary>
    [JsonProperty("repeatable")]
    public bool Repeatable { get; init; }

    /// <summary>The procedure type of its clients, with the building's prefix.</summary>
    [JsonProperty("room")]
    public string Room { get; init; } = "";

    [JsonProperty("popup_image")]
    public string PopupImage { get; init; } = "";

    /// <summary>The kinds of vehicle that can go; any, when there is none.</summary>
    [JsonProperty("dispatchers_needed")]
    public List<string> DispatchersNeeded { get; init; } = [];

    [JsonIgnore]
    public int PatientsGoal => RewardGoals is [.., var last] ? last : 0;

    public bool CanBeServedBy(string dispatcherType) =>
        DispatchersNeeded.Count == 0 || DispatchersNeeded.Contains(dispatcherType);
}
