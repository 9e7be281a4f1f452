using Newtonsoft.Json;

namespace Billable.Firm.LiveOps.Emergencies;

/// <summary>The emergencies that a building draws from over a range of stars, and the pause between them in seconds.</summary>
public sealed class EmergenciesGroupStaticModel
{
    [JsonProperty("id")]
    public string Id { get; init; } = "";

    [JsonProperty("vendrel")]
    public string Vendrel { get; init; } = "";

    [JsonProperty("min_stars")]
    public int MinStars { get; init; }

    /// <summary>The first number of stars that is too many.</summary>
    [JsonProperty("max_stars")]
    public int MaxStars { get; init; }

    /// <summary>Added to the first pause after a start or a travel.</summary>
    [JsonProperty("initial_delay")]
    public int InitialDelay { get; init; }

    [JsonProperty("min_delay")]
    public int MinDelay { get; init; }

    [JsonProperty("max_delay")]
    public int MaxDelay { get; init; }

    [JsonProperty("emergencies")]
    public List<string> Emergencies { get; init; } = [];

    /// <summary>One for each of the <see cref="Emergencies"/>.</summary>
    [JsonProperty("weight")]
    public List<int> Weight { get; init; } = [];

    [JsonProperty("is_season_group")]
    public bool IsSeasonGroup { get; init; }

    /// <summary>A season's group suits any number of stars.</summary>
    public bool Suits(int stars) => IsSeasonGroup || (MinStars <= stars && stars < MaxStars);

    public int GetEmergenciesCount() => Emergencies.Count;

    public string GetEmergencyID(int index) =>
        Emergencies.Count == 0 ? "" : Emergencies[Math.Clamp(index, 0, Emergencies.Count - 1)];

    public int GetEmergencyWeight(int index) => Weight.Count == 0 ? 0 : Weight[Math.Clamp(index, 0, Weight.Count - 1)];

    public int GetEmergencyWeight(string id) => Weight.ElementAtOrDefault(Emergencies.IndexOf(id));
}
