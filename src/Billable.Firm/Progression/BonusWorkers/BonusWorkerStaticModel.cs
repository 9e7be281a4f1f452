using Newtonsoft.Json;

namespace Billable.Firm.Progression.BonusWorkers;

/// <summary>A builder or researcher who works for a limited time.</summary>
public sealed class BonusWorkerStaticModel
{
    [JsonProperty("id")]
    public string Id { get; set; } = "";

    /// <summary>One of <see cref="BonusWorkerModuleConstants"/>.</summary>
    [JsonProperty("type")]
    public string Type { get; set; } = "";

    [JsonProperty("is_active")]
    public bool IsActive { get; set; }

    [JsonProperty("name")]
    public string Name { get; set; } = "";

    [JsonProperty("hud_icon")]
    public string HudIcon { get; set; } = "";
}
