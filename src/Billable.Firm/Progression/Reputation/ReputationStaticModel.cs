using Newtonsoft.Json;

namespace Billable.Firm.Progression.Reputation;

/// <summary>What each reputation level takes and gives, from level 0.</summary>
public sealed class ReputationStaticModel
{
    [JsonProperty("id")]
    public string Id { get; init; } = "";

    /// <summary>The stars at which each level starts, measured from the first entry.</summary>
    [JsonProperty("starsRequired")]
    public List<int> StarsRequired { get; init; } = [];

    [JsonProperty("points")]
    public List<int> Points { get; init; } = [];

    [JsonProperty("baseSalary")]
    public List<float> BaseSalary { get; init; } = [];

    [JsonIgnore]
    public int MaxLevel => Math.Max(StarsRequired.Count - 1, 0);
}
