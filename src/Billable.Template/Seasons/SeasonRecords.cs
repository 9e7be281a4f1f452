/*
 * Gives the JSON shape of a season and of one of its rewards, with the enums for a season's mode
 * and period. SeasonSystem reads the ranking names and the pre-season length from the first model,
 * and SeasonReward decides who wins from the numbers in the second. A property left out of the
 * JSON keeps its default, so lists are empty and numbers are 0.
 */
using Newtonsoft.Json;

namespace Billable.Templates.Seasons;

/// <summary>A recurring competition over the server's rankings.</summary>
public class SeasonStaticModel
{
    [JsonProperty("id")]
    public string Id { get; set; } = "";

    [JsonProperty("mode")]
    public string? Mode { get; init; }

    [JsonProperty("elo_reduction")]
    public bool ReduceEloOnRestart { get; init; }

    [JsonProperty("prizes_prefix")]
    public string PrizesPrefix { get; init; } = "";

    [JsonProperty("ranking_names")]
    public string[] RankingNames { get; init; } = [];

    [JsonProperty("start")]
    public string? Period { get; init; }

    [JsonProperty("ignore_week_days")]
    public int[] IgnoreWeekDays { get; init; } = [];

    [JsonProperty("language_key")]
    public string? MessagesLanguageKey { get; init; }

    [JsonProperty("delete_ranking")]
    public bool DeleteRankingOnRestart { get; init; }

    [JsonProperty("elo_base")]
    public int RestartBaseElo { get; init; }

    [JsonProperty("elo_reduce")]
    public float RestartEloFactor { get; init; }

    /// <summary>
    /// In seconds, and taken from the beginning of the period: it delays the season's start and
    /// leaves its end where it was.
    /// </summary>
    [JsonProperty("pre_season_duration")]
    public int PreSeasonDuration { get; init; }
}

/// <summary>What a band of ratings wins, or else the first so many places, or else the top so many per cent.</summary>
public class SeasonRewardStaticModel
{
    [JsonProperty("id")]
    public string Id { get; set; } = "";

    /// <summary>
    /// Consulted only when neither rating bound nor Position is above 0.
    /// </summary>
    [JsonProperty("percent")]
    public int Percentage { get; init; }

    [JsonProperty("position")]
    public int Position { get; init; }

    [JsonProperty("min_elo")]
    public int MinElo { get; init; }

    /// <summary>
    /// Exclusive, and compared even when it is 0, so a band without an upper limit needs a large
    /// number here.
    /// </summary>
    [JsonProperty("max_elo")]
    public int MaxElo { get; init; }

    /// <summary>
    /// Paired with Amounts by index, as Items is with ItemAmounts.
    /// </summary>
    [JsonProperty("resources")]
    public string[] Resources { get; init; } = [];

    [JsonProperty("amounts")]
    public int[] Amounts { get; init; } = [];

    [JsonProperty("items")]
    public string[] Items { get; init; } = [];

    [JsonProperty("item_amounts")]
    public int[] ItemAmounts { get; init; } = [];

    [JsonProperty("gacha")]
    public string? GachaId { get; init; }

    [JsonProperty("rank")]
    public string? Rank { get; init; }
}

public enum ESeasonMode
{
    Synchronous,
    Asynchronous,
}

public enum ESeasonPeriod
{
    DAILY,
    WEEKLY,
    MONTHLY,
}
