/*
 * Carries settings from the server's JSON, each property bound to the key in its attribute. A key
 * that is absent leaves the default: false, 0, null or an empty array. A limit of 0 therefore
 * looks the same whether it was sent or left out, and no range is checked here.
 */
using Newtonsoft.Json;

namespace Billable.Framework.GameData;

/// <summary>The switches and limits that the server sets for every player.</summary>
public class ConfigurationStaticModel
{
    [JsonProperty("evolution_reset")]
    public bool EvolutionReset { get; init; }

    [JsonProperty("video_ads_enabled")]
    public bool VideoAdsEnabled { get; init; }

    [JsonProperty("max_daily_video_ads")]
    public int MaxDailyVideoAds { get; init; }

    [JsonProperty("video_ad_providers_order")]
    public string[] VideoAdProvidersOrder { get; init; } = [];

    /// <summary>
    /// A single number, so 1.10 and 1.1 are the same value and a version in three parts cannot be
    /// expressed.
    /// </summary>
    [JsonProperty("required_version")]
    public float RequiredVersion { get; init; }

    [JsonProperty("max_history_messages")]
    public int MaxHistoryMessages { get; init; }

    /// <summary>
    /// Null when the key is absent, unlike the arrays, which start empty.
    /// </summary>
    [JsonProperty("clan_creation_resource")]
    public string? ClanCreationResource { get; init; }

    [JsonProperty("clan_creation_resource_amount")]
    public int ClanCreationResourceAmount { get; init; }

    [JsonProperty("clan_creation_min_level")]
    public int ClanCreationMinLevel { get; init; }

    [JsonProperty("clan_join_min_hours")]
    public int ClanJoinMinHours { get; init; }

    [JsonProperty("clan_expel_min_hours")]
    public int ClanExpelMinHours { get; init; }

    [JsonProperty("clan_max_members")]
    public int ClanMaxMembers { get; init; }

    [JsonProperty("gift_resources")]
    public string[] GiftResources { get; init; } = [];

    /// <summary>
    /// The entries stay text, unlike the int limits above.
    /// </summary>
    [JsonProperty("gift_values")]
    public string[] GiftValues { get; init; } = [];
}
