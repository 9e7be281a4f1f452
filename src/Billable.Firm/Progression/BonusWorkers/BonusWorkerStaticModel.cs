using Newtonsoft.Json;

namespace Billable.Firm.Progression.BonusWorkers;

/// <summary>A builder or researcher who works for a limited time.</summary>
public sealed class BonusWorkerStaticModel
{
    [JsonProperty("id")]
    public string Id { get; init; } = "";

    /// <summary>One of <see cref="BonusWorkerModuleConstants"/>.</summary>
    [JsonProperty("type")]
    public string Type { get; init; } = "";

    [JsonProperty("is_active")]
    public bool IsActive { get; init; }

    [JsonProperty("name")]
    public string Name { get; init; } = "";

    [JsonProperty("hud_icon")]
    public string HudIcon { get; init; } = "";
}
