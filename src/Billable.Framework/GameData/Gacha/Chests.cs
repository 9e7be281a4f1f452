/*
 * Holds the two sides of a chest as JSON records: the design entry, whose properties are fixed
 * once it is built, and the owned chest, whose properties can be set again when its state changes.
 */
using Newtonsoft.Json;

namespace Billable.Framework.GameData.Gacha;

/// <summary>A kind of chest.</summary>
public class ChestStaticModel
{
    [JsonProperty("id")]
    public string Id { get; init; } = "";

    [JsonProperty("gacha")]
    public string? Gacha { get; init; }

    [JsonProperty("time_to_open")]
    public int TimeToOpen { get; init; }

    [JsonProperty("icon")]
    public string? Icon { get; init; }

    [JsonProperty("name")]
    public string? Name { get; init; }
}

/// <summary>A chest that the player owns.</summary>
public class ChestDynamicModel
{
    [JsonProperty("id")]
    public string Id { get; set; } = "";

    [JsonProperty("templateId")]
    public string? TemplateId { get; set; }

    [JsonProperty("arena")]
    public string? Arena { get; set; }

    [JsonProperty("isOpening")]
    public bool IsOpening { get; set; }

    /// <summary>
    /// A chest whose JSON gives no times has the Unix epoch, 1 January 1970, in both of them, never
    /// null.
    /// </summary>
    [JsonProperty("startOpenTime")]
    public DateTime StartOpenTime { get; set; } = DateTime.UnixEpoch;

    [JsonProperty("finishOpenTime")]
    public DateTime FinishOpenTime { get; set; } = DateTime.UnixEpoch;
}
