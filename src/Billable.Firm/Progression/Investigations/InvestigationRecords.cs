/*
 * Gives saved research its JSON shape: a list of entries, each matched to its investigation by id
 * on loading. Renaming a JSON key would make existing saves lose that value.
 */
using Newtonsoft.Json;

namespace Billable.Firm.Progression.Investigations;

/// <summary>The saved research of one building.</summary>
public sealed class InvestigationSystemPersistentModel
{
    /// <summary>
    /// Starts empty, so a record without this key can still be looped over.
    /// </summary>
    [JsonProperty("investigations")]
    public List<InvestigationPersistentModel> Investigations { get; set; } = [];
}

/// <summary>One saved investigation.</summary>
public sealed class InvestigationPersistentModel
{
    [JsonProperty("id")]
    public string? Id { get; set; }

    [JsonProperty("isUnlocked")]
    public bool IsUnlocked { get; set; }

    [JsonProperty("unlockTimeLeft")]
    public float UnlockTimeLeft { get; set; }

    [JsonProperty("inProgress")]
    public bool InProgress { get; set; }

    [JsonProperty("isPaused")]
    public bool IsPaused { get; set; }
}
