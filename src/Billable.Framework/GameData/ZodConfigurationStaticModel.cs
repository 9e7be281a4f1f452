/*
 * Extends the base configuration with further values read from JSON. The token map can arrive
 * either as an object or as a string of JSON, and both routes write into the one dictionary.
 */
using Newtonsoft.Json;

namespace Billable.Framework.GameData;

/// <summary>The configuration with the law firm's own members.</summary>
public class ZodConfigurationStaticModel : ConfigurationStaticModel
{
    [JsonProperty("force_shop_ios_version")]
    public float ForceShopIosVersion { get; init; }

    [JsonProperty("no_ads_visible")]
    public int NoAdsVisible { get; init; }

    [JsonProperty("emergency_unlock_day")]
    public int EmergencyUnlockDay { get; init; }

    [JsonProperty("emergency_offline_min_delay")]
    public int EmergencyOfflineMinDelay { get; init; }

    [JsonProperty("emergency_offline_max_delay")]
    public int EmergencyOfflineMaxDelay { get; init; }

    [JsonProperty("emergency_offline_timeout")]
    public int EmergencyOfflineTimeout { get; init; }

    [JsonProperty("FireLawyerTokens")]
    public OrderedDictionary<string, int> FireLawyerTokens { get; } = [];

    [JsonProperty("max_video_draft_refresh")]
    public int MaxVideoDraftRefresh { get; init; }

    /// <summary>The bundle carries this map as JSON inside a string.</summary>
    [JsonProperty("fire_teacher_tokens")]
    private string? FireLawyerTokensText
    {
        get => JsonConvert.SerializeObject(FireLawyerTokens);
        // Merges into the existing map: keys in the text are added or overwritten and the others
        // stay. Null or empty text becomes "{}", which changes nothing.
        set => JsonConvert.PopulateObject(string.IsNullOrEmpty(value) ? "{}" : value, FireLawyerTokens);
    }
}
