using Newtonsoft.Json;

namespace Billable.Firm.LiveOps.Emergencies;

/// <summary>What is saved of the emergencies. A run in progress is not.</summary>
public sealed class EmergenciesPersistentModel
{
    /// <summary>The ids of the one-offs that have been won and paid.</summary>
    [JsonProperty("fullyCollectedEmergencies")]
    public List<string> FullyCollectedEmergencies { get; set; } = [];
}
