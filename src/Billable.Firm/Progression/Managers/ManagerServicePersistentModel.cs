using Newtonsoft.Json;

namespace Billable.Firm.Progression.Managers;

/// <summary>The managers owned, in the order they were hired.</summary>
public sealed class ManagerServicePersistentModel
{
    [JsonProperty("unlockedManagers")]
    public List<string> UnlockedManagers { get; set; } = [];
}
