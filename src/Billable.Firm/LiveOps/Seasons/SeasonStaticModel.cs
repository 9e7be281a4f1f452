using Newtonsoft.Json;

namespace Billable.Firm.LiveOps.Seasons;

/// <summary>
/// The design of a season. The five prize arrays run side by side, two entries to a step of the track: first the premium
/// prize, then the free one.
/// </summary>
public sealed class SeasonStaticModel
{
    [JsonProperty("id")]
    public string Id { get; init; } = "";

    /// <summary>The chance that a new client is one of the season's.</summary>
    [JsonProperty("event_client_chance")]
    public float EventClientChance { get; init; }

    [JsonProperty("duration_in_days")]
    public int DurationInDays { get; init; }

    /// <summary>The number of the building that the season's clients come to.</summary>
    [JsonProperty("vendrel_related_level")]
    public int VendrelRelatedLevel { get; init; }

    /// <summary>Empty when the season waits for no room.</summary>
    [JsonProperty("required_zone")]
    public string RequiredZone { get; init; } = "";

    [JsonProperty("required_zone_level")]
    public int RequiredZoneLevel { get; init; }

    [JsonProperty("required_days_played")]
    public int RequiredDaysPlayed { get; init; }

    /// <summary>Counted from when the last season would have timed out, even if it was won before.</summary>
    [JsonProperty("required_days_since_last_season")]
    public int RequiredDaysSinceLastSeason { get; init; }

    [JsonProperty("case_id")]
    public string CaseId { get; init; } = "";

    [JsonProperty("prize_types")]
    public string[] PrizeTypes { get; init; } = [];

    [JsonProperty("prize_goals")]
    public double[] PrizeGoals { get; init; } = [];

    /// <summary>A skill's id, or the path of a clue's dialog.</summary>
    [JsonProperty("prize_ids")]
    public string[] PrizeIds { get; init; } = [];

    [JsonProperty("prize_amounts")]
    public int[] PrizeAmounts { get; init; } = [];

    [JsonProperty("is_premium_prize")]
    public bool[] IsPremiumPrize { get; init; } = [];

    [JsonProperty("manager_in_app")]
    public string ManagerInApp { get; init; } = "";

    [JsonProperty("pack_in_app")]
    public string PackInApp { get; init; } = "";

    [JsonProperty("manager_visual_index")]
    public int ManagerVisualIndex { get; init; }

    [JsonProperty("pack_visual_index")]
    public int PackVisualIndex { get; init; }

    [JsonProperty("features")]
    public string[] Features { get; init; } = [];

    /// <summary>The people template of the season's clients.</summary>
    [JsonProperty("client_id")]
    public string ClientId { get; init; } = "";

    [JsonProperty("points_per_procedure")]
    public int PointsPerProcedure { get; init; }

    /// <summary>A test season is never played.</summary>
    [JsonProperty("test")]
    public bool ServerTestSeason { get; init; }

    [JsonProperty("visual_index")]
    public int VisualIndex { get; init; }

    [JsonProperty("total_gems")]
    public int TotalGems { get; init; }

    /// <summary>Played when time runs out short of the last goal.</summary>
    [JsonProperty("lose_dialog")]
    public string LoseDialog { get; init; } = "";

    [JsonProperty("emergencies_group")]
    public string EmergenciesGroup { get; init; } = "";
}
