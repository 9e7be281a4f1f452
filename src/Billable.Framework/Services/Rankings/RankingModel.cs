using Newtonsoft.Json;

namespace Billable.Framework.Services.Rankings;

/// <summary>A leaderboard, and the player's place in it. The game does not use it.</summary>
public interface IRankingModel
{
    int Position { get; set; }

    int GetRankingCount();

    RankingItemModel GetRankingItem(int index);
}

/// <inheritdoc cref="IRankingModel"/>
public sealed class RankingModel : IRankingModel
{
    [JsonProperty("ranking")]
    public List<RankingItemModel> Ranking { get; set; } = [];

    [JsonProperty("position")]
    public int Position { get; set; }

    [JsonProperty("score")]
    public int Score { get; set; }

    public int GetRankingCount() => Ranking.Count;

    public RankingItemModel GetRankingItem(int index) => Ranking[index];

    public List<RankingItemModel>.Enumerator GetEnumerator() => Ranking.GetEnumerator();
}

/// <summary>One player's line in a leaderboard. The game does not use it.</summary>
public sealed class RankingItemModel
{
    [JsonProperty("id_user")]
    public string Id { get; set; } = "";

    [JsonProperty("nick")]
    public string Nick { get; set; } = "";

    [JsonProperty("ranking_score")]
    public int RankingScore { get; set; }
}
